/*
 * Lists the general classes that scripts see, among them time, screen, device, chance and
 * mathematics.
 */
namespace Engine;

internal static partial class Exposed
{
    /// <summary>
    /// An empty string still shows the type but names no members, as for PlatformKind and Reach.
    /// </summary>
    private static Dictionary<Type, string> Base => new()
    {
        [typeof(Clock)] = "Now Step RealNow RealStep Frame Scale",
        [typeof(App)] = "TargetRate Name Version",
        [typeof(Screen)] = "Width Height SafeArea",
        [typeof(Device)] = "Platform Reach Model System MemoryMb DrawsBySoftware",
        [typeof(PlatformKind)] = "",
        [typeof(Reach)] = "",
        [typeof(Rand)] = "Range InSphere",
        [typeof(MathX)] = "Lerp LerpFree Slerp SlerpFree Repeat FromEuler ToEuler Look Noise FromHsv",
        [typeof(Curve)] = "At",
        [typeof(Bounds)] = "New Center Size Min Max",
    };
}
