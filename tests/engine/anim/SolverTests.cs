/*
 * Runs the two solvers that turn bones, LookIK and LimbIK, on small skeletons and measures where
 * the bones end up. The tests hang bones below one figure, add a solver to it, let Runner pass
 * some frames and then compare directions, rotations or places. Bone and Look build the skeletons.
 * Nodding supplies a graph whose clip writes the neck in each frame, so a look is tried both on a
 * bone that an animator resets and on one that keeps what the solver left.
 */
using System.Numerics;

namespace Engine.Tests.anim;

public sealed class SolverTests : EngineTest
{
    private readonly SceneObject figure = new("figure");

    [Fact]
    public void The_head_looks_at_its_target_whenever_the_animator_was_switched_on()
    {
        var animator = figure.Add<Animator>();
        var look = Look(Bone("neck", figure.Transform), new Vector3(3, 2, 4));
        animator.Graph = Nodding();
        Runner.Tick();
        AssertLooksAtTarget(look);

        // No frame passes between off and on. The look must still be exact two frames later,
        // whatever pose the animator starts again from.
        figure.Get<Animator>()!.Enabled = false;
        figure.Get<Animator>()!.Enabled = true;
        Runner.Ticks(2);
        AssertLooksAtTarget(look);
    }

    [Fact]
    public void A_bone_that_no_clip_moves_turns_no_farther_in_later_frames_and_returns_in_the_end()
    {
        var neck = Bone("neck", figure.Transform);
        var rest = neck.LocalRotation = MathX.FromEuler(new Vector3(10, 5, 0));
        var look = Look(neck, new Vector3(3, 2, 4));
        Runner.Tick();
        var turned = neck.LocalRotation;
        Assert.NotEqual(rest, turned);
        // A solver that turned the bone on top of its own last result would add up over 600
        // frames. The comparison with the first frame is exact, without a tolerance.
        Runner.Ticks(600);
        Assert.Equal(turned, neck.LocalRotation);

        var elsewhere = MathX.FromEuler(new Vector3(0, -20, 0));
        // The rotation is changed from outside after the last solved frame, so switching the
        // solver off must leave it alone and not put an older pose over it.
        neck.LocalRotation = elsewhere;
        look.Enabled = false;
        Assert.Equal(elsewhere, neck.LocalRotation);
    }

    /// <summary>
    /// Angles are degrees about the vertical axis. A weight of 0.5 takes the head half of the way,
    /// 60 to 30, and 80 to either side is the limit, so 170 ends at 80 and -170 at -80.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(60, 1, 60)]
    [InlineData(60, 0.5f, 30)]
    [InlineData(170, 1, 80)]
    [InlineData(-170, 1, -80)]
    public void Nobody_breaks_his_neck(float target, float weight, float expected)
    {
        var look = Look(Bone("neck", figure.Transform), default);
        (look.Weight, look.BodyWeight) = (weight, 0);
        look.Target!.Position = look.Head!.Position + Vector3.Transform(Vector3.UnitZ, MathX.FromEuler(new Vector3(0, target, 0)));
        Runner.Tick();
        var forward = look.Head.Forward;
        Assert.Equal(expected, MathF.Atan2(forward.X, forward.Z) / MathX.Degree, 0.01f);
    }

    /// <summary>The leg is 2 long and hangs from a height of 2.</summary>
    [Theory]
    [InlineData(0, 0.5f, 0, 1, 0, 0.5f, 0)]
    [InlineData(0.4f, 0.3f, 0.5f, 1, 0.4f, 0.3f, 0.5f)]
    [InlineData(0, 2, 1, 1, 0, 2, 1)]
    [InlineData(0, -3, 0, 1, 0, 0, 0)]
    [InlineData(0, 1, 0, 0, 0, 0, 0)]
    public void A_foot_stands_where_it_is_put_as_far_as_the_leg_reaches(float x, float y, float z, float weight, float footX, float footY, float footZ)
    {
        // Thigh and calf are 1 long each, so the foot rests at the origin. A weight of 0 leaves it
        // there, and the target at (0, -3, 0), 5 below the hip, can only stretch the leg to its 2,
        // which is the origin again.
        var thigh = Bone("thigh", figure.Transform, new Vector3(0, 2, 0));
        var calf = Bone("calf", thigh, -Vector3.UnitY);
        var foot = Bone("foot", calf, -Vector3.UnitY);
        var leg = figure.Add<LimbIK>();
        (leg.Root, leg.Thigh, leg.Calf, leg.Foot, leg.Weight) = (figure.Transform, thigh, calf, foot, weight);
        leg.Target = Bone("target", null, new Vector3(x, y, z));
        Runner.Ticks(3);
        Assert.True(Vector3.Distance(new Vector3(footX, footY, footZ), foot.Position) < 0.001f, $"{foot.Position}");
        // A stretched leg has its calf at Z 0, and the small margin lets rounding pass.
        Assert.True(calf.Position.Z > -0.001f, "the knee bends backwards");
        Assert.True(Vector3.Distance(Vector3.UnitZ, foot.Forward) < 0.001f, "the foot has turned");
    }

    private static void AssertLooksAtTarget(LookIK look)
    {
        var way = Vector3.Normalize(look.Target!.Position - look.Head!.Position);
        // A dot product of 0.9999 allows an error of about 0.8 degrees.
        Assert.True(Vector3.Dot(way, look.Head.Forward) > 0.9999f, $"{look.Head.Forward} instead of {way}");
    }

    private static Transform Bone(string name, Transform? parent, Vector3 place = default)
    {
        var bone = new SceneObject(name, parent).Transform;
        bone.LocalPosition = place;
        return bone;
    }

    private LookIK Look(Transform neck, Vector3 target)
    {
        var look = figure.Add<LookIK>();
        (look.Body, look.Head, look.Target) = ([neck], Bone("head", neck, Vector3.UnitY), Bone("target", null, target));
        return look;
    }

    /// <summary>Holds the neck in its pose of rest with every frame.</summary>
    private static AnimatorGraph Nodding() => new()
    {
        Clips = [new() { Name = "idle", Length = 1, Tracks = [new() { Path = "neck", Field = "rotation", Curves = [new Curve(new CurveKey(0, 0)), new Curve(new CurveKey(0, 0)), new Curve(new CurveKey(0, 0))] }] }],
        Layers = [new() { Name = "Base", States = [new() { Name = "idle", Clip = "idle", Loops = true }] }],
    };
}
