/*
 * Keeps its parts sorted by start and drives them from one play position, the head. ShowLap first
 * plays out the laps between headLap and the wanted one, then Move takes the head on from border
 * to border, where MoveForward or MoveBackward gives the parts their local times. Calls can add
 * parts or end the sequence while it plays, so ShowLap and Move test IsOver between steps.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// Plays tweens and calls at their times. A part that begins when another ends finds its end value, however long the frame
/// was.
/// </summary>
public sealed class Sequence : Tween
{
    /// <summary>What its own calls may add to it at one moment.</summary>
    private const int MostAdditions = 10_000;

    /// <summary>Of laps next to no length only the last ones are played; an even number keeps the direction.</summary>
    private const int MostLaps = 1000;

    /// <summary>By their time; of equal ones the earlier added first.</summary>
    private readonly List<SequencePart> parts = [];

    /// <summary>
    /// End of the latest part or wait; it only grows.
    /// </summary>
    private double length;
    /// <summary>
    /// Where Join puts its tween: the start of what was added last. After a tween of 2 seconds and
    /// a wait, that is 2, the start of the wait.
    /// </summary>
    private double lastAt;
    /// <summary>
    /// Time within the lap headLap up to which the parts have been played.
    /// </summary>
    private double head;
    private int headLap;

    public Sequence() => Tweens.Add(this);

    private protected override double Duration => length;

    /// <summary>Adds a tween at the end. Null is ignored here and in the following.</summary>
    public Sequence Append(Tween? t) => Insert(length, t);

    /// <summary>Adds a tween beside the one added last.</summary>
    public Sequence Join(Tween? t) => Insert(lastAt, t);

    public Sequence Insert(float at, Tween? t) => Insert((double)at, t);

    public Sequence Wait(float s)
    {
        if (IsOver) return this;
        lastAt = length;
        length += s > 0 ? s : 0;
        return this;
    }

    public Sequence Call(Action a) => Insert(length, new CallTween(a));

    public Sequence Call(float at, Action a) => Insert((double)at, new CallTween(a));

    internal override bool Brings(object what) =>
        base.Brings(what) || IsRunning && double.IsFinite(Length) && parts.Exists(part => part.Tween.Brings(what));

    internal override Vector3? RestOf(Transform what, Func<Transform, Vector3> value)
    {
        if (IsOver) return null;
        foreach (var part in parts)
        {
            if (part.Start <= head && part.Tween.RestOf(what, value) is { } rest) return rest;
        }
        return null;
    }

    internal override void KillMatching(object targetOrId, bool complete)
    {
        base.KillMatching(targetOrId, complete);
        if (IsOver) return;
        // Goes through a copy, because a change to the list during the loop would make the
        // enumeration throw.
        foreach (var part in parts.ToArray()) part.Tween.KillMatching(targetOrId, complete);
    }

    internal override void SettleIn(Transform tree)
    {
        base.SettleIn(tree);
        if (IsOver) return;
        foreach (var part in parts) part.Tween.SettleIn(tree);
    }

    private protected override void ShowLap(int lap, double at, bool backAndForth)
    {
        // Coming from lap 0 to lap 5000, play resumes at lap 4000.
        headLap = lap + Math.Clamp(headLap - lap, -MostLaps, MostLaps);
        while (headLap < lap && !IsOver)
        {
            Move(IsBackward(headLap) ? 0 : length);
            headLap++;
            // Laps that all run forward start again from 0; back and forth, the next lap goes on
            // from where this one ended.
            if (!backAndForth) RewindParts();
        }
        while (headLap > lap && !IsOver)
        {
            Move(IsBackward(headLap) ? length : 0);
            headLap--;
            if (!backAndForth) ShowPartEnds([]);
        }
        if (IsOver) return;
        // The clamp keeps an ease that overshoots from leaving the lap. Without a finite length
        // above 0, the share could not be worked out.
        if (!Pace.IsUnset && length > 0 && double.IsFinite(length)) at = length * Math.Clamp(Pace.At((float)(at / length)), 0, 1);
        // On a backward lap of length 4, time 1 is place 3.
        Move(IsBackward(lap) ? length - at : at);

        bool IsBackward(int of) => backAndForth && of % 2 == 1;
    }

    private protected override void ShowStart()
    {
        RewindParts();
        headLap = 0;
    }

    private protected override void ShowEnd(List<Action> calls)
    {
        ShowPartEnds(calls);
        if (EndsAtStart) RewindParts();
    }

    private Sequence Insert(double at, Tween? t)
    {
        // A tween belongs to one sequence at most, and one that is over can't be added.
        if (IsOver || t == null || t == this || t.IsOver || t.IsPart) return this;
        t.IsPart = true;
        lastAt = at > 0 ? at : 0;
        var part = new SequencePart(t, lastAt);
        length = Math.Max(length, part.End);
        // Searches from the end and passes only later starts, so a part goes behind those with an
        // equal start.
        var place = parts.Count;
        while (place > 0 && parts[place - 1].Start > part.Start) place--;
        parts.Insert(place, part);
        return this;
    }

    /// <summary>Moves the head, with a stop wherever a part begins or ends in between.</summary>
    private void Move(double to)
    {
        var forward = to >= head;
        // Runs at least once even if the head is already there, so that a call at time 0 is played
        // by a move from 0 to 0.
        do
        {
            var next = NextStop(to, forward);
            if (forward) MoveForward(next);
            else MoveBackward(next);
            head = next;
        }
        while (head != to && !IsOver);
    }

    private void MoveForward(double to)
    {
        var most = parts.Count + MostAdditions;
        // Counts by index and reads Count anew, since a call may insert parts during the loop.
        for (var i = 0; i < parts.Count && !IsOver; i++)
        {
            if (parts.Count > most) throw new InvalidOperationException("A sequence's calls add calls to it without end, and no time passes between them.");
            var part = parts[i];
            if (part.Start > to) break;
            // Passes the exact Length at the end, as a difference could miss it by rounding.
            if (!part.Tween.IsBehind) part.Tween.MoveTo(to >= part.End ? part.Tween.Length : to - part.Start);
        }
    }

    private void MoveBackward(double to)
    {
        // Last to first, so that where parts change the same value, the earliest has the final
        // say.
        for (var i = parts.Count - 1; i >= 0 && !IsOver; i--)
        {
            var part = parts[i];
            // Goes on instead of stopping, since the parts are sorted by start and not by end.
            if (part.End < to) continue;
            if (part.Start < head && part.Tween.HasBegun) part.Tween.MoveTo(Math.Max(to - part.Start, 0));
            // A part that lies wholly ahead again can be played anew when the head returns.
            if (part.Start >= to) part.Tween.PutAhead();
        }
    }

    private double NextStop(double to, bool forward)
    {
        var next = to;
        foreach (var part in parts)
        {
            Consider(part.Start);
            Consider(part.End);
        }
        return next;

        void Consider(double stop)
        {
            // Leaves out the head itself, so each stop brings progress: from 0 to 5 with borders
            // 0, 2 and 4, the next is 2.
            if (forward ? stop > head && stop < next : stop < head && stop > next) next = stop;
        }
    }

    private void RewindParts()
    {
        for (var i = parts.Count - 1; i >= 0; i--) parts[i].Tween.Rewind();
        head = 0;
    }

    private void ShowPartEnds(List<Action> calls)
    {
        // By end, so that the part that ends last leaves its value. OrderBy works on a copy, so
        // parts added meanwhile don't disturb the loop.
        foreach (var part in parts.OrderBy(part => part.End))
        {
            if (!part.Tween.IsBehind) part.Tween.Complete(calls);
        }
        head = length;
    }
}
