namespace Engine;

/// <summary>
/// Runs a head over clips by game time and tells them when it comes, is there and leaves. At the end it stops by itself.
/// Being switched off or destroyed stops it, too, so no clip stays behind half-way.
/// </summary>
public sealed class TimelinePlayer : Component
{
    private PlayedClip[] clips = [];
    private float head;
    private bool isPlaying;

    /// <summary>Whether the head was placed and has not moved since: what begins right there is still to come.</summary>
    private bool isPlaced = true;

    /// <summary>Counts what changes the course, so that a frame ends when one of its clips has stopped or moved the player.</summary>
    private int turns;

    /// <summary>Where the head is, in seconds.</summary>
    public float Time
    {
        get => head;
        set
        {
            (head, isPlaced) = (Math.Max(value, 0), true);
            turns++;
        }
    }

    /// <summary>Whether each activation starts it.</summary>
    [Stored] public bool PlaysAtOnce { get; set; }

    [Stored] public TimelineTrack[] Tracks { get; set; } = [];

    [Stored] public TimelineBinding[] Bindings { get; set; } = [];

    /// <summary>Starts it, or goes on after a pause.</summary>
    public void Play()
    {
        if (isPlaying || !IsActive()) return;
        isPlaying = true;
        if (clips.Length > 0) return;
        clips = [.. Tracks.SelectMany(track => track.Clips.OrderBy(clip => clip.Start)).Select(Made).OfType<PlayedClip>()];
        foreach (var clip in clips) clip.Created();
    }

    public void Pause()
    {
        isPlaying = false;
        turns++;
        foreach (var clip in clips) clip.Pause(head);
    }

    /// <summary>Puts the head back to the beginning.</summary>
    public void Stop()
    {
        Pause();
        var stopped = clips;
        (clips, Time) = ([], 0);
        foreach (var clip in stopped) clip.GraphStop();
    }

    /// <summary>What a name stands for; null when it is not known or of another type.</summary>
    public T? Resolve<T>(string binding) where T : Component
    {
        foreach (var known in Bindings)
        {
            if (known.Name == binding && known.Target.Alive()) return known.Target as T;
        }
        return null;
    }

    protected override void WhenEnabled()
    {
        if (PlaysAtOnce) Play();
    }

    protected override void WhenDisabled() => Stop();

    private protected override void EachGuidance()
    {
        if (!isPlaying) return;
        var (from, isFirst, turn) = (head, isPlaced, turns);
        (head, isPlaced) = (head + Clock.Step, false);

        var isOver = true;
        foreach (var clip in clips)
        {
            if (turns != turn) return;
            isOver &= clip.Ends <= head;
            if (!clip.Holds(head)) clip.Pass(from, isFirst, head);
        }
        foreach (var clip in clips)
        {
            if (turns != turn) return;
            if (clip.Holds(head) && !clip.IsPlaying) clip.Play(head);
        }
        foreach (var clip in clips)
        {
            if (turns != turn) return;
            if (clip.IsPlaying) clip.Show(head, Clock.Step);
        }
        if (turns == turn && isOver) Stop();
    }

    /// <summary>Null when the clip's class is not known, or fails.</summary>
    private PlayedClip? Made(TimelineClip clip)
    {
        try
        {
            return clip.Clip?.Create(this, Object) is { } behaviour ? new PlayedClip(clip, behaviour) : null;
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
            return null;
        }
    }
}
