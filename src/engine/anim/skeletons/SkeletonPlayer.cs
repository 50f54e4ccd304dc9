using System.Numerics;

namespace Engine;

/// <summary>Shows a skeleton of pictures and plays its animations, one at a time.</summary>
public sealed partial class SkeletonPlayer : Renderer
{
    private SkeletonPose? pose;
    private SkeletonAnimation? playing;
    private bool isLoop;
    private bool isOver;
    private float time;
    private float begin;
    private float end;

    /// <summary>Counts the animations that were set, so that a frame ends when a listener has set another.</summary>
    private int turns;

    /// <summary>An event of the animation, by its name.</summary>
    public event Action<string>? User;

    public event Action? Started;

    /// <summary>The animation has reached its end; one that loops does so in every round.</summary>
    public event Action? Completed;

    [Stored] public SkeletonData? Data { get; set; }

    /// <summary>Empty: the first of the data.</summary>
    [Stored] public string InitialSkin { get; set; } = "";

    /// <summary>0 freezes it.</summary>
    [Stored] public float Speed { get; set; } = 1;

    /// <summary>What it wears. Parts that a skin lacks come from the first of the data.</summary>
    public SkeletonSkin Skin { get; set; } = new();

    /// <summary>Begins again with the initial skin; the animation goes on.</summary>
    public void Rebuild()
    {
        if (!Data.Alive()) return;
        pose = new SkeletonPose(Data);
        Skin = Array.Find(Data.Skins, skin => skin.Name == InitialSkin) ?? Data.Skins.FirstOrDefault() ?? new SkeletonSkin();
        if (playing != null && !Data.Animations.Contains(playing)) playing = null;
        Apply();
    }

    /// <param name="name">Of an animation.</param>
    /// <param name="loop">Whether it begins again at its end.</param>
    /// <param name="from">Where it starts, in seconds.</param>
    /// <param name="to">Where it ends; not beyond the start = at the animation's own end.</param>
    public void Set(string name, bool loop, float from = 0, float to = 0)
    {
        if (!IsReady()) return;
        if (Array.Find(Data!.Animations, animation => animation.Name == name) is not { } found)
        {
            Log.Warn($"Skeleton \"{Data.Name}\" has no animation \"{name}\".");
            return;
        }
        (playing, isLoop, isOver, begin, time) = (found, loop, false, from, from);
        end = to > from ? Math.Min(to, found.Length) : found.Length;
        turns++;
        Apply();
        Started?.Invoke();
    }

    /// <summary>All slots show their parts of rest, until the animation moves on.</summary>
    public void ToSetup()
    {
        if (!IsReady()) return;
        pose!.ShowParts(null, 0);
        Paint();
    }

    /// <summary>Shows the animation where it is.</summary>
    public void Apply()
    {
        if (!IsReady()) return;
        pose!.ShowParts(playing, time);
        pose.Move(playing, time);
        Paint();
    }

    /// <summary>A slot's place among those of the skeleton; −1 when there is none of that name.</summary>
    public int Slot(string name) => Data.Alive() ? Array.FindIndex(Data.Slots, slot => slot.Name == name) : -1;

    /// <summary>What a skin of the data shows for a part; null when it has none.</summary>
    public SkeletonPart? Part(string skin, int slot, string name) => Data.Alive() ? Array.Find(Data.Skins, each => each.Name == skin)?.Find(slot, name) : null;

    /// <summary>A bone's place in the object's own space.</summary>
    internal bool TryFind(string bone, out Matrix3x2 place)
    {
        place = default;
        return IsReady() && pose!.TryFind(bone, out place);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Apply();
    }

    private protected override void EachMovement()
    {
        if (!IsReady()) return;
        Advance(Clock.Step * Speed);
        Apply();
    }

    private bool IsReady()
    {
        if (!Data.Alive()) return false;
        if (pose?.Data != Data) Rebuild();
        return true;
    }

    private void Advance(float seconds)
    {
        if (playing == null || isOver || seconds <= 0) return;
        var (from, turn) = (time, turns);
        time += seconds;
        while (time >= end)
        {
            Tell(from, end);
            if (turns != turn) return;
            isOver = !isLoop || end <= begin;
            if (isOver) time = end;
            else (from, time) = (begin, time - (end - begin));
            Completed?.Invoke();
            if (isOver || turns != turn) return;
        }
        Tell(from, time);
    }

    /// <summary>Passes on the events from one time up to another, without the latter.</summary>
    private void Tell(float from, float until)
    {
        var (animation, turn) = (playing!, turns);
        foreach (var each in animation.Events)
        {
            if (each.Time >= from && (each.Time < until || until == animation.Length && each.Time == until)) User?.Invoke(each.Message);
            if (turns != turn) return;
        }
    }
}
