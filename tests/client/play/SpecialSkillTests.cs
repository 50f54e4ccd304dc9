/*
 * Checks special skills in two ways. The constructor brings the game to a running battle of one
 * caster and one foe and empties the fight's plan; tests of the picture then drive this battle
 * through Cast, Until and AtRest, and compare pictures, positions and frame numbers. Tests of
 * timing leave that battle alone and build a Fight of their own in Lua, whose listener notes what
 * happens while the script steps the fight by 1/30 second. Both kinds share the Lua state in
 * scripts, where the constructor leaves the battle as the global show.
 */
using System.Numerics;
using Engine;
using Qelix;
using zub;
using zub.BattleScene;
using zub.evt;
using zub.game.service.effect;
using zub.skill;

namespace Client.Tests.play;

/// <summary>A special skill of the sample game in its window, from the scripts that cast it to the pixels. Nobody else acts.</summary>
[Collection("engine")]
public sealed class SpecialSkillTests : IDisposable
{
    /// <summary>
    /// Side 1 counts its units from 257 and side 2 from 513, so id / 256 gives the side and id %
    /// 256 the number within it: 258 is the second unit of side 1. The ids are pasted into the Lua
    /// scripts as they are.
    /// </summary>
    private const uint Caster = 257, Comrade = 258, Target = 513;

    /// <summary>Frames of the whole skill with what lingers after it, and of the moment after the blow at which numbers, lights and camera are on their way.</summary>
    private const int Whole = 330, Middle = 84;

    private readonly Game game = new(375, 667);
    private readonly LuaState scripts;
    private readonly Camera eye;

    public SpecialSkillTests()
    {
        // The Lua state is fetched only once the login screen shows, as the next line takes for
        // granted that the manager and its state exist.
        game.Until("login", () => game.Shows("AccountWindow"));
        scripts = LuaManager.Instance!.luaState!;
        // show has no local before it and so becomes a global: later scripts of the tests reach
        // the battle through it, while Fighter and unit are gone with this chunk.
        scripts.DoString(
            $$"""
            local Fighter, Show = require 'fight/sim/Fighter', require 'fight/show/Show'
            local function unit(id, side, hero, strength) return Fighter.New(id, side, ConfigAsset.GetById('HeroConfig', hero), 1, strength, 1) end
            show = Show.New(7, { unit({{Caster}}, 1, 4, 1) }, { { unit({{Target}}, 2, 101, 1000) } }, {})
            show:Begin(function() end)
            """);
        // Begin only sets the battle going. A nil or false from the script keeps the wait running,
        // and the camera and units are used only after it.
        game.Until("units", () => scripts.DoString("return show.isRunning")[0] is true);
        // With an empty plan nobody takes a turn unasked, and a dice that throws 0.5 every time
        // makes one cast run like the next, which the comparisons of pictures and frames rely on.
        scripts.DoString("show.fight.plan, show.fight.isBetweenWaves = {}, false show.fight.dice.Throw = function() return 0.5 end");
        eye = CameraManager.FightCamera!;
        // Dialogs, and what moves by itself: waves, lights and the lanterns on their way.
        foreach (var part in (string[])["/Root/UIRoot/commonRoot", "Scene Prefab/Sea", "Scene Prefab/Spots", "Scene Prefab/Floats", "Scene Prefab/Flyers"])
        {
            // Whatever moves without the skill would count as a difference between two pictures of
            // the same battle.
            SceneObject.Find(part)!.SetActive(false);
        }
        Runner.Ticks(120, 1 / 60f);
    }

