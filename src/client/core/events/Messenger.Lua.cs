using System.Reflection;
using Engine;
using zub.util;

namespace zub;

public static partial class Messenger
{
    /// <summary>
    /// Raises an event for a script: first for the native listeners, then for the scripts. An event without native
    /// listeners reaches nobody.
    /// </summary>
    public static void LuaBroadcast(string eventType, object?[] args)
    {
        if (!eventTable.TryGetValue(eventType, out var chain)) return;
        try
        {
            chain.DynamicInvoke(FitArguments(eventType, chain, args));
            luaCallback?.Invoke(eventType, args);
        }
        catch (Exception error)
        {
            var cause = error is TargetInvocationException { InnerException: { } inner } ? inner : error;
            LoggerHelper.Error("broadcast error eventType:" + eventType + " exception:" + cause, true);
        }
    }

    /// <summary>Scripts know one kind of number only, so each is turned into what the listeners take.</summary>
    private static object?[] FitArguments(string eventType, Delegate chain, object?[] args)
    {
        var parameters = chain.GetType().GetMethod("Invoke")!.GetParameters();
        if (parameters.Length != args.Length) throw new ArgumentException($"{eventType} takes {parameters.Length} arguments, got {args.Length}");
        return [.. parameters.Select((parameter, i) => FitArgument(parameter.ParameterType, args[i]))];
    }

    private static object? FitArgument(Type type, object? value)
    {
        var fitting = LuaBindings.ConvertTo(type, value, out var fits);
        return fits ? fitting : throw new ArgumentException($"{value} does not fit an argument of type {type.Name}");
    }
}
