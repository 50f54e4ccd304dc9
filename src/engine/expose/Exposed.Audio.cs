/*
 * Lists the sound classes for scripts, with their member names parted by spaces.
 */
namespace Engine;

internal static partial class Exposed
{
    private static Dictionary<Type, string> Audio => new()
    {
        [typeof(AudioClip)] = "Length",
        [typeof(AudioSource)] = "Clip Volume Pan Loop Mute Time IsPlaying Play Pause Stop",
    };
}
