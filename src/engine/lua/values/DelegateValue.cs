/*
 * Turns Lua functions into delegates of type T and back. Target finds, once per T, the LuaFunction
 * method whose shape matches the delegate; From binds it to a function, and Push knows such a
 * delegate by its Target and hands the script its own function again. Other delegates travel as
 * objects by reference.
 */
using System.Reflection;
using static Engine.LuaApi;

namespace Engine;

/// <summary>
/// Callbacks. A script's function becomes a typed delegate on its <see cref="LuaFunction"/>; since one function has one
/// of these as long as it is in use, its delegates of one type are equal.
/// </summary>
internal sealed class DelegateValue<T> : LuaValue<T>
    where T : Delegate
{
    /// <summary>
    /// Null if no method fits; From then throws, but native delegates of this type can still be
    /// passed.
    /// </summary>
    private static readonly MethodInfo? target = Target();

    public override string Name => "function";

    public override int Cost(LuaState s, int at) => lua_type(s.L, at) switch
    {
        LUA_TNIL => 0,
        LUA_TFUNCTION => Conversion,
        LUA_TUSERDATA when s.Objects.At(at) is T => 0,
        _ => Unfit,
    };

    public override void Push(LuaState s, T? value)
    {
        // A combined delegate reports the target of its last part alone, so it goes out as an
        // object.
        if (value is { Target: LuaFunction function, HasSingleTarget: true }) function.Push(s);
        else s.Objects.Push(value);
    }

    public override T? Read(LuaState s, int at) =>
        lua_type(s.L, at) == LUA_TFUNCTION ? From(s.Callback(at)) : s.Objects.At(at) as T;

    internal static T From(LuaFunction function)
    {
        if (target == null) throw new NotSupportedException($"Scripts cannot supply a {typeof(T).Name}: it has too many arguments, or returns some of them.");
        return (T)Delegate.CreateDelegate(typeof(T), function, target);
    }

    private static MethodInfo? Target()
    {
        var signature = typeof(T).GetMethod("Invoke")!;
        Type[] types = [.. signature.GetParameters().Select(parameter => parameter.ParameterType)];
        if (types.Any(type => type.IsByRef)) return null;

        var asks = signature.ReturnType != typeof(void);
        // The return type goes last: Func<int, bool> looks for an Ask with two type arguments and
        // one parameter, Action<int> for a Run with one of each.
        if (asks) types = [.. types, signature.ReturnType];
        var method = typeof(LuaFunction)
            .GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .SingleOrDefault(method => method.Name == (asks ? nameof(LuaFunction.Ask) : nameof(LuaFunction.Run))
                && method.GetGenericArguments().Length == types.Length && method.GetParameters().Length == signature.GetParameters().Length);
        // Action has no type arguments, and MakeGenericMethod would throw on a method that is not
        // generic.
        return types.Length == 0 ? method : method?.MakeGenericMethod(types);
    }
}
