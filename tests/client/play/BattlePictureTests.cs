/*
 * Plays battles in the window of a started game and judges them by the pixels of its pictures. The
 * constructor waits for the login and gives the Lua state a small kit: unit, stage and begin. Each
 * test opens a battle with Begin, then alternates script calls on FightUtil with Pass, which lets
 * frames go by, and keeps pictures from Runner.Picture. Filled, Light and HasNumber compare those
 * pictures at places that the fight camera projects onto the screen. They and Unit therefore work
 * only once Begin has set up the scene and its camera.
 */
using System.Numerics;
using Engine;
using Gallery;
using Qelix;
using zub;
using zub.BattleScene;
using zub.game.service.effect;

namespace Client.Tests.play;

/// <summary>Battles as scripts write them, in the window of the started game: what stands where in the picture.</summary>
[Collection("engine")]
public sealed class BattlePictureTests : IDisposable
{
    /// <summary>
    /// Interpolated into the Lua kit as ME, FRIEND and FOE, so that scripts and C# name the same
    /// units.
    /// </summary>
    private const uint Me = 257, Friend = 258, Foe = 513;

    /// <summary>Places are told by their distance from the middle and their height.</summary>
    private static readonly Vector2 Sky = new(0, 4);

    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so each one starts a game of its
    /// own and Dispose ends it.
    /// </summary>
    private readonly Game game = new(375, 667);
    private readonly LuaState scripts;

