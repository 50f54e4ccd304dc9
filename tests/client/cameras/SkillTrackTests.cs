/*
 * Plays the time curves, darkness and surroundings of skills against a battle clock that the tests
 * set by hand, and checks that speed and cameras come back however a skill ends. The constructor
 * starts the clock, adds the timeline and places the battle at Begin; At then sets a time relative
 * to it and runs one frame. Dark and Speeds parse the key texts and fail the test if they are
 * refused. SkillTimeAnim, SkillEnvAnim, TimeScale and Messenger hold state that outlives a test,
 * so Dispose resets them before it closes the engine.
 */
using Engine;
using zub;
using zub.skill;
using zub.util;

namespace Client.Tests.cameras;

/// <summary>What skills do to the picture and the speed of a battle, and what is left of it.</summary>
[Collection("engine")]
public sealed class SkillTrackTests : IDisposable
{
    private const int Timeline = 7, Skill = 5;
    private const uint Unit = 3;

    /// <summary>When the skills begin, in seconds of the battle.</summary>
    private const float Begin = 10;
    private const int SkillLayers = 1 << 8 | 1 << 10;

    private readonly Headless engine = new();
    private readonly List<int> removedEffects = [];
    /// <summary>
    /// Field initializers run before the constructor's body, so this keeps the handler that the
    /// constructor replaces and Dispose puts back.
    /// </summary>
    private readonly Action<int>? removeEffect = SkillEnvAnim.RemoveEffect;
    private readonly Camera eye;
    private readonly CameraEffect picture;

    public SkillTrackTests()
    {
        CombatTime.Init();
        CombatTime.Start();
        CombatTime.AddTimeline(Timeline, CombatTime.TIMELINE_LOGIC);
        SkillEnvAnim.RemoveEffect = removedEffects.Add;
        eye = new SceneObject("eye").Add<Camera>();
        picture = eye.Object.Add<CameraEffect>();
        // The clock has to stand at Begin before a skill is shown, so that the keys count from
        // there.
        At(0);
    }

    /// <summary>
    /// The camera on the eye's first child, which takes over the skill layers while the scene is
    /// dark or has other surroundings.
    /// </summary>
    private Camera Second => eye.Transform.Child(0).Object.Get<Camera>()!;

    public void Dispose()
    {
        SkillTimeAnim.Restart();
        SkillEnvAnim.RemoveEffect = removeEffect;
        TimeScale.Reset();
        Messenger.Cleanup();
        engine.Dispose();
    }

    /// <summary>However a skill ends, the battle looks and runs as before.</summary>
    [Theory]
    [InlineData("time")]
    [InlineData("a failing listener")]
    [InlineData("interruption")]
    [InlineData("a new stage")]
    [InlineData("a new clock")]
    [InlineData("a restart")]
    public void Nothing_stays_dark_or_slow(string end)
    {
        var time = SkillTimeAnim.Instance;
        time.origScale = 2;
        time.Show(Speeds("0,1|0.5,0.25|2,1"), Skill, Unit, Timeline, false);
        picture.ShowSkillBlack(Dark("0,0,0,0,0|0.5,0,0,0,0.8|2,0,0,0,0.8"), Skill, Unit, Timeline, (_, _) =>
        {
            if (end == "a failing listener") throw new InvalidOperationException("a script's slip");
        });
        picture.ShowSkillEvn(11, 1, 0.5f, 2, Unit, Timeline, null);
        At(1);
        // A key's speed holds until the next key: at second 1 the key of 0.5 still gives 0.25, and
        // times origScale 2 that is 0.5. A blend towards the key at 2 would give 1.
        Assert.Equal((0.5f, 0.5f, true, true), (Clock.Scale, CombatTime.scale, picture.isDark, picture.isEnvSkill));
        Assert.Equal((0, SkillLayers, true), (eye.CullingMask & SkillLayers, Second.CullingMask, Second.Enabled));

        // The cases "time", "a failing listener" and "a new clock" enter none of the branches
        // below; they end through the two frames that follow.
        var usual = 2;
        if (end == "interruption")
        {
            time.Remove(Unit, Skill);
            picture.RemoveBlack(Unit, Skill);
            picture.RemoveEvn(Unit);
        }
        else if (end == "a new stage")
        {
            time.Clear();
            picture.ClearDark(false);
            picture.ClearEvn();
        }
        else if (end == "a restart")
        {
            // The restart also drops the origScale of 2 set above, so the usual speed is 1 again.
            // As the eye is destroyed here, the checks on the cameras are left out later.
            usual = 1;
            SkillTimeAnim.Restart();
            Life.DestroyNow(eye.Object);
        }
        // 2.1 lies behind the last key at 2. A new clock instead sets the battle time to 0, which
        // is before the skills began at 10.
        At(end is "a new clock" ? -Begin : 2.1f);
        At(end is "a new clock" ? -Begin : 2.2f);

        Assert.Equal((usual, usual), (Clock.Scale, CombatTime.scale));
        // The effect must be removed exactly once, however many ways of ending come together.
        Assert.Equal([11], removedEffects);
        if (end == "a restart") return;
        Assert.Equal((false, false, false), (picture.isDark, picture.isEnvSkill, Second.Enabled));
        Assert.Equal(SkillLayers, eye.CullingMask & SkillLayers);
    }

