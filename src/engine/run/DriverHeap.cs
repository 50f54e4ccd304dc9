using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The heap of the system's C library, where graphics drivers make room for the corners of each draw call. By itself it gives
/// larger pieces back to the system at once and takes them anew for the next one, which costs software renderers up to half of a frame.
/// </summary>
internal static class DriverHeap
{
    private const int TrimThreshold = -1, MapThreshold = -3;

    /// <summary>Pieces from this size on, such as large pictures, still go back at once.</summary>
    private const int LargestKept = 4 << 20;

    private const int MostKept = 16 << 20;

    public static void KeepSmallPieces()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            mallopt(MapThreshold, LargestKept);
            mallopt(TrimThreshold, MostKept);
        }
        catch (Exception missing) when (missing is EntryPointNotFoundException or DllNotFoundException)
        {
            // Another C library has ways of its own.
        }
    }

    /// <summary>
    /// Gives back what lies free between pieces in use, which would grow by tens of megabytes in an evening. It takes up to a
    /// frame's time and holds up whoever needs memory meanwhile.
    /// </summary>
    public static void Tidy()
    {
        // Where the C library has no such call, the task ends unheard.
        if (OperatingSystem.IsLinux()) Task.Run(static () => malloc_trim(0));
    }

    [DllImport("libc")]
    private static extern int mallopt(int what, int value);

    [DllImport("libc")]
    private static extern int malloc_trim(nint kept);
}
