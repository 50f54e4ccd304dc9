/*
 * Checks how a unit turns its states into animator parameters, and what becomes of them under
 * pauses, hiding, a change of model and broken-off moves. Put joins a new Role to a model with an
 * animator; the tests then act through the Role or its ctrl and read the animator. One test
 * replaces the transitions by a recorder to see the single writes, while others use the full graph
 * and let time pass.
 */
using Engine;
using Gallery.Roles;
using zub;
using zub.model;
using zub.skill.SkillAnimaShow;
using static zub.eRoleAnimaState;

namespace Client.Tests.roles;

[Collection("engine")]
public sealed class RoleAnimationTests : IDisposable
{
    private readonly Headless engine = new();

    public void Dispose() => engine.Dispose();

    /// <summary>
    /// Before a state begins, the animator takes the ways that lead out of the former one. What is on at that moment is told
    /// first, then what is on in the end. The graph leads nowhere, so that every parameter stays as it was written.
    /// </summary>
    [Theory]
    [InlineData("", IDLE, "stand false; stand false")]
    [InlineData("walk die", IDLE, "stand false; stand false")]
    [InlineData("stun", IDLE, "stun")]
    [InlineData("hitdown", IDLE, "hitdown")]
    [InlineData("skill", IDLE, "skill")]
    [InlineData("", HURT, "stand false; hurt, stand false, thurt")]
    [InlineData("walk02", HURT, "walk02")]
    [InlineData("getdown", HURT, "getdown")]
    [InlineData("walk walk02", WALK, "stand false; walk, stand false")]
    [InlineData("stun", STUN, "stand false; stun, stand false")]
    [InlineData("win", WIN, "win, stand false; win, stand false, win ture")]
    [InlineData("stun", DIE, "stand false; die, stand false")]
    [InlineData("dieForFly walk", DIE, "dieForFly, walk")]
    [InlineData("", HITDOWN, "stand false; hitdown, stand false")]
    [InlineData("hitdown", HITFLY, "stand false; getdown, stand false")]
    [InlineData("stun", BATTLEWALK, "stun; stun, walk02")]
    [InlineData("sanbu", SANBU, "stand false; sanbu, stand false")]
    [InlineData("", WINFALSE, "stand false; win, stand false")]
    [InlineData("hurt", LOSE, "stand false; stand false")]
    [InlineData("hurt skill", IKHurt, "skill, hurt; skill, hurt")]
    [InlineData("stun", SUPSEND, "stand false; skill, stand false, tskill")]
    [InlineData("skill", SKILL, "stand false; stand false, interrupt")]
    [InlineData("skill", SKILL, "stand false; skill, stand false, tskill", 2)]
    [InlineData("stun thurt interrupt", SKILL, "stand false, thurt, interrupt; skill, stand false, tskill", 2)]
    [InlineData("", SKILL, "stand false; skill, keep, stand false, tskill", 99)]
    public void Each_state_writes_its_parameters_in_turn_unless_another_forbids_it(string before, int state, string written, int skill = 0)
    {
        var motions = new Cast().Motions;
        // This layer's only transition leads from its state back to itself, so the state is
        // entered again whenever the animator takes its ways, and Watch notes the parameters of
        // that moment.
        var watch = new GraphLayer { States = [new GraphState { Name = "watch", Behaviours = [new Watch()] }], Transitions = [new GraphTransition { From = "watch", To = "watch" }] };
        var (unit, animator) = Put(new AnimatorGraph { Parameters = motions.Parameters, Clips = motions.Clips, Layers = [new GraphLayer { States = motions.Layers[0].States }, watch] });
        animator.ResetAll();
        foreach (var parameter in before.Split(' ', StringSplitOptions.RemoveEmptyEntries)) animator.SetInt(parameter, 1);
        // The layer enters its state during the preparation too; those notes are cleared below, so
        // that only the tested call is recorded.
        animator.Advance(0);
        var seen = animator.Behaviour<Watch>()!.Seen;
        seen.Clear();

        if (skill == 0) unit.PlayAnimation(state);
        else unit.ctrl!.ReleaseSkill(skill, 0);
        // The last part is what is on in the end. HURT from nothing gives "stand false" on the way
        // and "hurt, stand false, thurt" afterwards. A single part without a semicolon, such as
        // "stun" for IDLE, means that the state was refused and the animator took no way.
        Assert.Equal(written, string.Join("; ", [.. seen, On(animator)]));
    }

