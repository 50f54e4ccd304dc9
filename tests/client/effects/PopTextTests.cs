/*
 * Drives a real PopTextAnimationPlayer with rows of a sample config table and checks which texts
 * and banners come up, where they stand, how long they last, and what pausing, disposal and late
 * or unusable templates do to them. The constructor opens the stage, points ConfigAsset at the
 * test's own tables and loads the template pop_status, so tests of those styles can call Show and
 * look at Shown at once. Styles with another template arrive some frames later and need
 * Store.Until or Frames. The layout tests go through PlaceOf, which turns a text's position into
 * an offset from the head.
 */
using System.Numerics;
using Client.Tests.config;
using Client.Tests.res;
using Engine;
using Gallery.Effects;
using Qelix;
using zub;
using zub.anim;
using zub.config;
using zub.game.service.ModelRes;
using zub.model;
using zub.util;

namespace Client.Tests.effects;

/// <summary>Where the texts over a unit's head stand, and which are shown at all, with the sample game's templates.</summary>
[Collection("engine")]
public sealed class PopTextTests : IDisposable
{
    /// <summary>
    /// Each value is the id of a row in the database below and is handed to AddPopText as the
    /// style, so renumbering a row means changing it here too.
    /// </summary>
    private const int Alone = 1, Replaces = 2, Stacks = 3, InRing = 4, InRectangle = 5, InColumn = 9;
    /// <summary>
    /// These four use templates that the constructor does not load, so their requests are still
    /// under way when Show returns.
    /// </summary>
    private const int Unloaded = 10, NoText = 11, NoBanner = 12, Banner = 13;

    private readonly Headless engine = new();
    /// <summary>
    /// The layout tests take their expected numbers from these rows: a changed offset, floatVector,
    /// radius, length or wide needs new ranges there. Rows 6, 7, 8 and 999 share type 6, and the
    /// test of sides decides between them. Texts name their template in assetPrefab, while the two
    /// banner rows, 12 and 13, name it in buff.
    /// </summary>
    private readonly SampleDatabase database = new(
        "insert into NewColorTableConfig(id, assetPrefab, scale, type, showInDemo, showInDoor) values(1, 'pop_status', 1, 1, 1, 1)",
        "insert into NewColorTableConfig(id, assetPrefab, scale, type, offset, floatMode) values(2, 'pop_status', 1, 2, '0|50', 2)",
        "insert into NewColorTableConfig(id, assetPrefab, scale, type, floatMode, floatVector) values(3, 'pop_status', 1, 3, 3, '90|40')",
        "insert into NewColorTableConfig(id, assetPrefab, scale, type, floatMode, random, radius) values(4, 'pop_status', 1, 4, 1, 1, '60|20|10')",
        "insert into NewColorTableConfig(id, assetPrefab, scale, type, floatMode, random, length, wide) values(5, 'pop_status', 1, 5, 1, 2, '100|40|0', '60|60|0')",
        "insert into NewColorTableConfig(id, assetPrefab, scale, type, floatMode, random, length, wide) values(9, 'pop_status', 1, 9, 1, 2, '60|0|0', '360|0|20')",
        "insert into NewColorTableConfig(id, assetPrefab, scale, type, value, image, textType) values(6, 'pop_status', 1, 6, 'Foe {0}', 7, 3)",
        "insert into NewColorTableConfig(id, assetPrefab, scale, type, value, image, textType) values(7, 'pop_status', 1, 6, 'Own {0}', 6, 4)",
        "insert into NewColorTableConfig(id, assetPrefab, scale, type, value, image) values(8, 'pop_status', 1, 6, 'First {0}', 6)",
        "insert into NewColorTableConfig(id, assetPrefab, scale, type, value, showInDoor) values(999, 'pop_status', 1, 6, 'Any {0}', 1)",
        "insert into NewColorTableConfig(id, assetPrefab, scale, type, floatMode) values(10, 'pop_damage', 1, 10, 3)",
        "insert into NewColorTableConfig(id, assetPrefab, scale, type) values(11, 'SkillNameAnimation1', 1, 11)",
        "insert into NewColorTableConfig(id, buff, scale, type) values(12, 'pop_healing', 1, 12)",
        "insert into NewColorTableConfig(id, buff, scale, type) values(13, 'SkillNameAnimation2', 1, 13)",
        "insert into ConstantsConfig(id, val) values(812, '3|9')");

