/*
 * Plays SkillAnim on a unit in the headless engine and checks where the unit stands, how large it
 * is and how it is turned once the time has passed. The tests fill the animation's data first,
 * call StartAnim and then let frames run with Pass for longer than the animation lasts.
 */
using System.Numerics;
using Engine;
using zub.skill.SkillAnimaShow;

namespace Client.Tests.timelines;

[Collection("engine")]
public sealed class SkillAnimTests : IDisposable
{
    private readonly Headless engine = new();

    public void Dispose() => engine.Dispose();

    /// <summary>
    /// A length of zero must lead to the same end as a real one.
    /// </summary>
    [Theory]
    [InlineData(0.4f)]
    [InlineData(0f)]
    public void A_hit_unit_ends_where_its_way_leads_and_can_go_on_from_there(float seconds)
    {
        var unit = new SceneObject("unit");
        unit.Transform.LocalPosition = new Vector3(1, 0, 0);
        var anim = unit.Add<SkillAnim>();
        // The curve without keys still leads one unit forward. Times zMult that is 3 along Z,
        // which the turn of 90 degrees about Y makes 3 along X, so the unit goes from 1 to 4.
        anim.data = new SkillAnimData { zPos = new Curve(), xScale = new Curve(new CurveKey(0, 1), new CurveKey(1, 2)) };
        anim.zMult = 3;
        anim.rot = MathX.FromEuler(new Vector3(0, 90, 0));
        anim.StartAnim(seconds);

        engine.Pass(0.5f);
        Assert.True(Vector3.Distance(new Vector3(4, 0, 0), unit.Transform.LocalPosition) < 1e-4f);
        // One curve for the size stands for all three axes: those without keys become flat.
        Assert.Equal(new Vector3(2, 0, 0), unit.Transform.LocalScale);

        // An animation still at work would pull the unit away from here during the next frames.
        unit.Transform.LocalPosition = Vector3.Zero;
        engine.Pass(0.1f);
        Assert.Equal(Vector3.Zero, unit.Transform.LocalPosition);
    }

    [Fact]
    public void A_unit_that_is_hit_again_in_the_air_comes_down_on_its_feet()
    {
        var unit = new SceneObject("unit");
        var anim = unit.Add<SkillAnim>();
        var there = new Curve(new CurveKey(0, 0), new CurveKey(0.5f, 1), new CurveKey(1, 0));
        anim.data = new SkillAnimData { yPos = there, zPos = new Curve(), zRot = new Curve(new CurveKey(0, 0), new CurveKey(0.5f, 80), new CurveKey(1, 0)) };
        // The second flight starts at a height of about 1 and its curve ends where it began, so
        // without the ground the unit would stay in the air.
        anim.ground = 0;
        anim.StartAnim(0.4f);
        engine.Pass(0.2f);
        var high = unit.Transform.LocalPosition;
        Assert.InRange(high.Y, 0.9f, 1);
        anim.BreakOff();
        unit.Transform.LocalPosition = high;
        anim.StartAnim(0.4f);
        engine.Pass(0.5f);
        Assert.True(Vector3.Distance(high with { Y = 0, Z = high.Z + 1 }, unit.Transform.LocalPosition) < 1e-4f, $"{unit.Transform.LocalPosition}");
        // A W of 1 or -1 both mean no rotation, hence the absolute value.
        Assert.Equal(1, MathF.Abs(unit.Transform.LocalRotation.W), 0.0001f);
    }
}