    /// <summary>
    /// Looks both roles up anew at each use, the caster at 0 and the target at 1. It needs a
    /// current scene; the comrade is not in this battle.
    /// </summary>
    private static Role[] Units => [FightUtil.curScene!.GetRoleById(Caster)!, FightUtil.curScene.GetRoleById(Target)!];

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_scene_after_a_special_skill_is_the_one_before_it()
    {
        // The tuple is filled from left to right, so the camera's place is read before AtRest lets
        // a second pass.
        var (home, before, removed) = (eye.Transform.Position, AtRest(), new List<int>());
        Messenger.AddListener<int>(BattleEventType.BATTLE_EFFECT_REMOVE, removed.Add);
        Cast();
        Until(Middle);
        // Proves that the skill was really on the screen: without a moved camera and a picture
        // changed by more than half, the comparisons at the end would also pass if nothing had
        // been cast.
        Assert.True(Vector3.Distance(home, eye.Transform.Position) > 2);
        Assert.True(Differences(before, Runner.Picture()).Count() > before.Width * before.Height / 2);
        // Counts from 0 again, so 330 more frames follow the 84 before, 414 since the cast.
        Until(Whole);
        Assert.InRange(Vector3.Distance(home, eye.Transform.Position), 0, 0.001f);
        Assert.Equal((1, 1, 0), (Clock.Scale, CombatTime.scale, EffectManager.GetInst().Count));
        Assert.NotEmpty(removed);
        // An id that turns up twice would mean that one effect was reported as removed two times.
        Assert.Distinct(removed);
        // The camera is back by a hair's breadth, and some edges fall on the next pixel.
        Assert.InRange(Differences(before, AtRest()).Count(), 0, 20);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void No_bar_or_shield_lies_over_the_close_up_and_all_are_there_after_it()
    {
        // Half health and a shield give both units something to show above and around them;
        // Changes passes the new values on to the display.
        scripts.DoString("for _, units in ipairs { show.fight.own, show.fight.enemies } do units[1].hp = units[1].hpMax / 2 units[1].shield = 9999 show:Changes(units[1]) end");
        game.Until("shields", () => Domes() == 2);
        Assert.Equal([true, true], Bars());
        Cast();
        // Looks at each of the first 42 frames, since a bar or dome that flashes up for a single
        // frame would be missed by a look at the end.
        for (var frame = 0; frame < Middle / 2; frame++)
        {
            Game.Frame();
            Assert.Equal([false, false], Bars());
            Assert.Equal(0, Domes());
        }
        // Goes on from frame 42, so the skill gets 330 frames in all, not 330 on top.
        Until(Whole, Middle / 2);
        Assert.Equal([true, true], Bars());
        game.Until("shields", () => Domes() == 2);

        // Counts units and not domes: two domes on one unit still give 1, so 2 means that both
        // units have theirs.
        static int Domes() => Units.Count(static unit => unit.body!.Object.GetAllDown<MeshRenderer>().Any(static part => part.Object.Name == "dome"));
        // Asks for the whole tree, so a bar under a hidden parent counts as hidden too.
        static IEnumerable<bool> Bars() => Units.Select(static unit => unit.ctrl!.onlyBloodTrans!.Object.ActiveInTree);
    }

    /// <summary>
    /// Casts three times: once to warm up, once undisturbed to learn the last frames of camera,
    /// darkness, effects and numbers, and once with a pause at frame 84. The third must give the
    /// same last frames as the second.
    /// </summary>
    [Fact]
    public void A_pause_freezes_a_skill_and_does_nothing_but_delay_its_end()
    {
        // The first number of a game comes when its package is open.
        Cast();
        Until(Whole);
        Cast();
        var ends = Until(Whole);
        Cast();
        Until(Middle);
        scripts.DoString("show:Pause(true)");
        // One frame passes between the pause and the first picture, so that both pictures are
        // drawn in the paused state.
        Game.Frame();
        var first = Runner.Picture();
        Runner.Ticks(60, 1 / 60f);
        var last = Runner.Picture();
        Assert.Empty(Differences(first, last));

        // The number lies on the one who was hit, and nothing floats elsewhere.
        SceneObject.Find("poptexroot")!.SetActive(false);
        // The battle still stands, so hiding the root of the numbers changes only the pixels they
        // covered, and the differences to the last picture show where they were.
        Game.Frame();
        var head = eye.WorldToScreen(Units[1].ctrl!.headTransform!.Position);
        var painted = Differences(last, Runner.Picture()).ToArray();
        Assert.NotEmpty(painted);
        Assert.All(painted, point => Assert.True(MathF.Abs(point.X - head.X) < 70 && point.Y - head.Y is > -70 and < 20, $"{point} is not below {head}"));
        SceneObject.Find("poptexroot")!.SetActive(true);

        scripts.DoString("show:Pause(false)");
        // Counting resumes at 84 and leaves out the paused frames, so the numbers compare directly
        // with the undisturbed cast, give or take one frame. Something last seen before frame 84
        // would come back as 0 here.
        Assert.All(ends.Zip(Until(Whole, Middle)), static pair => Assert.InRange(pair.Second, pair.First - 1, pair.First + 1));
    }

    /// <summary>
    /// Sends the caster walking, opens the question after half a second, and expects place and
    /// combat time to stand still for a second. Once the question is destroyed, the same walk must
    /// end exactly at its goal.
    /// </summary>
    [Fact]
    public void Everybody_rests_while_the_player_is_asked_whether_to_leave_the_game()
    {
        scripts.DoString($"zub.BattleScene.FightUtil.WalkRoleToPos({Caster}, 1, 1, 1)");
        Runner.Ticks(30, 1 / 60f);
        var question = MessageBox.ShowOKCancel("", null);
        // The question gets one frame to take hold before place and time are noted; otherwise the
        // last step of the walk could fall between the two readings.
        Game.Frame();
        var (place, time) = (Units[0].Position, CombatTime.selfTime);
        Runner.Ticks(60, 1 / 60f);
        Assert.Equal((place, time), (Units[0].Position, CombatTime.selfTime));
        Life.Destroy(question);
        Runner.Ticks(60, 1 / 60f);
        Assert.Equal(new Vector3(1, 0, 1), Units[0].Position);
    }

    [Fact]
    public void A_battle_begins_although_the_table_lacks_a_special_skill()
    {
        // Wraps GetById so that SkillConfig yields nil while other tables, such as HeroConfig, are
        // still read through the old function kept in get. The running show is then handed to the
        // battle's model, and the dialog is opened on it.
        scripts.DoString(
            """
            local get = ConfigAsset.GetById
            function ConfigAsset.GetById(name, id) return name ~= 'SkillConfig' and get(name, id) or nil end
            require('Jaxo/model/Battle').show = show
            UIController.Open('battle/Battle')
            """);
        // One entry, because the show has a single unit on the player's side.
        Assert.Equal(1, game.Count("battle", "Heroes"));
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// The player taps three heroes at once: the second is frozen, the third has to wait for the first, until one has read its
    /// numbers in the light.
    /// </summary>
    [Fact]
    public void Special_skills_that_are_called_too_early_follow_as_soon_as_they_can()
    {
        // Each hero is called twice, and both calls must be accepted. Callbacks the listener lacks
        // fall back to an empty function through __index. Its asserts demand that no special comes
        // in the first 45 steps (1.5 seconds), and more than 0.45 seconds between the end of one
        // and the next. With fewer than three casts after 600 steps, concat meets a nil and the
        // script fails.
        var casts = scripts.DoString(
            """
            local Fight, Fighter = require 'fight/sim/Fight', require 'fight/sim/Fighter'
            local function unit(id, side) return Fighter.New(id, side, ConfigAsset.GetById('HeroConfig', id % 256), 1, side == 1 and 1 or 1000, id % 256) end
            local casts, silence, fight, ended = {}, function() end
            local listener = setmetatable({}, { __index = function() return silence end })
            function listener:Casts(unit, skill)
              if not skill.isSpecial or unit.side ~= 1 then return end
              assert(not ended or fight.time - ended > 0.45, 'the stage flashes')
              table.insert(casts, unit.id)
            end
            function listener:SpecialEnds() ended = fight.time end
            local own = { unit(257, 1), unit(258, 1), unit(259, 1) }
            fight = Fight.New(7, own, { { Fighter.New(513, 2, ConfigAsset.GetById('HeroConfig', 101), 1, 1000, 1) } }, listener)
            fight:Begin()
            for _, unit in ipairs(own) do unit.anger = 1000 end
            own[2].buffs.frozen = { name = 'frozen', holds = true }
            for _, unit in ipairs(own) do assert(fight:CastSpecial(unit) and fight:CastSpecial(unit)) end
            for i = 1, 600 do
              fight:Step(1 / 30)
              assert(i > 45 or #casts == 0, 'the wave had not come yet')
            end
            return table.concat(casts, ' ', 1, 3)
            """)[0];
        // 257 goes first, 259 overtakes the frozen 258, and 258 follows once it is able to.
        Assert.Equal("257 259 258", casts);
    }

    /// <summary>A foe beside the caster would cover them in the close-up, and a comrade would stand among those who are hit.</summary>
    [Theory]
    [InlineData(Caster)]
    [InlineData(Comrade)]
    [InlineData(Target)]
    public void A_special_skill_that_is_called_during_a_strike_waits_until_whoever_struck_is_home(uint striker)
    {
        // The special is called from inside Casts, at the very start of the close strike. struck
        // is noted when that strike ends and cast when the special begins; if either is missing
        // after 600 steps, the subtraction of nil fails the test.
        var secondsAfterStrike = scripts.DoString(
            $$"""
            local Fight, Fighter = require 'fight/sim/Fight', require 'fight/sim/Fighter'
            local function unit(id, side, hero) return Fighter.New(id, side, ConfigAsset.GetById('HeroConfig', hero), 1, 1000, 1) end
            local smith, silence, fight, struck, cast = unit({{Caster}}, 1, 4), function() end
            local listener = setmetatable({}, { __index = function() return silence end })
            function listener:Casts(unit, skill)
              if unit == smith and skill.isSpecial then cast = fight.time end
              if unit.id ~= {{striker}} or not skill.isClose then return end
              smith.anger = 1000
              assert(fight:CastSpecial(smith))
            end
            function listener:Ends(unit, skill) if unit.id == {{striker}} and skill.isClose then struck = fight.time end end
            fight = Fight.New(7, { smith, unit({{Comrade}}, 1, 4) }, { { unit({{Target}}, 2, 101) } }, listener)
            fight:Begin()
            for i = 1, 600 do if not cast then fight:Step(1 / 30) end end
            return cast - struck
            """)[0];
        // A special that cut into the strike would lie below the lower bound or leave struck
        // empty; the upper bound keeps the wait from growing unnoticed.
        Assert.InRange((double)secondsAfterStrike!, 0.24, 0.5);
    }

    /// <summary>The close-up wipes all numbers away, and whoever falls.</summary>
    [Theory]
    [InlineData("1000", 0.45, 0.6)]
    [InlineData("0.01", 0.95, 1.1)]
    public void A_special_skill_that_is_called_at_a_blow_waits_until_one_has_seen_what_it_does(string health, double least, double most)
    {
        // health is text because it is pasted into the script as the foes' value. With 1000 the
        // one who is hit stays up and half a second is enough; with 0.01 they fall, and the wait
        // is about twice as long. Only the first blow and the first special count, as hit and cast
        // keep their first value.
        var secondsAfterBlow = scripts.DoString(
            $$"""
            local Fight, Fighter = require 'fight/sim/Fight', require 'fight/sim/Fighter'
            local function unit(id, side, hero) return Fighter.New(id, side, ConfigAsset.GetById('HeroConfig', hero), 1, 1000, 1) end
            local function foe(id) return Fighter.New(id, 2, ConfigAsset.GetById('HeroConfig', 103), 1, {{health}}, 1) end
            local child, silence, fight, hit, cast = unit({{Caster}}, 1, 5), function() end
            local listener = setmetatable({}, { __index = function() return silence end })
            function listener:Casts(_, skill) if skill.isSpecial then cast = cast or fight.time end end
            function listener:Hits()
              if hit then return end
              hit, child.anger = fight.time, 1000
              assert(fight:CastSpecial(child))
            end
            fight = Fight.New(7, { child }, { { foe({{Target}}), foe({{Target}} + 1) } }, listener)
            fight:Begin()
            for i = 1, 600 do if not cast then fight:Step(1 / 30) end end
            return cast - hit
            """)[0];
        Assert.InRange((double)secondsAfterBlow!, least, most);
    }

    /// <summary>Nobody stands in the light of a turn in which nothing is left to do.</summary>
    [Fact]
    public void A_turn_ends_with_the_special_skill_that_strikes_down_whom_it_was_for()
    {
        // When the first hero casts, their target is left with 1 health and the second hero's
        // special is called, which strikes that target down first. Aims is heeded only once a
        // special has ended, so next is the time of the first aim after it.
        var secondsUntilNextTurn = scripts.DoString(
            """
            local Fight, Fighter = require 'fight/sim/Fight', require 'fight/sim/Fighter'
            local function unit(id, side, hero) return Fighter.New(id, side, ConfigAsset.GetById('HeroConfig', hero), 1, 1000, 1) end
            local own, silence, fight, ended, next = { unit(257, 1, 5), unit(258, 1, 4) }, function() end
            local listener = setmetatable({}, { __index = function() return silence end })
            function listener:Casts(unit, skill, targets)
              if unit ~= own[1] then return end
              targets[1].hp, own[2].anger = 1, 1000
              assert(fight:CastSpecial(own[2]))
            end
            function listener:SpecialEnds() ended = fight.time end
            function listener:Aims() if ended then next = next or fight.time end end
            fight = Fight.New(7, own, { { unit(513, 2, 101), unit(514, 2, 101) } }, listener)
            fight:Begin()
            for i = 1, 600 do if not next then fight:Step(1 / 30) end end
            return next - ended
            """)[0];
        // At 1/30 second a step, the next aim has to follow within about three steps.
        Assert.InRange((double)secondsUntilNextTurn!, 0, 0.1);
    }

    [Fact]
    public void Whoever_aims_at_somebody_who_falls_turns_back_to_the_player()
    {
        var before = Units[0].body!.Forward;
        // Starts a new turn in which the caster aims at the foe, then lets that foe die at once.
        // The added wave leaves the fight something after this one.
        scripts.DoString("local fight, foe = show.fight, show.fight.enemies[1] fight.waves[2] = {} fight.side, fight.order = 2, {} fight:NextTurn() foe.hp = 0 fight:Die(foe)");
        Runner.Ticks(15, 1 / 60f);
        // A dot product below 0.9 means a turn of more than about 26 degrees; the check after half
        // a second more, at 0.999, allows less than 3 degrees from the first direction.
        Assert.InRange(Vector3.Dot(before, Units[0].body!.Forward), -1, 0.9f);
        Runner.Ticks(30, 1 / 60f);
        Assert.InRange(Vector3.Dot(before, Units[0].body!.Forward), 0.999f, 1.001f);
    }

    [Fact]
    public void Whoever_falls_to_a_special_skill_in_the_middle_of_a_turn_does_not_lie_there_until_it_ends()
    {
        // Puts the foe into the middle of an action of its own, with 1 health left so that the
        // special is sure to be its end.
        scripts.DoString(
            """
            local fight, foe = show.fight, show.fight.enemies[1]
            fight:Act(foe, require('fight/sim/Skills').UsualOf { about = { profession = 12 } }, { fight.own[1] })
            foe.hp = 1
            """);
        // Lets the foe's action get under way, so that the cast breaks into a running turn.
        Runner.Ticks(10, 1 / 60f);
        Cast();
        game.Until("fall", static () => Units[1].isDead);
        var fallen = Clock.Now;
        // A role without ctrl and one whose object is hidden both count as gone.
        game.Until("end", static () => Units[1].ctrl is not { Object.ActiveInTree: true });
        Assert.InRange(Clock.Now - fallen, 1.3f, 1.7f);
    }

    /// <summary>
    /// Runs anew whenever it is enumerated, so a result that is used twice should be put into an
    /// array first. The size of the first picture rules, and the other must not be smaller.
    /// </summary>
    private static IEnumerable<Vector2> Differences(Texture one, Texture other) =>
        from y in Enumerable.Range(0, one.Height)
        from x in Enumerable.Range(0, one.Width)
        where !Gallery.PicturePoints.IsNear(one.Pixel(x, y), other.Pixel(x, y))
        select new Vector2(x, y);

    /// <summary>As if for the first time in this battle: later ones are quicker.</summary>
    private void Cast() => scripts.DoString("show.known = {} show.fight.own[1].anger = 1000 assert(show.fight:CastSpecial(show.fight.own[1]))");

    /// <summary>Gives the last frames in which the camera moved, it was dark, an effect was shown and a number floated.</summary>
    private int[] Until(int end, int from = 0)
    {
        // The places stand for camera, darkness, effects and numbers, in this order; 0 also stands
        // for what was not seen at all.
        var last = new int[4];
        var texts = new List<TAGroup>();
        for (var frame = from; frame < end; frame++)
        {
            // Read before the frame, so that the camera is measured against its own last place and
            // not against where it started.
            var place = eye.Transform.Position;
            Game.Frame();
            // One list serves all frames and is emptied at the end of each, so numbers that are
            // gone do not count again.
            SceneObject.Find("poptexroot")!.GetAllDown(texts);
            if (Vector3.Distance(place, eye.Transform.Position) > 0.01f) last[0] = frame;
            if (eye.Object.Get<CameraEffect>()!.isDark) last[1] = frame;
            if (EffectManager.GetInst().Count > 0) last[2] = frame;
            if (texts.Count > 0) last[3] = frame;
            texts.Clear();
        }
        return last;
    }

    /// <summary>The units in the first moment of their rest and in full health.</summary>
    private Texture AtRest()
    {
        // Undoes what a skill leaves in the values, health and anger, so that pictures before and
        // after it differ only if something else stayed behind.
        scripts.DoString("for _, units in ipairs { show.fight.own, show.fight.enemies } do units[1].hp, units[1].anger = units[1].hpMax, 0 show:Changes(units[1]) end");
        Runner.Ticks(60, 1 / 60f);
        foreach (var unit in Units)
        {
            var animator = unit.body!.Object.Get<Animator>()!;
            // Idle starts over and stands still, which gives the same pose in each picture
            // whatever moment of the animation the units were in.
            animator.Play("idle", 0, 0);
            animator.Speed = 0;
        }
        Game.Frame();
        // No frame runs between this and the picture, so the picture still shows the halted pose
        // while the animators are free again for the test.
        foreach (var unit in Units) unit.body!.Object.Get<Animator>()!.Speed = 1;
        return Runner.Picture();
    }
}