    private readonly PopTextAnimationPlayer player;
    private readonly Transform head;

    public PopTextTests()
    {
        PopTextAnimationPlayer? opened = null;
        TextStage.Open(ready => opened = ready);
        Store.Until(() => opened != null);
        player = opened!;
        // The shared ConfigAsset is let go and opened again on this test's tables before the first
        // AddPopText needs a row.
        ConfigAsset.Instance.Dispose();
        ConfigAsset.Instance.Open(database.Path);
        head = new SceneObject("head").Transform;
        // The middle of the window, ten units before the camera, leaves room on both sides, so
        // that the window's edge has no say in the places that the tests measure.
        head.Position = CameraManager.MainCamera!.ViewportToWorld(new Vector3(0.5f, 0.5f, 10));
        // Its template arrives with the first text.
        Show(Alone);
        Store.Until(() => Shown().Count > 0);
        // Removes the text that fetched the template: each test starts with an empty stage and a
        // loaded pop_status.
        player.DisposeAllText();
    }

    public void Dispose()
    {
        // OpenState is static and one theory sets it to true; left so, it would hide texts in
        // tests that run later.
        PopTextAnimationPlayer.OpenState = false;
        database.Dispose();
        engine.Dispose();
    }

    [Fact]
    public void Texts_do_not_pile_up_while_nobody_sees_them()
    {
        player.Object.SetActive(false);
        for (var i = 0; i < 20; i++)
        {
            Show(Alone);
            Runner.Tick(1);
        }
        // The player has to be active again before Shown is asked, because that search passes over
        // inactive objects and would find nothing in any case.
        player.Object.SetActive(true);
        Assert.Empty(Shown());
    }

    [Theory]
    [InlineData(Alone, "0,0 0,0 0,0")]
    [InlineData(Replaces, "50,0")]
    [InlineData(Stacks, "0,0 0,40 0,80")]
    public void Texts_of_a_head_make_way_for_each_other(int style, string places)
    {
        // Three texts at once show how a row treats its neighbours. With row 2 a single one is
        // left, 50 from the head. With row 3 they stand at 0, 40 and 80, a step of 40 being the
        // second number of its floatVector '90|40'.
        for (var i = 0; i < 3; i++) Show(style);
        Runner.Tick();
        Assert.Equal(places, Places());

        // They stay with the head.
        head.Position += new Vector3(1, 0, 0);
        Runner.Tick();
        Assert.Equal(places, Places());
    }

    [Theory]
    [InlineData(0.01f)]
    [InlineData(0.99f)]
    public void A_text_over_a_head_at_the_edge_of_the_window_is_whole(float edge)
    {
        head.Position = CameraManager.MainCamera!.ViewportToWorld(new Vector3(edge, 0.5f, 10));
        Show(Alone);
        Runner.Tick();
        var line = Shown().Single().line1!.Object.Rect!;
        // Both ends of the line are taken from its own space to the world and then to the
        // interface camera's viewport, where 0 and 1 are the borders of the window. With the head
        // at 0.01 or 0.99, a line centred over it would stick out.
        foreach (var x in (float[])[line.Rect.X, line.Rect.X + line.Rect.Width])
        {
            Assert.InRange(CameraManager.UICamera!.WorldToViewport(line.PointToWorld(new Vector3(x, 0, 0))).X, 0, 1);
        }
    }

    [Fact]
    public void Scattered_texts_keep_to_their_ring_or_rectangle_and_apart()
    {
        for (var i = 0; i < 200; i++)
        {
            Show(InRing);
            Show(InRing);
            Show(InRectangle);
            // The indices below rely on Shown giving the texts in the order they were made: two of
            // the ring, then one of the rectangle.
            var places = Shown().Select(PlaceOf).ToArray();
            // Row 4 has the radius '60|20|10': a distance from the head between 20 and 60, and at
            // least 10 between two texts. The extra hundredth allows for rounding on the way
            // through two cameras.
            Assert.All(places[..2], place => Assert.InRange(place.Length(), 19.99f, 60.01f));
            Assert.True(Vector2.Distance(places[0], places[1]) >= 10);
            // The sizes of row 5 are whole widths, so half of them counts from the head: length
            // '100|40|0' gives 20 to 50 on X, and wide '60|60|0' leaves exactly 30 on Y, on either
            // side.
            Assert.InRange(MathF.Abs(places[2].X), 19.99f, 50.01f);
            Assert.Equal(30, MathF.Abs(places[2].Y), 0.01f);
            // Without this the next round would find the old texts at the first indices, and they
            // would also take up room.
            player.DisposeAllText();
        }
    }

