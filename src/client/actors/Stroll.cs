using System.Numerics;
using Engine;

namespace zub.view;

/// <summary>Walks its object round a ring of places. At each of them it rests for a while and looks where it looked at first.</summary>
public sealed class Stroll : Component
{
    private const float TurnsPerSecond = 5, StepHeight = 0.05f, StepsPerUnit = 7;

    private int next;
    private float restUntil;
    private Quaternion restTurn;

    [Stored] public Vector3[] Places { get; set; } = [];

    /// <summary>Units a second.</summary>
    [Stored] public float Speed { get; set; } = 0.8f;

    [Stored] public float RestSeconds { get; set; } = 3;

    protected override void WhenStarted()
    {
        restTurn = Transform.LocalRotation;
        restUntil = Clock.Now + RestSeconds;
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
            return;
        }
        var place = Transform.LocalPosition + Vector3.Normalize(way) * step;
        Transform.LocalPosition = place with { Y = target.Y + StepHeight * MathF.Abs(MathF.Sin(way.Length() * StepsPerUnit)) };
        TurnTo(MathX.Look(way, Vector3.UnitY));
    }

    private void TurnTo(Quaternion turn) => Transform.LocalRotation = MathX.Slerp(Transform.LocalRotation, turn, TurnsPerSecond * Clock.Step);
}
