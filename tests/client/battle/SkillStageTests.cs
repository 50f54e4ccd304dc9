/*
 * Drives the skill stages of a battle with three units and compares what comes of them with rows
 * written for each case. Write fills the skill tables, Play then sends one stage through the
 * scene, and Effects turns the effects made since the last mark into short texts; sounds arrive in
 * a list through the messenger. The other tests check layers, the side a caster faces, darkening
 * times and fades, partly by calling the stage handler directly. Write has to come before Play,
 * because the stage takes its look from those rows.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using zub;
using zub.battlescene;
using zub.config;
using zub.evt;
using zub.game.service.effect;
using zub.skill;
using zub.util;

namespace Client.Tests.battle;

/// <summary>What the stages of skills show, as the tables say it. The effects play on a clock that stands at 0.</summary>
[Collection("engine")]
public sealed class SkillStageTests : IDisposable
{
    private const uint Me = 257, Foe = 513, Other = 514;

    /// <summary>
    /// Times are in thousandths of a second, so a lifetime of 1000 is told as 1s. The effects share
    /// one model and differ in lifetime and bone, which is how the expected texts tell them apart;
    /// effect 3 has no bone and lands at a place or on the unit itself.
    /// </summary>
    private readonly BattleRig rig = new(
        "insert into EffectConfig(id, name, lifetime, bind) values('1', 'spark', 1000, 'XueTiao')",
        "insert into EffectConfig(id, name, lifetime, bind) values('2', 'spark', 2000, 'H_weapon01')",
        "insert into EffectConfig(id, name, lifetime) values('3', 'spark', 3000)",
        "insert into EffectConfig(id, name, lifetime, bind) values('1000', 'spark', 500, 'root')",
        "insert into BulletConfig(id, pos, fx, waittime) values(1, 1, '1', 900)",
        "insert into BulletConfig(id, pos, fx, waittime) values(2, 2, '1', 1500)",
        "update DupswitchConfig set allypauseblack=1, enemypauseblack=1");

    private readonly List<string> sounds = [];
    /// <summary>
    /// The number of the newest effect at the last mark; Effects looks only at higher ones.
    /// </summary>
    private int lastEffect;

    public SkillStageTests()
    {
        Messenger.AddListener<string, float, byte, uint>(AudioEventType.PLAY_SOUND, (name, delay, _, _) => sounds.Add(FormattableString.Invariant($"{name} +{delay}")));
        rig.Begin();
        // Positions are in thousandths: the units stand at x -1.5, 1.5 and 4.5, all at z 2. For
        // skillmid=1 with the targets 513, 514 and 9, the absent 9 counts as the origin: x is (1.5
        // + 4.5 + 0) / 3 = 2 and z is (2 + 2 + 0) / 3 = 1.33.
        rig.PutAll(BattleRig.Unit(Me, 1, -1500), BattleRig.Unit(Foe, 2, 1500), BattleRig.Unit(Other, 2, 4500));
        CombatTime.SetTime(0, 0, 0);
    }

    private SkillStageHandler Stages => (SkillStageHandler)rig.Scene.m_skillStageHandler;

    public void Dispose() => rig.Dispose();

    /// <summary>An effect is told as: row, bone or place, delay, time to live, layer.</summary>
    [Theory]
    [InlineData(0, "", "effect='1|7|3', effectDelay='100|200|300'", "", "1 (1.5, 0, 2) +0.1 1s L13, 3 (1.5, 0, 2) +0.3 3s L13")]
    [InlineData(0, "range2='1'", "effect='1|3'", "", "1 XueTiao +0 1s L13, 3 (1.5, 0, 2) +0 3s L13")]
    [InlineData(0, "skillmid=1", "effect='3'", "realTargets={513, 514, 9}", "3 (2, 0, 1.33) +0 3s L13")]
    [InlineData(0, "skillmid=2", "effect='3'", "effectPos={1500, 500}", "3 (1.5, 0.5, 0) +0 3s L13")]
    [InlineData(0, "casttype='9'", "effect='3'", "", "")]
    [InlineData(0, "", "effect='1|3', effectclassify=4", "", "3 (1.5, 0, 2) +0 3s L13")]
    [InlineData(0, "", "enveffect='3', enveffectDelay='500'", "mapCenter={1000, 2000}", "3 (1, 0, 2) +0.5 3s L8")]
    [InlineData(0, "", "enveffect='3', envType=1", "mapCenter={1000}, skilltype=5", "1000 role_257 +0 0.5s L10, 3 (1, 0, 0) +0 3s L10")]
    [InlineData(0, "", "effect='3'", "noShowEffect=1", "")]
    [InlineData(0, "", "effect='3'", "target=9", "")]
    [InlineData(1, "", "sing='2'", "", "2 H_weapon01 +0 2s L13")]
    [InlineData(2, "", "start='1|2|3', startDelay='500'", "stage=2", "1 XueTiao +0.5 1s L13, 2 H_weapon01 +0 2s L13, 3 role_257 +0 3s L13")]
    [InlineData(2, "", "start='1|2|3'", "stage=3", "")]
    [InlineData(2, "", "start='1', startDelay='500', actidx=1", "animatorSpeed=2", "1 XueTiao +0.25 0.25s L13")]
    [InlineData(2, "", "start='1', startDelay='500', actidx=1", "animatorSpeed=0", "1 XueTiao +0.5 1s L13")]
    [InlineData(2, "", "start='1', startSound='a'", "noShowEffect=1", "")]
    [InlineData(2, "", "startSound='a|b|c', soundDelay1='100|200'", "", "", "a +0.1, b +0.2, c +0")]
    [InlineData(2, "", "startSound='a'", "showtimeline=1", "", "a +0.001")]
    [InlineData(2, "", "startSound='a'", "skilltype=14", "", "a +3")]
    [InlineData(15, "", "specialhit=2", "realTargets={513, 514}", "2 H_weapon01 +0 2s L13, 2 H_weapon01 +0 2s L13")]
    public void A_stage_shows_what_the_tables_say(int action, string skill, string look, string stage, string effects, string heard = "")
    {
        // With animatorSpeed=2 the delay of 0.5 s is halved to 0.25 s while the life of 1 s falls
        // to a quarter; a speed of 0 leaves both as the tables have them.
        Write(skill, look);
        Play(action, stage);
        Assert.Equal((effects, heard), (string.Join(", ", Effects()), string.Join(", ", sounds)));
        // Time moves on only after the comparison, so that complaints which come up while the
        // effects play are caught too.
        rig.Pass(0.1f);
        Assert.True(rig.Complaints.Count == 0, string.Join('\n', rig.Complaints));
    }

    [Fact]
    public void A_skill_without_rows_is_named_in_the_log()
    {
        List<string> warnings = [];
        void Note(string text, string stack, LogKind kind) => warnings.Add(text);
        // Write makes only row 1 of SkillShowConfig, so 4711 leads nowhere.
        Write("skillshowid=4711", "");
        Mistakes.Forget();
        Log.OnMain += Note;
        Play(0, "");
        // Note is taken off before the assertion, so a failed assertion does not leave it
        // listening in later tests.
        Log.OnMain -= Note;
        Assert.Contains("row 4711 of SkillShowConfig", Assert.Single(warnings));
    }

    /// <summary>The player sees the hero of that scene, not the unit for which he stands.</summary>
    [Fact]
    public void Links_begin_at_the_hero_of_a_scene_that_covers_the_battle_until_it_ends()
    {
        rig.Write("insert into EffectConfig(id, name, lifetime) values('4', 'line', 0)");
        Write("", "link='4'");
        using var info = new SkillActionData();
        // The table is needed only while Reset reads it; info goes on without it.
        using (var stage = rig.Table("{unitid=257}")) info.Reset(stage);
        var cover = new Cover(0.2f);
        Stages.SkillAnima = cover;
        cover.Begin(info);
        Play(3, "");
        // The height of 7 belongs to the cover's MainHero alone, so it shows that the link did not
        // begin at unit 257.
        Assert.StartsWith("4 (0, 7, 0)", Assert.Single(Effects()));

        // 0.3 s is past the cover's 0.2 s, so the handler has let go of it and the link begins at
        // the unit again, at x -1.5 and z 2.
        rig.Pass(0.3f);
        Assert.Null(Stages.SkillAnima);
        Play(3, "");
        Assert.StartsWith("4 (-1.5, 0, 2)", Assert.Single(Effects()));
    }

    /// <summary>Authors leave delays out or leave some over.</summary>
    [Fact]
    public void Lists_of_any_length_fit_together()
    {
        // The ids run downwards, so a result sorted by id would not pass for one in the order of
        // the list.
        string[] ids = ["3", "2", "1"], delays = ["100", "200", "300"];
        for (var count = 0; count <= 3; count++)
        {
            for (var delayed = 0; delayed <= 3; delayed++)
            {
                var (list, waits) = (string.Join('|', ids[..count]), string.Join('|', delays[..delayed]));
                Write("", $"effect='{list}', effectDelay='{waits}', start='{list}', startDelay='{waits}'");
                // An effect without a delay of its own starts at once, and delays left over are
                // ignored. Three ids with one delay give "3 +0.1", "2 +0", "1 +0".
                var expected = Enumerable.Range(0, count).Select(i => FormattableString.Invariant($"{ids[i]} +{(i < delayed ? (i + 1) / 10f : 0)}"));
                // Action 0 reads the effect columns and action 2 the start columns, which hold the
                // same lists here.
                foreach (var action in (int[])[0, 2])
                {
                    Play(action, "");
                    // Only the id and the delay are kept, because the two actions put the same
                    // effect in different places.
                    Assert.Equal(expected, Effects().Select(static effect => effect.Split(' ')[0] + " " + effect[effect.IndexOf('+')..].Split(' ')[0]));
                }
            }
        }
    }

    [Theory]
    [InlineData(1, "XueTiao +0 1s")]
    [InlineData(2, "XueTiao +1 1s")]
    public void A_bullet_that_stands_waits_whole_seconds(int bullet, string effect)
    {
        // This test bypasses Play, which would have set the mark.
        MarkEffects();
        // The fraction of a second is dropped, not rounded: 900 waits 0 s and 1500 waits 1 s.
        Stages.SkillStageBulletBegin(0, Me, Me, Foe, 0, bullet, 0, 1, default, 0);
        Assert.Equal(["1 " + effect + " L13"], Effects());
    }

    [Fact]
    public void Who_takes_part_in_a_main_skill_stands_out_until_the_last_one_ends()
    {
        Write("shadetime=2000", "");
        // Layer 19 is not the one on which units usually stand, which is 13. A unit found there is
        // not lifted to 10, though it is among the targets.
        rig.Scene.GetRoleById(Other)!.SetLayer(19);
        Play(0, "skilltype=5, realTargets={513, 514}");
        // Another stage comes before the units are lifted.
        Play(4, "unitid=514, target=514");
        // Lifting waits for this tick of the timers; until then the layers are unchanged.
        TimerManager2.Tick();
        Assert.Equal("10 10 19", Layers());

        var me = rig.Scene.GetRoleById(Me)!;
        // The caster now also belongs to skill 7, so the end of 101 brings back the others but
        // leaves him on 10 until 7 ends as well.
        Stages.AddSkillCamObj(me, 7);
        Stages.onBlackEnd(101, false);
        Assert.Equal("10 13 13", Layers());
        Stages.onBlackEnd(7, false);
        Assert.Equal("13 13 13", Layers());

        Play(0, "skilltype=5");
        TimerManager2.Tick();
        // The list realTargets is empty this time, so only the caster is lifted; being the target
        // is not enough for 513.
        Assert.Equal("10 13 13", Layers());
        Play(0, "skilltype=5, unitid=514, target=514");
        // The battle ends before the next units are lifted.
        rig.Scene.Field.End();
        // Ending the battle brings the caster down and must also cancel the lift of 514, which
        // still waits for a tick.
        Stages.EndBattle();
        TimerManager2.Tick();
        Assert.Equal("13 13 13", Layers());
    }

    /// <summary>
    /// The four times are the start, the moment it is fully dark, the start of brightening and the
    /// end. In 3 s, kind 1 takes 0.4 s to darken and 0.7 s to brighten, kind 0 takes 0.2 s and 0.4
    /// s.
    /// </summary>
    [Theory]
    [InlineData(3000, 1, "0 0.4 2.3 3")]
    [InlineData(3000, 0, "0 0.2 2.6 3")]
    public void The_scene_darkens_and_brightens_in_time(int milliseconds, int kind, string times) =>
        Assert.Equal(times, string.Join(' ', SkillStageHandler.createFrame(milliseconds, kind).keyFrames.Select(static key => key.tm.ToString("0.###", CultureInfo.InvariantCulture))));

    /// <summary>A caster is told as: side of the world to which it looks.</summary>
    [Theory]
    [InlineData("skilldir=0", "", 1)]
    [InlineData("skilldir=0", "target=257", -1)]
    [InlineData("skilldir=0", "normalSkillTargetID=514", -1)]
    [InlineData("skilldir=1", "", -1)]
    [InlineData("skilldir=1", "keepDir=1", 1)]
    [InlineData("skilldir=2", "realTargets={513}", 1)]
    [InlineData("skilldir=3", "normalSkillTargetID=513", 1)]
    public void A_caster_looks_where_the_skill_asks_for(string skill, string stage, int side)
    {
        Write(skill, "");
        var me = rig.Scene.GetRoleById(Me)!;
        // The caster starts out facing -X, so a result of 1 proves that he was turned. Unit 514
        // moves behind him to x -4.5 while 513 stays in front at 1.5, which gives each target a
        // side of its own.
        me.LookAt(-Vector3.UnitX);
        rig.Scene.GetRoleById(Other)!.SetRolePos(-4.5f, 2);
        Play(0, stage);
        // Rounding takes away the small error that a rotation leaves in the direction.
        Assert.Equal(side, MathF.Round(me.body!.Forward.X));
    }

    [Fact]
    public void Units_make_room_for_a_skill_and_come_back()
    {
        var fades = new Fades();
        using var info = new SkillActionData();
        using var table = rig.Table("{unitid=257, target=513, realTargets={513}, timelineId=0}");
        info.Reset(table);
        fades.Begin([0, 1500], [8, 0], info, rig.Scene);
        fades.Update();
        // At time 0 the first entry is due: the bystander 514 vanishes, while caster and target
        // are shown.
        Assert.Equal(["-514", "+513", "+257"], fades.Heard);

        fades.OnEnd();
        Assert.Equal("+514", fades.Heard[^1]);
        fades.Heard.Clear();
        // The entry of 1500 outlives OnEnd. It is not due at 1.4 s and comes at 1.5 s, once for
        // each of the three units.
        CombatTime.SetTime(1.4f, 0, 0);
        fades.Update();
        Assert.Empty(fades.Heard);
        CombatTime.SetTime(1.5f, 0, 0);
        fades.Update();
        Assert.Equal(3, fades.Heard.Count);

        // The next battle's clock begins anew; what was planned for this one must not come then.
        fades.Begin([1000, 1500], [8, 0], info, rig.Scene);
        fades.Heard.Clear();
        rig.Begin();
        // 9 s is later than both planned times, so anything left of the old plan would be heard
        // here.
        CombatTime.SetTime(9, 0, 0);
        fades.Update();
        Assert.Empty(fades.Heard);
    }

    private string Layers() => string.Join(' ', new[] { Me, Foe, Other }.Select(id => rig.Scene.GetRoleById(id)!.body!.Object.Layer));

    /// <summary>
    /// Both tables are emptied first, so nothing stays from an earlier call and the updates need no
    /// condition to hit the one row. An empty argument adds no update, since a "set" with nothing
    /// after it is not valid SQL.
    /// </summary>
    private void Write(string skill, string look) => rig.Write([
        "delete from SkillConfig",
        "delete from SkillShowConfig",
        "insert into SkillConfig(id, skillid, skillshowid, tp, casttype, range2) values(101, 1, 1, 1, '1', '0')",
        "insert into SkillShowConfig(id) values(1)",
        .. skill == "" ? [] : (string[])["update SkillConfig set " + skill],
        .. look == "" ? [] : (string[])["update SkillShowConfig set " + look],
    ]);

    private void Play(int action, string more)
    {
        MarkEffects();
        // The extra fields come last so that they replace the defaults, as unitid=514 does. If
        // there are none, the table ends in a comma, which its syntax allows.
        using var stage = rig.Table($"{{unitid=257, target=513, flyid=257, skillid=1, level=1, skilltype=1, animatorSpeed=1, realTargets={{}}, action={action}, {more}}}");
        rig.Scene.OnSkillAction(stage);
    }

    /// <summary>Effects are told from here on.</summary>
    private void MarkEffects()
    {
        // Effects are numbered upwards, so one made and removed at once yields the number after
        // which the next ones follow.
        lastEffect = EffectManager.GetInst().CreateEffect("1", null, default, default, 1, 0, 0, 0, 0, null, 0, true, null, eEffectRenderLayer.Skill);
        EffectManager.GetInst().RemoveEffect(lastEffect);
    }

    private string[] Effects()
    {
        EffectManager.GetInst().Update();
        // Looks through the 20 numbers after the mark; those with no effect give null, which
        // OfType drops.
        return [.. Enumerable.Range(lastEffect + 1, 20).Select(EffectManager.GetInst().GetEffectItem).OfType<EffectItem>().Select(Tell)];
    }

    private static string Tell(EffectItem effect)
    {
        var (at, parent) = (effect.m_obj!.Transform.Position, effect.m_obj.Transform.Parent!.Name);
        // An effect directly under the scene root is told by its coordinates, any other by the
        // name of the bone or unit that carries it.
        var place = parent != "sceneRoot" ? parent : string.Create(CultureInfo.InvariantCulture, $"({at.X:0.##}, {at.Y:0.##}, {at.Z:0.##})");
        return string.Create(CultureInfo.InvariantCulture, $"{effect.m_effectCfg!.id} {place} +{effect.m_fDelayTime} {effect.m_fFinishTm}s L{effect.m_obj.Layer}");
    }

    private sealed class Cover : SkillAnimaBase
    {
        public Cover(float seconds)
        {
            animaObj = new SceneObject("cover");
            new SceneObject("MainHero", animaObj.Transform).Transform.LocalPosition = new Vector3(0, 7, 0);
            m_fExitTime = Clock.Now + seconds;
        }
    }

    /// <summary>Tells who vanishes and who comes back.</summary>
    private sealed class Fades : IRoleEffect
    {
        public List<string> Heard { get; } = [];

        /// <summary>
        /// With no time for fading, each change is heard in the very update in which it is due.
        /// </summary>
        public override float InTime => 0;

        public override float OutTime => 0;

        /// <summary>
        /// Feeds the times and targets in directly, so Reset, which would take them from a row, has
        /// nothing to do.
        /// </summary>
        public void Begin(int[] times, int[] targets, SkillActionData info, IBattleScene scene) => Play(GetData(times, targets, null, null, info, scene), scene, 0);

        public override void Reset(SkillShowConfig config, SkillActionData info, IBattleScene scene, int timelineId)
        {
        }

        /// <summary>
        /// Fading in means that the unit vanishes, hence the minus; OnFadeOut brings it back.
        /// </summary>
        public override void OnFadeIn(int roleId, int fadeType) => Heard.Add("-" + roleId);

        public override void OnFadeOut(int roleId, int fadeType) => Heard.Add("+" + roleId);
    }
}