    [Fact]
    public void The_first_of_some_scattered_texts_is_near_the_head_and_the_next_one_makes_room()
    {
        for (var i = 0; i < 50; i++)
        {
            Show(InColumn);
            Show(InColumn);
            var places = Shown().Select(PlaceOf).ToArray();
            Assert.InRange(places[0].Length(), 0, 10);
            // The 20 is the last number of wide '360|0|20' in row 9. The upper bound allows for
            // half of 360, which is 180, and the up to 10 by which the first text may be off the
            // head.
            Assert.InRange(MathF.Abs(places[1].Y - places[0].Y), 20, 200);
            player.DisposeAllText();
        }
    }

    /// <summary>
    /// For style 6 the side decides between the texts of rows 6 and 7, and style 8 on the own side
    /// ends at row 7 as well. Style 404 has no row and falls back to 999. With OpenState true row 6
    /// is hidden while 7 and 999 still show, and the scene type 9967 hides a text that 124 lets
    /// through.
    /// </summary>
    [Theory]
    [InlineData(6, battleSide.ENEMY, false, 0, "Foe 13")]
    [InlineData(6, battleSide.SELF, false, 0, "Own 13")]
    [InlineData(8, battleSide.SELF, false, 0, "Own 13")]
    [InlineData(6, battleSide.ENEMY, true, 0, null)]
    [InlineData(7, battleSide.ENEMY, true, 0, "Own 13")]
    [InlineData(404, battleSide.ENEMY, true, 0, "Any 13")]
    [InlineData(404, battleSide.ENEMY, false, 124, "Any 13")]
    [InlineData(404, battleSide.ENEMY, false, 9967, null)]
    public void A_text_has_the_style_of_its_side_or_the_spare_one_and_some_are_hidden(int style, battleSide side, bool hidesKinds, int battle, string? text)
    {
        (PopTextAnimationPlayer.OpenState, player.currentSceneType) = (hidesKinds, battle);
        player.AddPopText("12.6", head, style, 0, side, false, false);
        // An empty stage gives null, which is what the hidden cases expect; two texts out of one
        // call would make SingleOrDefault throw.
        Assert.Equal(text, Shown().SingleOrDefault()?.line1!.text);
    }

    [Fact]
    public void Five_hundred_texts_use_the_objects_of_a_few()
    {
        for (var i = 0; i < 500; i++)
        {
            Show(InRing);
            engine.Pass(0.1f);
        }
        // Inactive objects are counted too, since those wait for reuse. A text lasts between 1.1
        // and 1.3 seconds, as the pause test shows, and one is added every 0.1 seconds, so about
        // 11 to 13 are alive together and more than 15 would mean that objects are not used again.
        var made = player.Object.GetAllDown<TAGroup>(inactive: true);
        Assert.InRange(made.Count, 10, 15);
    }

    [Fact]
    public void A_paused_text_follows_its_head_and_ends_as_much_later()
    {
        Show(Alone);
        engine.Pass(0.5f);
        player.OnPause(true);
        // A second pause in a row must not need a second resume: the single OnPause(false) below
        // has to set the text going again.
        player.OnPause(true);
        engine.Pass(5);
        head.Position += new Vector3(1, 0, 0);
        Runner.Tick();
        Assert.Equal(0, PlaceOf(Shown().Single()).X, 0.1f);
        player.OnPause(false);
        // The five paused seconds do not count. After 0.5 and 0.6 seconds the text has run for 1.1
        // and is still there; with 0.2 more, at 1.3, it is gone.
        engine.Pass(0.6f);
        Assert.Single(Shown());
        engine.Pass(0.2f);
        Assert.Empty(Shown());
    }