    public BattlePictureTests()
    {
        game.Until("login", () => game.Shows("AccountWindow"));
        scripts = LuaManager.Instance!.luaState!;
        // With two dollar signs only doubled braces are filled in, so Lua's own braces stay as
        // they are. Positions are sent in thousandths: x = -2.1 becomes posx = -2100. The
        // listeners are added before the scene is entered, or an early event would be missed and
        // Begin would wait in vain. Each frame moves special on, but fight only while isFrozen is
        // unset; a special skill uses this to halt the battle and still play itself.
        scripts.DoString(
            $$"""
            FU, CT = zub.BattleScene.FightUtil, zub.skill.CombatTime
            ME, FRIEND, FOE = {{Me}}, {{Friend}}, {{Foe}}
            fight, special, heard = 0, 0, {} -- the clock of the fight and the one that goes on while it rests
            function unit(id, side, hero, x, z)
              return { unitID = id, unitSide = side, hero = { id = hero, level = 1, weaponName = '' }, posx = x * 1000, posy = z * 1000,
                hp = 1000, hpMax = 1000, angerMax = 1000, modelScale = 1, gridPos = 0 }
            end
            function stage(action, caster, target, skill, kind, timeline)
              FU.OnSkillAction { action = action, unitid = caster, target = target, flyid = caster, skillid = skill, level = 1, skilltype = kind,
                timelineId = timeline, stage = 0, realTargets = { target }, animatorSpeed = 1, isMainPause = timeline > 0 and 1 or 0, mapCenter = { 0, 0 } }
            end
            function begin(units)
              for _, event in ipairs { 'scene.init.end', 'battle.role.load.end' } do
                Teskor.LuaMessenger.AddListener(event, function() table.insert(heard, event) end)
              end
              zub.SceneHelper.Enter('fight_lantern', function()
                local eye = zub.SceneHelper.GetTranInScene('fight_lantern', 'CameraRoot', 'Camera').Object:Get('Camera')
                eye.Object:SetActive(true)
                zub.CameraManager.Instance:Show(eye)
                zub.CameraManager.FightCamera = eye
                FU.StartScene(1, 1, 1, 0, 0, '')
                CT.Start()
                CT.OnBattling(true)
                FU.OnUnitList(units, '')
              end)
              EachFrame.add(function()
                special = special + Engine.Clock.Step
                if not isFrozen then fight = fight + Engine.Clock.Step end
                FU.SyncTime(fight, fight, special)
              end)
            end
            """);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Five moments are photographed and judged together at the end, because the background they
    /// are compared with exists only after the scene has been left.
    /// </summary>
    [Fact]
    public void A_battle_is_seen_from_its_first_moment_to_the_victory()
    {
        Begin("unit(ME, 1, 1, -2.1, 0), unit(FOE, 2, 101, 2.1, 0)");
        var (me, foe) = (Unit(Me), Unit(Foe));
        Pass(0.1f);
        // The unit on the left looks to the right and the one on the right to the left, so they
        // face each other.
        Assert.Equal((1, -1), (MathF.Round(me.body!.Forward.X), MathF.Round(foe.body!.Forward.X)));
        var first = Runner.Picture();

        // The walk leads from -2.1 to 0.9. A picture after 0.6 seconds catches the unit near -0.3,
        // and 0.8 seconds more let it arrive.
        scripts.DoString("FU.WalkRoleToPos(ME, 0.9, 0, 1)");
        Pass(0.6f);
        var onTheWay = Runner.Picture();
        Pass(0.8f);

        scripts.DoString("stage(0, ME, FOE, 1001, 1, 0) stage(2, ME, FOE, 1001, 1, 0)");
        Pass(0.4f);
        // A blow of 600 leaves 400 of the 1000 health that the kit gives each unit.
        scripts.DoString("FU.OnUnitBeAttack(ME, FOE, 100101, 1, 0, false, true) FU.OnSkillResult(ME, FOE, 100101, 4, 600, 0, 0, 1) FU.OnUnitHpMpChange(FOE, 1, 400, -600, 0)");
        AwaitNumber();
        var struck = Runner.Picture();
        Assert.True(HasNumber(struck), "No number lies on the foe.");
        // 400 of 1000 fills the bar to 0.4; the tolerance of 0.01 leaves room for rounding.
        Assert.Equal(0.4f, foe.ctrl!.bloodCanvaGrop!.Transform.Find("BloodPar/Hp/Hp")!.Object.Get<Image>()!.FillAmount, 0.01f);
        Pass(0.6f);

        // The second loss of 400 brings health to 0, and the state change makes the foe vanish bit
        // by bit. The next picture, 1.1 seconds later, has to catch it half gone.
        scripts.DoString("stage(7, ME, FOE, 1001, 1, 0) FU.StopRoleAnim(ME, 4) FU.OnUnitHpMpChange(FOE, 1, 0, -400, 0) FU.OnUnitStateChange(FOE, 1, true)");
        Pass(1.1f);
        var burning = Runner.Picture();
        Pass(2);
        scripts.DoString("FU.OnBattleStageChange(1, 1) FU.ShowWin()");
        Pass(0.5f);
        var victory = Runner.Picture();
        Assert.True(me.body.Object.Get<Animator>()!.State(0).Is("win"));

        // Leaving the scene removes the units, so the next picture shows the bare background for
        // Places.
        scripts.DoString("CT.OnBattling(false) FU.QuitScene(true)");
        Pass(0.2f);
        var empty = Runner.Picture();
        // One group per picture, one sign for each of the places -2.1, -0.3, 0.9 and 2.1. The
        // caster's mark moves from the first place to the third, while the foe at the fourth goes
        // from # over ~ to a dot. The places are still projected through FightCamera, although the
        // scene has been left.
        Assert.Equal("#..# | .#.# | ..## | ..#~ | ..#.", string.Join(" | ", new[] { first, onTheWay, struck, burning, victory }.Select(Places)));
        // Neither effects nor images of health bars and numbers may outlast the battle.
        Assert.Equal((0, "", ""), (EffectManager.GetInst().Count, Shown("BloodRoot"), Shown("poptexroot")));
        // Joining the whole list also proves that each event came just once and in this order.
        Assert.Equal("scene.init.end battle.role.load.end", scripts.DoString("return table.concat(heard, ' ')")[0]);
        Assert.Empty(game.Errors);

        // Full, half burnt or empty: where the first one begins, passes by and stops, and where the second one stands.
        string Places(Texture picture) => string.Concat(new[] { -2.1f, -0.3f, 0.9f, 2.1f }.Select(x => Filled(picture, empty, x, 0) switch { > 0.6 => '#', > 0.25 => '~', _ => '.' }));
    }

    /// <summary>
    /// The text in end chooses the course of the test and is compared word for word below: any
    /// other wording than "two skills overlap" takes the branch in which the caster dies. The
    /// string layers holds the final layers of Me, Friend and Foe.
    /// </summary>
    [Theory]
    [InlineData("the caster dies half-way", "0 13 13")]
    [InlineData("two skills overlap", "13 13 13")]
    public void A_special_skill_darkens_and_hides_the_others_and_all_is_as_before_when(string end, string layers)
    {
        Begin("unit(ME, 1, 1, -0.9, 0), unit(FRIEND, 1, 2, -2.1, 0), unit(FOE, 2, 101, 1.5, 0)");
        // A cast freezes the fight's clock and opens a timeline of its own; over closes that
        // timeline. Only the last skill to end may switch the darkness off and let the clock run
        // again, which is why over asks for isLast. The timeline is handed back with
        // TimelineToMain before it is removed.
        scripts.DoString("""
            function cast(caster, timeline)
              isFrozen = true
              CT.AddTimeline(timeline, 3) CT.OnMainSkill(true) FU.OnMainSkill(true, caster)
              for _, action in ipairs { 0, 2, 4 } do stage(action, caster, FOE, 1015, 5, timeline) end
            end
            function over(caster, timeline, isLast)
              stage(7, caster, FOE, 1015, 5, timeline)
              FU.StopRoleAnim(caster, 4)
              CT.TimelineToMain(timeline)
              if isLast then FU.OnMainSkill(false, 0) CT.OnMainSkill(false) isFrozen = false end
              CT.RemoveTimeline(timeline)
            end
            """);
        Pass(0.5f);
        var before = Runner.Picture();
        scripts.DoString("cast(ME, 7)");
        Pass(0.8f);
        var dark = Runner.Picture();
        // The caster and its target share layer 10, while the friend, who takes no part, is moved
        // to 19.
        Assert.Equal("10 19 10", Layers());
        // The sky must lose at least 40 percent of its light, but the two who fight may lose no
        // more than a quarter of theirs, as the next check demands.
        Assert.InRange(Light(dark, Sky) / Light(before, Sky), 0, 0.6f);
        Assert.All(new[] { -0.9f, 1.5f }, x => Assert.InRange(Light(dark, new(x, 0)) / Light(before, new(x, 0)), 0.75f, 2));

        var areTwo = end == "two skills overlap";
        // Either the friend casts while the first skill still runs, or the caster dies 0.8 seconds
        // into its own.
        scripts.DoString(areTwo ? "cast(FRIEND, 8)" : "FU.OnUnitStateChange(ME, 1, true)");
        Pass(1.8f);
        // The end of the skill is told even for a caster who has died. When two overlap, the first
        // end passes false and the darkness stays for the second.
        scripts.DoString($"over(ME, 7, {(areTwo ? "false" : "true")})");
        Pass(1);
        if (areTwo) scripts.DoString("over(FRIEND, 8, true)");
        Pass(1.5f);
        Assert.Equal(layers, Layers());
        var after = Runner.Picture();
        // The caster's own place at -0.9 is left out, since in one of the two cases nobody stands
        // there any more.
        Assert.All(new[] { Sky, new(-2.1f, 0), new(1.5f, 0) }, place => Assert.InRange(Light(after, place) / Light(before, place), 0.9f, 1.1f));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_graphics_card_that_refuses_shaders_shows_the_rest_of_the_battle()
    {
        // Stands in each shader three times as a pass whose fragment part is no valid program.
        const string pass = "[pass]\n[fragment]\nno program\n";
        // The refused shaders bear the names of the built-in ones and are made before the battle
        // begins, so they are there when its scene loads.
        var refused = BuiltIn.Opened()!.LoadAll(typeof(Shader)).Select(static shader => Shader.Make(shader.Name, pass + pass + pass)!).ToList();
        try
        {
            Begin("unit(ME, 1, 1, -0.9, 0), unit(FOE, 2, 101, 0.9, 0)");
            Pass(0.5f);
            var before = Runner.Picture();
            scripts.DoString("FU.OnMainSkill(true, ME) for _, action in ipairs { 0, 2, 4 } do stage(action, ME, FOE, 1012, 5, 0) end");
            Pass(0.5f);
            scripts.DoString("FU.OnUnitBeAttack(ME, FOE, 101201, 1, 0, true, true) FU.OnSkillResult(ME, FOE, 101201, 4, 600, 0, 0, 1)");
            AwaitNumber();
            var struck = Runner.Picture();
            Assert.True(HasNumber(struck), "No number lies on the foe.");
            scripts.DoString("stage(7, ME, FOE, 1012, 5, 0) FU.OnMainSkill(false, 0) FU.OnUnitStateChange(FOE, 1, true)");
            Pass(3);
            // There is no friend in this battle and the foe is dead, so both count as 0.
            Assert.Equal("13 0 0", Layers());
            // At most one pixel in twenty may be white or magenta, as large surfaces would be if
            // drawn without their shader.
            Assert.All(new[] { before, struck, Runner.Picture() }, static picture => Assert.InRange(Glaring(picture), 0, 0.05));
        }
        finally
        {
            // Runs even when a check fails, so that the refused shaders don't outlive this test.
            refused.ForEach(Life.DestroyNow);
        }
        Assert.All(game.Errors, static error => Assert.StartsWith("Shader \"", error));
        // The piece between the first two quotation marks is the shader's name; each shader may
        // complain only once, not in every frame.
        Assert.Distinct(game.Errors.Select(static error => error.Split('"')[1]));
    }

    /// <summary>The share of the picture that is white or magenta.</summary>
    private static double Glaring(Texture picture) => Enumerable.Range(0, picture.Width * picture.Height)
        .Average(at => picture.Pixel(at % picture.Width, at / picture.Width) is { R: > 0.95f, B: > 0.95f } ? 1.0 : 0);

    /// <summary>How bright the picture is where a unit may stand.</summary>
    private static float Light(Texture picture, Vector2 place) => At(place.X, place.Y).Average(point =>
    {
        var colour = picture.Pixel((int)point.X, (int)point.Y);
        return (colour.R + colour.G + colour.B) / 3;
    });

    /// <summary>Of the units in their order; 0 for one that is gone.</summary>
    private static string Layers() => string.Join(' ', new[] { Me, Friend, Foe }.Select(id => FightUtil.curScene!.GetRoleById(id)?.body?.Object.Layer ?? 0));

    /// <summary>What is still to be seen below one of the first scene's objects.</summary>
    private static string Shown(string root) =>
        string.Join(' ', SceneObject.Find(root)!.GetAllDown<Image>().Select(image => image.Object.Name));

    /// <summary>
    /// For units that are surely there: the exclamation mark only quiets the compiler. Layers asks
    /// with a question mark instead, because it also meets dead ones.
    /// </summary>
    private static Role Unit(uint id) => FightUtil.curScene!.GetRoleById(id)!;

    /// <summary>The first one of a game comes when its package is open.</summary>
    private void AwaitNumber()
    {
        game.Until("number", static () => SceneObject.Find("poptexroot")!.GetDown<TAGroup>() != null);
        Pass(0.3f);
    }

    /// <summary>
    /// 0.5 seconds are 30 frames. The product is rounded because a bare cast would drop a frame
    /// whenever it falls just short of a whole number.
    /// </summary>
    private static void Pass(float seconds) => Runner.Ticks((int)MathF.Round(seconds * 60), 1 / 60f);

    /// <summary>Whether a text lies on the foe, below its bar.</summary>
    private static bool HasNumber(Texture picture)
    {
        // Takes a second picture with the texts hidden and counts the pixels that differ around
        // the foe's head. The foe must still be alive, since its head gives the place.
        var texts = SceneObject.Find("poptexroot")!;
        texts.SetActive(false);
        // Draws anew without letting time pass, so that the texts are the only difference between
        // the two pictures.
        Runner.Tick(0);
        var without = Runner.Picture();
        texts.SetActive(true);
        var head = CameraManager.FightCamera!.WorldToScreen(Unit(Foe).ctrl!.headTransform!.Position);
        // Clamped to the picture's width, as the foe may stand near the edge. The rows reach from
        // 70 pixels below the head to 20 above it; more than 200 differing pixels in that field
        // count as a text.
        var (left, right) = ((int)MathF.Max(0, head.X - 70), (int)MathF.Min(picture.Width, head.X + 70));
        var painted = from x in Enumerable.Range(left, right - left) from y in Enumerable.Range((int)head.Y - 70, 90) where !PicturePoints.IsNear(picture.Pixel(x, y), without.Pixel(x, y)) select x;
        return painted.Count() > 200;
    }

    /// <summary>How much of the place where a unit may stand looks different in another picture.</summary>
    private static double Filled(Texture picture, Texture other, float x, float height) => At(x, height).Average(point =>
        PicturePoints.IsNear(picture.Pixel((int)point.X, (int)point.Y), other.Pixel((int)point.X, (int)point.Y)) ? 0 : 1.0);

    /// <summary>The pixels in front of which a unit stands, or what is above it.</summary>
    private static IEnumerable<Vector2> At(float x, float height)
    {
        // Covers 0.6 across and 0.9 upwards: x = 2.1 at height 0 gives the field from (1.8, 0.1)
        // to (2.4, 1). It has to span at least one pixel, because Average in Light and Filled
        // throws on an empty sequence.
        var (low, high) = (CameraManager.FightCamera!.WorldToScreen(new(x - 0.3f, height + 0.1f, 0)), CameraManager.FightCamera.WorldToScreen(new(x + 0.3f, height + 1, 0)));
        for (var row = low.Y; row < high.Y; row++)
        {
            for (var column = low.X; column < high.X; column++) yield return new(column, row);
        }
    }

    private void Begin(string units)
    {
        // The doubled braces leave single ones, so Lua reads a call of begin with one table of
        // units.
        scripts.DoString($"begin {{ {units} }}");
        // Lua numbers arrive as double, so the pattern has to be 2.0; the integer 2 would never
        // match. Two entries mean that both events, scene and units, have been heard.
        game.Until("units", () => scripts.DoString("return #heard")[0] is 2.0);
        // Dialogs, and what moves by itself.
        foreach (var part in (string[])["/Root/UIRoot/commonRoot", "Scene Prefab/Sea", "Scene Prefab/Spots", "Scene Prefab/Floats", "Scene Prefab/Flyers"])
        {
            // Pictures of different moments are compared pixel by pixel, so whatever else changes
            // on them would be taken for a unit.
            SceneObject.Find(part)!.SetActive(false);
        }
    }
}
