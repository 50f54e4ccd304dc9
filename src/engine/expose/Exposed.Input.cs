/*
 * Lists the input classes for scripts.
 */
namespace Engine;

internal static partial class Exposed
{
    /// <summary>
    /// Inside typeof, Input means the engine class, not this property.
    /// </summary>
    private static Dictionary<Type, string> Input => new()
    {
        [typeof(Input)] = "Down Held Up Pointer Wheel Touches",
        [typeof(Key)] = "",
        [typeof(Touch)] = "Finger Phase Position Delta",
        [typeof(TouchPhase)] = "",
    };
}