    [Fact]
    public void What_begins_during_a_pause_begins_when_it_ends()
    {
        player.OnPause(true);
        Show(Alone);
        Show(Banner);
        // The banner's template still loads during the pause, so its arrival has to be awaited
        // before time is let pass.
        Store.Until(() => Banners().Count > 0);
        engine.Pass(5);
        Assert.Equal((1, 1), (Shown().Count, Banners().Count));
        player.OnPause(false);
        engine.Pass(5);
        Assert.Equal((0, 0), (Shown().Count, Banners().Count));
    }

    /// <summary>A pooled model lives on, and soon stands there for another unit.</summary>
    [Theory]
    [InlineData(Alone, false)]
    [InlineData(Unloaded, false)]
    [InlineData(Banner, false)]
    [InlineData(Banner, true)]
    public void Texts_end_with_the_unit_over_which_they_float(int style, bool isShown)
    {
        ModelManager.GetInst().AddTemplate("role/crab", SceneObject.Template("crab"));
        var unit = TakeModel();
        player.AddPopText("1", unit.Transform, style, 0, battleSide.ENEMY, false, false);
        if (isShown) Store.Until(() => Banners().Count > 0);
        GameObjectUtil.DisposeGameObject(unit);
        // Getting the same object back proves that the unit went to the pool and was not
        // destroyed. A check whether the transform still exists would therefore not tell the
        // player that its unit has gone.
        Assert.Same(unit, TakeModel());
        NothingAppears();
    }

    [Theory]
    [InlineData(Unloaded)]
    [InlineData(Banner)]
    public void What_still_loads_when_a_battle_ends_does_not_appear_in_the_next_one(int style)
    {
        Show(style);
        player.DisposeAllText();
        NothingAppears();
        Show(style);
        // A new request for the same style must still succeed, so dropping the pending one may not
        // spoil the template for later. Counting both kinds lets one line serve texts and banners.
        Store.Until(() => Shown().Count + Banners().Count == 1);
    }

    [Theory]
    [InlineData(NoText, "the template SkillNameAnimation1 of floating texts has no TAGroup")]
    [InlineData(NoBanner, "the template pop_healing of banners has no SkillNameAnimation")]
    public void A_template_that_is_no_text_is_told_once_and_not_copied(int style, string problem)
    {
        var lines = new List<string>();
        LoggerHelper.OnLog += Note;
        var before = Things();
        for (var i = 0; i < 5; i++)
        {
            Show(style);
            // Gives each request time to finish loading, so that the later ones meet a template
            // already known to be unusable and could repeat the message.
            Frames(20);
        }
        LoggerHelper.OnLog -= Note;
        Assert.EndsWith(problem, Assert.Single(lines).TrimEnd());
        Assert.Equal(before, Things());

        void Note(string text, LogLevel level) => lines.Add(text);

        // A stray copy could hang in the scene or under the player, so both places are counted.
        int Things() => Scenes.Active.Roots.Count() + player.Transform.ChildCount;
    }

    /// <summary>
    /// -0.4 has to lose its sign and must not become "-0". 9007199254740993 is 2^53 + 1, which a
    /// double cannot hold, so a detour through one would change the last digit. What is not a
    /// number stays as it is.
    /// </summary>
    [Theory]
    [InlineData("12.6", "13")]
    [InlineData("-0.4", "0")]
    [InlineData("-3.6", "-4")]
    [InlineData("9007199254740993", "9007199254740993")]
    [InlineData("12.6x", "12.6x")]
    public void Numbers_are_shown_whole_and_with_all_their_digits(string number, string text)
    {
        player.AddPopText(number, head, Alone, 0, battleSide.ENEMY, false, false);
        Assert.Equal(text, Shown().Single().line1!.text);
    }

    [Fact]
    public void Texts_move_smoothly_after_ten_days()
    {
        // Ten days are 864000 seconds, where neighbouring floats lie 0.0625 apart. Steps of 0.01
        // added to such a time would be lost, so a text's own time has to be counted from its
        // start.
        Runner.Tick(10 * 24 * 3600);
        Show(Alone);
        for (var frame = 1; frame <= 20; frame++)
        {
            Runner.Tick(0.01f);
            Assert.Equal(frame * 0.01f, Shown().Single().current, 0.001f);
        }
    }

