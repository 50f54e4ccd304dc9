using System.Numerics;
using Engine;

namespace zub.ui.ext;

/// <summary>Lets a part of the interface dip and come back, over and over.</summary>
[LuaClass("zub.ui.ext.UIMoveY"), Stored("zub.ui.ext.UIMoveY")]
public sealed class UIMoveY : UiComponent
{
    private const float KeySeconds = 0.1f;
    private const int MostKeys = 10_000;

    /// <summary>At rest; from the anchors, which follow the window.</summary>
    private Vector2 tarPos;
    private float time;

    /// <summary>The depth over the seconds, as a share of <see cref="Delta"/>; without one it is half a wave.</summary>
    [Lua, Stored] public Curve? animationCurve { get; set; }

    /// <summary>Whether it moves down instead of to the left.</summary>
    [Lua, Stored] public bool IsY { get; set; } = true;

    /// <summary>Units.</summary>
    [Lua, Stored] public int Delta { get; set; } = 10;

    /// <summary>The number of the curve's keys; at first, the tenths of a second that the half wave takes.</summary>
    [Lua, Stored] public int Length { get; set; } = 6;

    protected override void WhenStarted()
    {
        // A group of the layout has not placed it yet.
        if (Layout.HasGroup(Transform.Parent)) Canvas.UpdateAll();
        tarPos = OwnRect.anchoredPosition;
        SetUp();
    }

    protected override void WhenEnabled() => time = 0;

    protected override void EachFrame()
    {
        if (animationCurve is not { Count: > 0 } curve)
        {
            SetUp();
            return;
        }
        if (time >= curve[curve.Count - 1].Time)
        {
            time = 0;
            return;
        }
        time += Clock.Step;
        var depth = curve.At(time) * Delta;
        var place = OwnRect.anchoredPosition;
        if (IsY) place.Y = tarPos.Y - depth;
        else place.X = tarPos.X - depth;
        OwnRect.anchoredPosition = place;
    }

    private void SetUp()
    {
        animationCurve = animationCurve is { Count: > 0 } given ? given : HalfWave(Math.Clamp(Length, 1, MostKeys));
        Length = animationCurve.Count;
        time = 0;
    }

    private static Curve HalfWave(int length)
    {
        var keys = new CurveKey[length + 1];
        for (var i = 0; i < length; i++) keys[i] = new CurveKey(KeySeconds * i, MathF.Sin(MathF.PI / length * i));
        keys[length] = new CurveKey(KeySeconds * length, 0);
        return new Curve(keys) { Repeats = true };
    }
}
