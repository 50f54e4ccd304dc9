namespace Engine;

/// <summary>
/// One playing of a clip. The frame sets what it should be; whoever mixes moves it on, and softly follows in levels so
/// that nothing clicks.
/// </summary>
internal sealed class Voice(AudioClip clip, Sound sound, double startSeconds)
{
    private const int NoPlace = -1;

    private readonly short[] samples = sound.Samples;
    private readonly int count = sound.FrameCount;

    private double place = startSeconds * sound.Rate;
    private int wantedPlace = NoPlace;
    private float leftNow;
    private float rightNow;

    public AudioClip Clip => clip;

    public double Seconds
    {
        get => (Volatile.Read(ref wantedPlace) is var wanted and not NoPlace ? wanted : Volatile.Read(ref place)) / sound.Rate;
        set => Volatile.Write(ref wantedPlace, Math.Clamp((int)(value * sound.Rate), 0, count));
    }

    /// <summary>Levels that the frame asks for.</summary>
    public volatile float Left, Right;

    public volatile bool Loops;

    public volatile bool IsPaused;

    /// <summary>Falls silent and ends with the next mixing.</summary>
    public volatile bool IsStopping;

    public volatile bool HasEnded;

    /// <summary>Adds its sound to pairs of left and right samples.</summary>
    public void Mix(Span<float> into, int rate)
    {
        if (IsPaused && leftNow == 0 && rightNow == 0)
        {
            HasEnded |= IsStopping;
            return;
        }
        if (HasEnded) return;
        TakePlace();
        var isFading = IsPaused || IsStopping;
        var frames = into.Length / 2;
        var (left, right) = (isFading ? 0 : Left, isFading ? 0 : Right);
        var (leftStep, rightStep) = ((left - leftNow) / frames, (right - rightNow) / frames);
        var step = (double)sound.Rate / rate;
        var at = place;
        for (var i = 0; i < into.Length && !HasEnded; i += 2)
        {
            leftNow += leftStep;
            rightNow += rightStep;
            var first = (int)at;
            var share = (float)(at - first);
            var second = first + 1 < count ? first + 1 : Loops ? 0 : first;
            into[i] += Sample(first, second, share, 0) * leftNow;
            into[i + 1] += Sample(first, second, share, sound.Channels - 1) * rightNow;
            at = Follow(at + step);
        }
        (leftNow, rightNow) = (left, right);
        Volatile.Write(ref place, at);
        if (IsStopping) HasEnded = true;
    }

    /// <summary>Lets time pass without making a sound.</summary>
    public void Skip(double seconds)
    {
        if (IsStopping) HasEnded = true;
        if (HasEnded || IsPaused) return;
        TakePlace();
        Volatile.Write(ref place, Follow(place + seconds * sound.Rate));
    }

    private float Sample(int first, int second, float share, int channel)
    {
        float a = samples[first * sound.Channels + channel], b = samples[second * sound.Channels + channel];
        return (a + (b - a) * share) / short.MaxValue;
    }

    /// <summary>Starts again at the end, or ends there.</summary>
    private double Follow(double at)
    {
        if (at < count) return at;
        if (Loops && count > 0) return at % count;
        HasEnded = true;
        return count;
    }

    private void TakePlace()
    {
        var wanted = Interlocked.Exchange(ref wantedPlace, NoPlace);
        place = Follow(wanted == NoPlace ? place : wanted);
    }
}
