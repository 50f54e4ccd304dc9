using Engine;

/// <summary>Calls of the scripts' modules by name, for everybody.</summary>
public sealed partial class LuaManager
{
    private const string CopyMark = "(Clone)";

    /// <summary>The first result of a module's function; null without such a function, or without scripts.</summary>
    public static object? CallMethod(string module, string func, params object?[] args) =>
        Instance.Alive() ? Instance.CallFunction(NameOf(module, func), args) : null;

    /// <summary>All results.</summary>
    public static object?[]? CallMethodArr(string module, string func, params object?[] args) =>
        Instance.Alive() ? Instance.CallFunctionArr(NameOf(module, func), args) : null;

    /// <summary>A module may be named after a copied object.</summary>
    private static string NameOf(string module, string func) => (module + "." + func).Replace(CopyMark, "");
}
