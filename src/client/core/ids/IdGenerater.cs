/*
 * Packs a second, the process number 1 and a counter into one id, with the second in the highest
 * bits so that it decides the order. The last second used and the counter carry over between
 * calls.
 */
using Engine;
using zub;

namespace Qelix;

/// <summary>
/// Makes ever rising 64-bit ids out of the time and a counter. After 65,535 ids within a second it borrows from the
/// next one.
/// </summary>
public sealed class IdGenerater : Singleton<IdGenerater>
{
    public const int Mask18bit = 262143;
    public const int MaxZone = 1024;

    private const uint TimeMask = (1 << 30) - 1;

    private static readonly DateTime epoch2020 = new(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly TimeProvider time;
    private ushort value;
    private uint lastIdTime;

    public IdGenerater()
        : this(TimeProvider.System)
    {
    }

    internal IdGenerater(TimeProvider time)
    {
        this.time = time;
        lastIdTime = SecondsSince2020();
        if (lastIdTime != 0) return;
        Log.Warn($"lastIdTime less than 0: {lastIdTime}");
        lastIdTime = 1;
    }

    public long GenerateId()
    {
        var now = SecondsSince2020();
        // A clock that stands still or falls back leaves the stored second as it is, and the
        // counter rises instead.
        if (now > lastIdTime)
        {
            lastIdTime = now;
            value = 0;
        }
        else if (++value == ushort.MaxValue)
        {
            // On reaching 65535 the counter restarts in the borrowed second: second 7 with 65534
            // is followed by 8 with 0.
            value = 0;
            lastIdTime++;
            Log.Error($"id count per sec overflow: {now} {lastIdTime}");
        }
        return new IdStruct(lastIdTime & TimeMask, 1, value).ToLong();
    }

    private uint SecondsSince2020() => (uint)(time.GetUtcNow().UtcDateTime - epoch2020).TotalSeconds;
}
