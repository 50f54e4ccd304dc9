/*
 * Moves enum constants by reinterpreting their bits as TNumber, which must therefore be the enum's
 * underlying type, as LuaValueKinds.Make passes it; a number without a named constant is accepted
 * too.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Constants, which scripts know as numbers.</summary>
internal sealed class EnumValue<T, TNumber> : LuaValue<T>
    where T : struct, Enum
    where TNumber : struct, INumber<TNumber>
{
    public override int Cost(LuaState s, int at) => LuaValue<TNumber>.Only.Cost(s, at);

    public override void Push(LuaState s, T value) => LuaValue<TNumber>.Only.Push(s, Unsafe.As<T, TNumber>(ref value));

    public override T Read(LuaState s, int at)
    {
        var number = LuaValue<TNumber>.Only.Read(s, at);
        return Unsafe.As<TNumber, T>(ref number);
    }
}
