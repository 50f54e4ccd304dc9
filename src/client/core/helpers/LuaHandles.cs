using Engine;
using zub.util;

namespace uiext;

/// <summary>How listeners hold what scripts give them.</summary>
internal static class LuaHandles
{
    /// <summary>Replaces a handle; the old one is released after the frame, unless it is the same.</summary>
    public static void Replace<T>(ref T? field, T? value) where T : LuaHandle
    {
        if (ReferenceEquals(field, value)) return;
        if (field.Alive()) field.SafeDispose();
        field = value;
    }

    /// <summary>Calls a script where others wait for their turn: its error is logged and ends this call only.</summary>
    public static void Attempt(LuaFunction? function, params object?[] arguments)
    {
        if (!function.Alive()) return;
        try
        {
            function.Call(arguments);
        }
        catch (LuaError failure)
        {
            LoggerHelper.Error("", failure);
        }
    }

    public static void Tell(LuaFunction? function, PointerEvent e)
    {
        if (function.Alive()) function.Run(e);
    }
}
