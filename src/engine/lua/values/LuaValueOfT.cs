/*
 * Keeps one shared converter per type T, made by LuaValueKinds.Make, and bridges the untyped calls
 * to the typed ones by a cast, so an object that is not a T throws.
 */
namespace Engine;

/// <inheritdoc cref="LuaValue"/>
internal abstract class LuaValue<T> : LuaValue
{
    public static readonly LuaValue<T> Only = (LuaValue<T>)LuaValueKinds.Make(typeof(T));

    public override string Name => typeof(T).Name;

    public abstract void Push(LuaState s, T? value);

    /// <summary>Takes a value that <see cref="LuaValue.Cost"/> found fit.</summary>
    public abstract T? Read(LuaState s, int at);

    public sealed override void PushObject(LuaState s, object value) => Push(s, (T)value);

    public sealed override object? ReadObject(LuaState s, int at) => Read(s, at);
}