    [Fact]
    public void Units_above_the_darkness_are_seen_as_the_scene_behind_them()
    {
        picture.ShowSkillBlack(Dark("0,0,0,0,0.8|1,0,0,0,0"), Skill, Unit, Timeline, null);
        At(0.5f);
        (eye.FieldOfView, eye.Orthographic, eye.OrthoSize) = (30, true, 7);
        // The eye's view has changed since the darkness began, and FollowView carries the new
        // values over to the second camera.
        picture.GetURPBlack!.FollowView();
        Assert.Equal((30, true, 7), (Second.FieldOfView, Second.Orthographic, Second.OrthoSize));
    }

    [Fact]
    public void Whoever_darkens_the_scene_again_at_each_end_does_not_hold_up_the_game()
    {
        var ends = 0;
        Darken();
        // The callback darkens the scene again while it is being cleared. One end is expected, so
        // the new darkness is not cleared in the same call; the limit of 100 keeps a failure from
        // running on without end.
        picture.ClearDark(true);
        Assert.Equal(1, ends);

        void Darken() => picture.ShowSkillBlack(Dark("0,0,0,0,0|5,0,0,0,1"), Skill, Unit, Timeline, (_, _) =>
        {
            if (++ends < 100) Darken();
        });
    }

    /// <summary>A skill that has slowed the game keeps it from the hits of others until the next one does.</summary>
    [Fact]
    public void A_hit_changes_the_speed_unless_another_skill_was_the_last_to_do_so()
    {
        var time = SkillTimeAnim.Instance;
        time.Reset();
        Assert.True(MayHit(8));
        time.Show(Speeds("0,1|0.5,0.25|2,1"), 7, Unit, Timeline, false);
        time.Clear();
        // Clearing the curve does not lift the lock: skill 7 may still change the speed and skill
        // 8 may not. The next Show, with true as its last argument, lets skill 8 through again.
        Assert.Equal((true, false), (MayHit(7), MayHit(8)));
        time.Show(Speeds("0,0.5|1,1"), 7, Unit, Timeline, true);
        Assert.True(MayHit(8));

        bool MayHit(int skill) => time.CheckPlayHitEffectTimeAnim(skill);
    }