    [Fact]
    public void A_unit_strikes_walks_and_is_hit_in_a_row()
    {
        var (unit, animator) = Put(new Cast().Motions);
        Assert.True(unit.ctrl!.IsIdle());

        unit.ctrl.ReleaseSkill(1, 0);
        Shows("skill01");
        // A hit does not break off a skill, and further down it does not break off a walk either;
        // only an idle unit shows it.
        unit.PlayAnimation(HURT);
        Shows("skill01");
        unit.StopAnimation(SKILL);
        Shows("idle01");
        unit.PlayAnimation(BATTLEWALK);
        Shows("walk02");
        unit.PlayAnimation(HURT);
        Shows("walk02");
        unit.StopMove();
        Shows("idle01");
        Assert.Equal(1, animator.Speed);
        unit.PlayAnimation(HURT);
        Shows("gethit01");
        // Nobody stops the hit; it runs out by itself and leads back to idle.
        engine.Pass(1);
        Shows("idle01");

        void Shows(string state)
        {
            // A written parameter shows only after the animator has had some time.
            engine.Pass(0.1f);
            Assert.Contains(animator.Graph!.Layers[0].States, s => animator.State(0).Is(s.Name) && s.Name == state);
        }
    }

    [Fact]
    public void A_stunned_unit_that_is_moved_does_not_walk_on_at_its_goal()
    {
        var (unit, animator) = Put(new Cast().Motions);
        unit.PlayAnimation(STUN);
        unit.moveHelper.StartMove(0, 0, 1, new(1, 0, 0), false, 0);
        engine.Pass(0.5f);
        // The whole duration passes in one step, so the unit arrives here. Arriving must leave the
        // stun on and must not start the walk.
        unit.moveHelper.Update(1);
        engine.Pass(0.5f);
        Assert.Equal((true, false), (animator.Bool("stun"), animator.Bool("walk02")));
        Assert.True(animator.State(0).Is("stun"));
    }

    [Theory]
    [InlineData(DIE, "die")]
    [InlineData(STUN, "stun")]
    [InlineData(BATTLEWALK, "walk02")]
    public void A_unit_goes_on_with_what_it_did_when_it_shows_again_or_gets_another_model(int state, string shown)
    {
        var (unit, animator) = Put(new Cast().Motions);
        // Death is set through the role's state, the other two through the animation alone.
        if (state == DIE) unit.ctrl!.SetRoleState(RoleState.DIE, true, false);
        else unit.PlayAnimation(state);
        engine.Pass(2);
        unit.SkillHideRole(false);
        engine.Pass(0.2f);
        // A hit that arrives while the unit is hidden must not replace the state it returns to.
        unit.PlayAnimation(HURT);
        unit.SkillHideRole(true);
        Assert.True(animator.State(0).Is(shown));
        // Who died long ago does not fall again.
        Assert.Equal(state == DIE, animator.State(0).Time == 1);

        var other = new SceneObject("sheep");
        // The new animator starts without any parameters, so SetBody has to bring the unit's
        // present state over.
        other.Add<Animator>().Graph = animator.Graph;
        unit.SetBody(other, false);
        Assert.True(other.Get<Animator>()!.State(0).Is(shown));
    }

    [Theory]
    [InlineData(STUN, "stun")]
    [InlineData(WALK, "walk")]
    [InlineData(BATTLEWALK, "walk02")]
    public void A_state_is_over_when_scripts_write_its_parameter(int state, string parameter)
    {
        var (unit, animator) = Put(new Cast().Motions);
        unit.PlayAnimation(state);
        engine.Pass(0.2f);
        unit.SetAnimBool(parameter, false);
        engine.Pass(0.3f);
        // The hit serves as a probe: a unit that still counted as walking in battle, for example,
        // would refuse it.
        unit.PlayAnimation(HURT);
        engine.Pass(0.1f);
        Assert.True(animator.State(0).Is("gethit01"));
    }

