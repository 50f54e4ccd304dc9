using System.Globalization;

namespace Engine;

/// <summary>The classes and members that scripts see.</summary>
public static class LuaBindings
{
    /// <summary>Shows members of a class that carries no marks of its own.</summary>
    public static void Show(Type t, string luaName, params string[] members) => ExposedType.List(t, luaName, members);

    /// <summary>Compiles on a worker what these scripts call, so that no frame waits for the compiler. They are read there, too.</summary>
    public static Task CompileAhead(IEnumerable<byte[]> scripts) => Task.Run(() => CallsAhead.Compile(scripts));

    /// <summary>The value as a <paramref name="t"/>: numbers of scripts fit every numeric type that can hold them exactly.</summary>
    public static object? ConvertTo(Type t, object? v, out bool fits)
    {
        fits = v == null ? !t.IsValueType || Nullable.GetUnderlyingType(t) != null : t.IsInstanceOfType(v);
        if (fits || v is not IConvertible number || v is string or bool) return v;

        t = Nullable.GetUnderlyingType(t) ?? t;
        var kind = t.IsEnum ? Enum.GetUnderlyingType(t) : t;
        if (!kind.IsPrimitive || kind == typeof(bool) || kind == typeof(char)) return v;
        try
        {
            var converted = Convert.ChangeType(number, kind, CultureInfo.InvariantCulture);
            var isFraction = kind == typeof(float) || kind == typeof(double);
            fits = isFraction || Convert.ToDouble(converted, CultureInfo.InvariantCulture) == Convert.ToDouble(number, CultureInfo.InvariantCulture);
            return !fits ? v : t.IsEnum ? Enum.ToObject(t, converted) : converted;
        }
        catch (OverflowException)
        {
            return v;
        }
    }
}
