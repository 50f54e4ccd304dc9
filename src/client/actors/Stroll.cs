using System.Numerics;
using Engine;

namespace zub.view;

/// <summary>
/// Walks its object round a ring of places. At each of them it rests for a while and looks where it looked at first. An
/// animator on the object walks along.
/// </summary>
public sealed class Stroll : Component
{
    private const float TurnsPerSecond = 5;

    private int next;
    private float restUntil;
    private Quaternion restTurn;
    private Animator? animator;

    [Stored] public Vector3[] Places { get; set; } = [];

    /// <summary>Units a second.</summary>
    [Stored] public float Speed { get; set; } = 0.8f;

    /// <summary>The speed for which the animator's walk is made.</summary>
    [Stored] public float Pace { get; set; } = 0.8f;

    [Stored] public float RestSeconds { get; set; } = 3;

    protected override void WhenStarted()
    {
        restTurn = Transform.LocalRotation;
        restUntil = Clock.Now + RestSeconds;
        animator = Object.Get<Animator>();
        // Neighbours must not breathe in step.
        animator?.Play("idle01", at: MathX.Repeat(Id * 0.37f, 1));
    }

    protected override void EachFrame()
    {
        if (Places.Length == 0) return;
        if (Clock.Now < restUntil)
        {
            TurnTo(restTurn);
            return;
        }
        var target = Places[next % Places.Length];
        var way = target - Transform.LocalPosition with { Y = target.Y };
        var step = Speed * Clock.Step;
        if (way.Length() <= step)
        {
            Transform.LocalPosition = target;
            restUntil = Clock.Now + RestSeconds;
            next++;
            Show(walking: false);
            return;
        }
        Transform.LocalPosition = Transform.LocalPosition with { Y = target.Y } + Vector3.Normalize(way) * step;
        TurnTo(MathX.Look(way, Vector3.UnitY));
        Show(walking: true);
    }

    private void Show(bool walking)
    {
        if (animator == null) return;
        animator.SetBool("sanbu", walking);
        animator.Speed = walking ? Speed / Pace : 1;
    }

    private void TurnTo(Quaternion turn) => Transform.LocalRotation = MathX.Slerp(Transform.LocalRotation, turn, TurnsPerSecond * Clock.Step);
}