    [Fact]
    public void A_held_unit_keeps_the_speed_it_is_given_for_later()
    {
        var (unit, animator) = Put(new Cast().Motions);
        unit.ctrl!.BuffPauseAnimation(true);
        // While the buff holds the unit, the speed is only remembered, and the animator stays at 0
        // until the release.
        unit.SetSpeed(2);
        Assert.Equal(0, animator.Speed);
        // NaN must not replace the remembered 2.
        unit.SetSpeed(float.NaN);
        unit.ctrl.BuffPauseAnimation(false);
        Assert.Equal(2, animator.Speed);
        // This float division gives infinity instead of an exception, and the animator keeps its
        // former speed.
        animator.Speed = 1f / 0;
        Assert.Equal(2, animator.Speed);
    }

    [Fact]
    public void A_paused_unit_goes_on_as_quickly_as_before()
    {
        var (unit, animator) = Put(new Cast().Motions);
        unit.SetSpeed(2);
        unit.OnPause(true);
        // A second pause finds a speed of 0 and must not remember that as the one to return to.
        unit.OnPause(true);
        unit.OnPause(false);
        Assert.Equal(2, animator.Speed);

        unit.PlayAnimation(BATTLEWALK);
        var walking = animator.Speed;
        unit.OnPause(true);
        unit.OnPause(false);
        Assert.Equal(walking, animator.Speed);
        unit.OnPause(true);
        // The walk ends during the pause, so the unit must go on at 1 and not at the walking speed
        // it had when it was paused.
        unit.StopMove();
        unit.OnPause(false);
        Assert.Equal(1, animator.Speed);
    }

    [Fact]
    public void A_leap_leaves_no_unit_in_its_pose_when_it_ends_in_a_long_frame_or_is_broken_off()
    {
        var (unit, animator) = Put(new Cast().Motions);
        // The walk begins at 0.2 and idle at 0.8. An update of 0.3 stops between them, while an
        // update of 1 passes both at once.
        var way = new SkillAnimData { opts = [new() { tm = 0.2f, status = WALK }, new() { tm = 0.8f, status = IDLE }] };
        var leap = new RoleMove();
        leap.StartAnim(1, unit, way, 0);
        leap.Update(0.3f);
        Assert.True(animator.Bool("walk"));
        leap.Stop();
        Assert.False(animator.Bool("walk"));
        leap.StartAnim(1, unit, way, 0);
        leap.Update(1);
        Assert.False(animator.Bool("walk"));
    }

    [Fact]
    public void The_light_of_a_hit_ends_after_the_last_one_even_in_a_pause()
    {
        var body = new Cast().Put(0, default, 0).Object;
        var (unit, block) = (new Role(), new PropertyBlock());
        unit.SetBody(body, false);
        var drawn = body.GetDown<SkinnedRenderer>()!;
        // A value from elsewhere in the same block; the hit light must leave it as it is, both
        // when it comes and when it goes.
        block.Set("_HitValue", 3f);
        drawn.SetBlock(block);

        unit.ctrl!.ShowHit("", default, 0);
        engine.Pass(0.15f);
        unit.ctrl.ShowHit("", default, 0);
        unit.OnPause(true);
        // By now 0.3 seconds have passed since the first hit but 0.15 since the second. The light
        // is still on here and out 0.1 later, so it lasts less than 0.25 and must have been
        // started anew by the second hit.
        engine.Pass(0.15f);
        Assert.Equal((4, 3), (Read("_RimLight"), Read("_HitValue")));
        engine.Pass(0.1f);
        Assert.Equal((0, 3), (Read("_RimLight"), Read("_HitValue")));

        float Read(string value)
        {
            drawn.GetBlock(block);
            return block.Values.TryGet(Shader.PropertyId(value), out var found) ? found.Vector.X : 0;
        }
    }

    /// <summary>
    /// The names come in the order of the graph's parameters, not in the order of writing, and the
    /// expected texts follow that.
    /// </summary>
    private static string On(Animator animator) => string.Join(", ", animator.Parameters.Select(p => p.Name).Where(animator.Bool));

    private static (Role Unit, Animator Animator) Put(AnimatorGraph graph)
    {
        var model = new SceneObject("model");
        var animator = model.Add<Animator>();
        animator.Graph = graph;
        var unit = new Role();
        unit.SetBody(model, false);
        return (unit, animator);
    }

    /// <summary>Keeps what is on whenever the animator takes a way.</summary>
    [Stored]
    private sealed class Watch : StateBehaviour
    {
        public List<string> Seen { get; } = [];

        public override void Enter(Animator a, StateInfo s, int layer) => Seen.Add(On(a));
    }
}
