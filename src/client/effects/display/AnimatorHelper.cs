using Engine;

namespace zub;

/// <summary>Tells who asks for it when an animator enters or leaves a state of its first layer, and passes the events of motions on.</summary>
public sealed class AnimatorHelper : Component
{
    public Animator? target;

    /// <summary>By the hash of the state's full path. They get the animator, the former state and the new one.</summary>
    private readonly Dictionary<int, Action<Animator, int, int>> enterState = [];

    private readonly Dictionary<int, Action<Animator, int, int>> exitState = [];
    private int prevHash;

    public Action<int>? OnShowFx { get; set; }

    public Action<int>? OnShowHit { get; set; }

    public void AddEnter(int hash, Action<Animator, int, int> callback) => enterState[hash] = callback;

    public void AddExit(int hash, Action<Animator, int, int> callback) => exitState[hash] = callback;

    /// <summary>Motions call it by its name, like the next one.</summary>
    public void ShowFx(int value) => OnShowFx?.Invoke(value);

    public void ShowHit(int value) => OnShowHit?.Invoke(value);

    protected override void EachFrame()
    {
        if (enterState.Count + exitState.Count == 0 || !target.Alive()) return;
        var (former, now) = (prevHash, target.State(0).FullHash);
        if (now == former) return;
        prevHash = now;
        enterState.GetValueOrDefault(now)?.Invoke(target, former, now);
        exitState.GetValueOrDefault(former)?.Invoke(target, former, now);
    }
}
