/*
 * Names the platforms for Device.Platform, which starts as Other, the zero value.
 */
namespace Engine;

public enum PlatformKind
{
    Other,
    Android,
    Ios,
    Editor,
}
