namespace Engine;

/// <summary>The classes and members that scripts see.</summary>
public static class LuaBindings
{
    /// <summary>Shows members of a class that carries no marks of its own.</summary>
    public static void Show(Type t, string luaName, params string[] members) => throw new NotImplementedException();

    /// <summary>The value as a <paramref name="t"/>: numbers of scripts fit every numeric type that can hold them exactly.</summary>
    public static object? ConvertTo(Type t, object? v, out bool fits) => throw new NotImplementedException();
}