    /// <summary>The camera is back with its foes by then; a blow that comes early is not seen.</summary>
    [Theory]
    [InlineData(1, 0.5f, 0.507f)]
    [InlineData(2, 0.25f, 0.507f)]
    [InlineData(1, 1, 0.768f)]
    public void A_skill_comes_as_far_in_one_long_frame_as_in_many_short_ones(int speed, float seconds, float reached)
    {
        SkillTimeAnim.Instance.origScale = speed;
        // Each row of shares adds up to 1, so the same real time is split into one, two or fifty
        // frames.
        foreach (var frames in (float[][])[[1], [0.1f, 0.9f], [0.4f, 0.6f], [.. Enumerable.Repeat(0.02f, 50)]])
        {
            At(0);
            // Keys count in battle time. At speed 1, reaching 0.25 takes 0.0625 real seconds and
            // 0.43 another 0.18; the 0.2575 left of half a second pass at 0.3, giving 0.507. In a
            // full second 0.61 is reached after 0.8425, and the rest runs at the usual speed, not
            // at 5, as the last key ends the curve: 0.768.
            SkillTimeAnim.Instance.Show(Speeds("0,4|0.25,1|0.43,0.3|0.61,5"), Skill, Unit, Timeline, false);
            var now = 0f;
            foreach (var share in frames)
            {
                Runner.Tick(share * seconds);
                // Clock.Step is the frame's length after slowing or speeding, so the battle clock
                // is led by the result under test.
                now += Clock.Step;
                CombatTime.SetTime(Begin + now, Begin + now, Begin + now);
            }
            Assert.Equal(reached, now, 0.001f);
        }
    }

    [Fact]
    public void Surroundings_stay_behind_the_units_when_the_darkness_ends_first()
    {
        picture.ShowSkillBlack(Dark("0,0,0,0,0.8|1,0,0,0,0"), Skill, Unit, Timeline, null);
        picture.ShowSkillEvn(11, 2, 0, 9, Unit, Timeline, null);
        At(0.5f);
        At(1.5f);
        At(1.6f);
        At(1.7f);
        // The darkness ended at 1, but the surroundings still need the second camera, so it keeps
        // the skill layers through several frames after that end.
        Assert.Equal((false, true, true), (picture.isDark, picture.isEnvSkill, Second.Enabled));
        Assert.Equal((0, SkillLayers), (eye.CullingMask & SkillLayers, Second.CullingMask));
    }

    [Fact]
    public void Normal_skills_hold_their_darkness_until_the_last_one_ends()
    {
        picture.normalDark(true, 2, 1001);
        picture.normalDark(true, 2, 2002);
        picture.normalDark(false, 2, 1001);
        Runner.Ticks(30);
        Assert.True(picture.IsCameraDark);

        // The first release changed nothing, as 2002 still held the darkness. After the last one
        // it stays for 15 more frames and is gone on the 16th.
        picture.normalDark(false, 2, 2002);
        Runner.Ticks(15);
        Assert.True(picture.IsCameraDark);
        Runner.Ticks(1);
        Assert.False(picture.IsCameraDark);
    }

    /// <summary>
    /// A text is refused as a whole: a trailing bar counts as an empty key, a key needs five
    /// numbers, and NaN is not one.
    /// </summary>
    [Theory]
    [InlineData("0,0,0,0,0.5|1,0,0,0,0", true)]
    [InlineData("0,0,0,0,0.5|1,0,0,0,0|", false)]
    [InlineData("0,0,0,0.5", false)]
    [InlineData("0,0,0,0,NaN", false)]
    [InlineData("", false)]
    public void Only_complete_keys_are_read(string text, bool isRight) => Assert.Equal(isRight, new SkillBlackAnimFrames().Parse(text));

    private static SkillBlackAnimFrames Dark(string text)
    {
        var frames = new SkillBlackAnimFrames();
        Assert.True(frames.Parse(text));
        return frames;
    }

    private static SkillTimeAnimFrames Speeds(string text)
    {
        var frames = new SkillTimeAnimFrames();
        Assert.True(frames.Parse(text));
        return frames;
    }

    /// <summary>A frame at a time of the skills.</summary>
    private static void At(float seconds)
    {
        CombatTime.SetTime(Begin + seconds, Begin + seconds, Begin + seconds);
        Runner.Ticks(1);
    }
}
