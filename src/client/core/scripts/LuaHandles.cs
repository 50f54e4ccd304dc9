using Engine;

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
}
