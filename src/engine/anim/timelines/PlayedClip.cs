namespace Engine;

/// <summary>A clip of a running timeline. An error in its behaviour ends only the call in which it happened.</summary>
internal sealed class PlayedClip(TimelineClip clip, ClipBehaviour behaviour)
{
    public bool IsPlaying { get; private set; }

    public float Ends => clip.Start + clip.Duration;

    public bool Holds(float head) => clip.Start <= head && head < Ends;

    public void Created()
    {
        behaviour.ClipDuration = clip.Duration;
        Tell(static (behaviour, _) => behaviour.Created());
    }

    public void Play(float head)
    {
        IsPlaying = true;
        Place(head);
        Tell(static (behaviour, _) => behaviour.Play());
    }

    public void Show(float head, float step)
    {
        Place(head);
        Tell(static (behaviour, step) => behaviour.PrepareFrame(step), step);
        if (IsPlaying) Tell(static (behaviour, _) => behaviour.ProcessFrame());
    }

    public void Pause(float head)
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        Place(head);
        Tell(static (behaviour, _) => behaviour.Pause());
    }

    /// <summary>The head moved on and is not in the clip: it has left it, jumped over it, or was never near.</summary>
    /// <param name="isFirst">Whether what begins right at <paramref name="from"/> is still to come.</param>
    public void Pass(float from, bool isFirst, float head)
    {
        var isJumpedOver = Ends <= head && (Ends > from || isFirst && clip.Start == from);
        if (!IsPlaying && isJumpedOver) Play(head);
        Pause(head);
    }

    public void GraphStop() => Tell(static (behaviour, _) => behaviour.GraphStop());

    private void Place(float head) => behaviour.ClipTime = Math.Clamp(head - clip.Start, 0, clip.Duration);

    private void Tell(Action<ClipBehaviour, float> call, float step = 0)
    {
        try
        {
            call(behaviour, step);
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
        }
    }
}