    [Fact]
    public void Texts_of_heads_behind_the_camera_are_out_of_sight()
    {
        head.Position = CameraManager.MainCamera!.Transform.Position - new Vector3(0, 0, 5);
        Show(Alone);
        // A point behind the camera can still project into the window, hence the check that the
        // text is put more than a screen's height below the middle.
        Assert.True(Shown().Single().Transform.LocalPosition.Y < -Screen.Height);
    }

    [Fact]
    public void The_effect_of_a_banner_that_has_gone_does_not_stay_in_the_scene()
    {
        const string sign = "zub_ef_ui_battle_lianxie_gy";
        var banner = new SceneObject("banner", rect: true).Add<SkillNameAnimation>();
        (banner.text, banner.effTrans, banner.effName) = (banner.Object.Add<FieldText>(), banner.Transform, sign);
        banner.Play("Tide", null);
        // The banner goes while its effect is still on order, so the effect arrives with no parent
        // to take it.
        Life.DestroyNow(banner.Object);

        var next = new SceneObject("next").Transform;
        SceneObject? arrived = null;
        // Asks for the same effect under another parent, which gives the test an arrival to wait
        // for before it searches the scene's roots for a leftover.
        ModelManager.GetInst().LoadEffect(next, "", "ui/" + sign, sign, effect => arrived = effect);
        Store.Until(() => arrived != null);
        Assert.DoesNotContain(Scenes.Active.Roots, root => root.Name.StartsWith(sign, StringComparison.Ordinal));
    }

    [Fact]
    public void A_banner_asks_again_for_an_effect_that_did_not_come()
    {
        var banner = new SceneObject("banner", rect: true).Add<SkillNameAnimation>();
        (banner.text, banner.effTrans, banner.effName) = (banner.Object.Add<FieldText>(), banner.Transform, "late");
        banner.Object.Add<Canvas>();
        banner.Play("Tide", null);
        Frames(50);
        ModelManager.GetInst().AddTemplate("ui/late", SceneObject.Template("late"));
        banner.Play("Tide", null);
        // The play before this one has to ask again after the failed load; this one must not add a
        // second copy. effTrans is the banner's own transform, so its child count is the number of
        // effects.
        banner.Play("Tide", null);
        Assert.Equal(1, banner.Transform.ChildCount);
    }

    private void Show(int style) => player.AddPopText("1", head, style, 0, battleSide.ENEMY, false, false);

    private static SceneObject TakeModel()
    {
        SceneObject? taken = null;
        ModelManager.GetInst().LoadModel("role/crab", 0, (model, _) => taken = (SceneObject)model!, null, []);
        taken!.Transform.Position = CameraManager.MainCamera!.ViewportToWorld(new Vector3(0.5f, 0.5f, 10));
        return taken;
    }

    private void NothingAppears()
    {
        for (var i = 0; i < 100; i++)
        {
            Frames(1);
            // Looks after every frame and not just at the end, because a text that came and ran
            // out in between would go unnoticed.
            Assert.Equal((0, 0), (Shown().Count, Banners().Count));
        }
    }

    /// <summary>Packages load in the background.</summary>
    private static void Frames(int count)
    {
        var passed = 0;
        // The condition fails count times before it holds, so Store.Until goes round that often.
        Store.Until(() => passed++ >= count);
    }

    /// <summary>
    /// The cast to int also turns a rounded -0 into a plain 0, which the expected strings need.
    /// </summary>
    private string Places() => string.Join(' ', Shown().Select(PlaceOf).Select(place => $"{(int)MathF.Round(place.X)},{(int)MathF.Round(place.Y)}"));

    private List<TAGroup> Shown() => player.Object.GetAllDown<TAGroup>();

    private List<SkillNameAnimation> Banners() => player.Object.GetAllDown<SkillNameAnimation>();

    /// <summary>Seen from the head, in units of the interface.</summary>
    private Vector2 PlaceOf(TAGroup text)
    {
        // Head and text are seen by different cameras. The head goes through the main camera's
        // viewport to the interface camera's world and then into the player's local space, where
        // LocalPosition can be compared; this holds for texts that are direct children of the
        // player.
        var seen = CameraManager.UICamera!.ViewportToWorld(CameraManager.MainCamera!.WorldToViewport(head.Position));
        var way = text.Transform.LocalPosition - player.Transform.PointToLocal(seen);
        return new Vector2(way.X, way.Y);
    }
}
