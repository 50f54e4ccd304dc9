using Engine;
using zub.util;

namespace Teskor;

/// <summary>Calls functions of the bound table. Their errors are logged and go no further.</summary>
public sealed partial class LuaBehaviour
{
    /// <summary>Functions that were looked up before, missing ones too.</summary>
    private readonly Dictionary<string, LuaFunction?> funcCache = [];

    [Lua]
    public void CallMethod(string func, params object?[] args)
    {
        if (!self.Alive() || self.GetFunction(func) is not { } function) return;
        Run(function, args);
        function.Dispose();
    }

    /// <summary>The same for frequent calls: a function is looked up once.</summary>
    [Lua]
    public void CacheCallMethod(string func, params object?[] args)
    {
        if (!self.Alive()) return;
        if (!funcCache.TryGetValue(func, out var function)) funcCache[func] = function = self.GetFunction(func);
        if (function.Alive()) Run(function, args);
    }

    private void Run(LuaFunction function, object?[] args)
    {
        try
        {
            function.Call(singleton ? args : [self, .. args]);
        }
        catch (LuaError failure)
        {
            LoggerHelper.Error("call method error:", failure);
        }
    }
}
