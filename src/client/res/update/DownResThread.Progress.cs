/*
 * Turns the byte count that download workers report through Count into a fraction, a rate and a
 * text for polling. That count crosses threads, so it is read and changed through Interlocked
 * alone. The rate's window fields have no such guard and need a single reading thread.
 */
using System.Globalization;
using Engine;

namespace zub.res;

/// <summary>What the player sees of the downloads. All of it belongs to the main thread.</summary>
public sealed partial class DownResThread
{
    private const float mega = 1048576f;

    /// <summary>Megabytes are shown by half.</summary>
    private const float ratio = 0.5f;

    private const float RateWindowSeconds = 3f;

    private float lastDownLen;
    private float lastByterateTm;
    private float lastByterate;

    public float percent =>
        totalContentLen <= 0 ? 1 : Math.Min((float)Interlocked.Read(ref downedContentLen) / totalContentLen, 1);

    /// <summary>KB a second over the last window.</summary>
    public float byterate
    {
        get
        {
            var now = Clock.Now;
            var elapsed = now - lastByterateTm;
            // A positive rate is held until the window runs out; while it is still 0, each read
            // measures again from the same start.
            if (lastByterateTm > 0 && elapsed <= RateWindowSeconds && lastByterate > 0) return lastByterate;

            var downed = Interlocked.Read(ref downedContentLen);
            // For example, 3145728 bytes in 4 seconds give 768.
            if (lastByterateTm > 0 && elapsed > 0) lastByterate = (downed - lastDownLen) / elapsed / 1024;
            if (lastByterateTm <= 0 || elapsed > RateWindowSeconds)
            {
                lastDownLen = downed;
                lastByterateTm = now;
            }
            return lastByterate;
        }
    }

    public string progressStr
    {
        get
        {
            float downed = Interlocked.Read(ref downedContentLen);
            return totalContentLen <= mega
                ? Format($"{downed / 1024:0.##}KB/{totalContentLen / 1024f:0.##}KB")
                : Format($"{downed / mega * ratio:0.##}MB/{totalContentLen / mega * ratio:0.##}MB");
        }
    }

    private static string Format(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Workers pass a negative number when a failed try takes its bytes back, so progress can fall.
    /// </summary>
    private void Count(long bytes) => Interlocked.Add(ref downedContentLen, bytes);
}
