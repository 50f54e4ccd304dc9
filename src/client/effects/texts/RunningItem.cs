/*
 * Runs one pooled text: Begin places it and restarts its clock, then Step hands the elapsed time
 * to the group until timeMax is reached. Ending only sets IsDispose; the item does not return
 * itself to its Owner, whose GiveBack calls Rest. Begin clears the flag, so one item can run again
 * and again.
 */
using System.Numerics;
using Engine;
using Qelix;
using zub.game.service.ModelRes;

namespace zub.anim;

/// <summary>A floating text: while it runs it follows a head.</summary>
internal sealed class RunningItem : IPlacedText
{
    /// <summary>Texts jump out larger than they are.</summary>
    private const float LargestJump = 1.35f;

    private readonly PauseClock clock = new();
    private float timeMax;

    public RunningItem(PopTextItems owner, TAGroup group)
    {
        (Owner, Group) = (owner, group);
        var rect = group.Object.Rect!;
        // Anchors that coincide make sizeDelta the size itself, so the text gets 100 by 100
        // whatever its parent measures.
        rect.pivot = rect.anchorMin = rect.anchorMax = new Vector2(0.5f);
        rect.sizeDelta = new Vector2(100);
    }

    public PopTextItems Owner { get; }

    public TAGroup Group { get; }

    /// <summary>At its widest.</summary>
    public float Width => LargestJump * Math.Max(WidthOf(Group.line1), WidthOf(Group.line2)) * Group.Transform.LocalScale.X;

    public bool IsDispose { get; private set; }

    public ModelUse head { get; private set; }

    public Vector3 birthPos { get; private set; }

    public Vector3 showPos => Group.Transform.LocalPosition;

    /// <summary>From the head's place to its own.</summary>
    public Vector3 ScreenOffset { get; private set; }

    public void Begin(ModelUse head, Vector3 anchor, Vector3 birth, Vector3 place)
    {
        (this.head, birthPos, ScreenOffset, IsDispose) = (head, birth, place - anchor, false);
        Group.Transform.LocalPosition = place;
        Group.RefreshMaxTime();
        // Read after the refresh, or a reused item could end by an outdated length.
        timeMax = Group.timeMax;
        clock.Restart();
        Group.Restart();
    }

    public void Step()
    {
        if (IsDispose || clock.IsPaused) return;
        Group.current = clock.Elapsed;
        // The last time is still shown before the text ends; with a timeMax of 0 the first
        // unpaused step ends it.
        if (Group.current >= timeMax) IsDispose = true;
    }

    public void Pause(bool pause) => clock.Pause(pause);

    public void Stop() => IsDispose = true;

    /// <summary>While it rests it keeps no unit in memory.</summary>
    public void Rest() => head = default;

    private static float WidthOf(TextAnimator? line) => line.Alive() && line.Object.Rect is { } rect ? rect.sizeDelta.X : 0;
}
