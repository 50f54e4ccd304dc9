/*
 * Checks how trees of objects are written to packages, read back as templates or scenes, and
 * copied. Trees that the writer accepts go through AssetEntry.Template or AssetEntry.Scene; the
 * others are handed over as JSON by the helper Template, which allows unknown classes and fields.
 * Note gathers log entries above the plain kind in warnings, so a test can demand a certain list
 * of them or none. Keeper and its companions provide the fields whose values and references are
 * compared.
 */
using System.Numerics;
using System.Text;

namespace Engine.Tests.assets;

[Collection("engine")]
public sealed class TemplateTests : PackageFixture
{
    private readonly List<string> warnings = [];

    public TemplateTests() => Log.OnMain += Note;

    [Fact]
    public void A_tree_of_real_components_comes_back_as_it_was()
    {
        var lights = Pack("main", "lights.qpk", Text("Beacon", "light"));
        var tower = SceneObject.Template("tower");
        tower.Layer = 5;
        tower.Tag = "Keeper";
        tower.Transform.LocalPosition = new(1, 2.5f, 3);
        var sign = SceneObject.Template("sign", tower, rect: true);
        sign.Rect!.anchorMin = new(0, 1);
        sign.Rect.sizeDelta = new(320, 88);
        sign.SetActive(false);
        var keeper = tower.Add<Keeper>();
        keeper.Enabled = false;
        keeper.Count = -3;
        // The value is 2^64 - 1, which a double cannot hold exactly, so a detour through floating
        // point would show.
        keeper.Far = ulong.MaxValue;
        keeper.Share = 0.1f;
        keeper.Words = "灯屿 \"light\"";
        keeper.Mood = Mood.Merry;
        keeper.Place = new(1, 2, 3);
        keeper.Tint = new(2, 0.5f, 0, 1);
        keeper.Area = new(1, 2, 3, 4);
        keeper.Rim = new(1, 2, 3, 4);
        keeper.Rise = new Curve(new CurveKey(0, 1), new CurveKey(2, 5, 1, 1)) { Repeats = true };
        keeper.Sign = sign;
        // A reference to itself, and through sign one to a child: both must later lead into the
        // copy and not back to this tree.
        keeper.Friend = keeper;
        keeper.Anything = sign;
        keeper.Beacon = (TextAsset)lights.Load("Beacon", typeof(TextAsset))!;
        keeper.Tools = [new Lamp { Name = "lamp", Oil = 7, Owner = keeper }, new Tool { Name = "rope" }];
        keeper.Path = [new(1, 2), new(3, 4)];
        keeper.Hide(5);

        var package = Pack("main", "towers.qpk", AssetEntry.Template(tower));
        var template = (SceneObject)package.Load("tower", typeof(SceneObject))!;
        // The copy is made from the loaded template, so the comparisons below cover writing,
        // reading and copying at once.
        var copy = template.Copy();

        Assert.True(template.IsTemplate);
        Assert.Equal(("tower(Clone)", 5, "Keeper", new Vector3(1, 2.5f, 3)), (copy.Name, copy.Layer, copy.Tag, copy.Transform.LocalPosition));
        var read = copy.Get<Keeper>()!;
        Assert.Equal((false, -3, ulong.MaxValue, 0.1f, "灯屿 \"light\"", Mood.Merry), (read.Enabled, read.Count, read.Far, read.Share, read.Words, read.Mood));
        Assert.Equal((new Vector3(1, 2, 3), new Color(2, 0.5f, 0, 1), new Rect(1, 2, 3, 4), new Padding(1, 2, 3, 4), 5), (read.Place, read.Tint, read.Area, read.Rim, read.Hidden));
        Assert.Equal((2, 5f, true), (read.Rise!.Count, read.Rise[1].Value, read.Rise.Repeats));
        // References within the tree follow the copy: Sign is the copy's own first child, and
        // Friend, Anything and the lamp's Owner are checked likewise.
        Assert.Same(copy.Transform.Child(0).Object, read.Sign);
        Assert.Equal((new Vector2(0, 1), new Vector2(320, 88), false), (read.Sign!.Rect!.anchorMin, read.Sign.Rect.sizeDelta, read.Sign.ActiveSelf));
        Assert.Same(read, read.Friend);
        Assert.Same(read.Sign, read.Anything);
        // An asset of another package is shared and not copied, so the very same object comes
        // back.
        Assert.Same(keeper.Beacon, read.Beacon);
        // The list is declared for Tool, yet the item must return as the Lamp it was.
        var lamp = Assert.IsType<Lamp>(read.Tools[0]);
        Assert.Equal(("lamp", 7, "rope"), (lamp.Name, lamp.Oil, read.Tools[1].Name));
        Assert.Same(read, lamp.Owner);
        Assert.Equal([new(1, 2), new(3, 4)], read.Path);
        Assert.Empty(warnings);
    }

    [Fact]
    public void What_is_unknown_is_one_warning_each_and_left_out()
    {
        var package = Pack("main", "a.qpk", Template("tower", """
            {"name": "tower", "transform": {}, "components": [
              {"class": "Spirit", "fields": {"Count": 1}},
              {"class": "Keeper", "fields": {"Count": 4, "Height": 3, "Mood": "Grim", "Rise": {}, "Tools": [{"class": "Ghost"}]}}]}
            """));

        var tower = (SceneObject)package.Load("tower", typeof(SceneObject))!;

        Assert.Equal(4, tower.Get<Keeper>()!.Count);
        // Assert.Collection wants exactly these five, in the order in which the JSON names them.
        // The field of the unknown Spirit brings no warning of its own, and the good value Count
        // is kept beside the bad ones.
        Assert.Collection(warnings,
            w => Assert.Contains("Spirit", w),
            w => Assert.Contains("Height", w),
            w => Assert.Contains("Grim", w),
            w => Assert.Contains("Rise", w),
            w => Assert.Contains("Ghost", w));
    }

    [Fact]
    public void What_runs_the_program_itself_is_out_of_reach_for_a_package_that_calls_itself_the_programs_own()
    {
        // The package takes the name of the program's own one, which must not be enough to obtain
        // a class marked OnlyBuiltIn.
        var package = Pack("main", BuiltIn.PackageName, Template("tower", """
            {"name": "tower", "transform": {}, "components": [
              {"class": "Warden"}, {"class": "Keeper", "fields": {"Anything": {"class": "Warden"}}}]}
            """));

        var tower = (SceneObject)package.Load("tower", typeof(SceneObject))!;

        Assert.Equal((null, null), (tower.Get<Warden>(), tower.Get<Keeper>()!.Anything));
        // Warden is refused twice, once as a component and once as the value of a field.
        Assert.Collection(warnings, w => Assert.Contains("Warden", w), w => Assert.Contains("Warden", w));
        // Adding the class by its name in code is refused too, here with an exception.
        Assert.Throws<ArgumentException>(() => tower.Add("Warden"));
    }

    [Fact]
    public void A_class_that_readers_would_leave_out_is_named_when_it_is_written()
    {
        var tower = SceneObject.Template("tower");
        // Rope lacks the Stored mark. Readers drop an unknown class with a warning, so the writer
        // throws and names it while the author can still act.
        tower.Add<Keeper>().Tools = [new Rope()];
        Assert.Contains(nameof(Rope), Assert.Throws<ArgumentException>(() => AssetEntry.Template(tower)).Message);
    }

    [Theory]
    [InlineData("open", true)]
    [InlineData("closed", false)]
    [InlineData("open in the other tree", false)]
    [InlineData("closed after the template was taken", true)]
    public void A_reference_holds_when_the_other_package_is_open_while_it_is_taken(string other, bool holds)
    {
        var lights = Pack(other == "open in the other tree" ? "res" : "main", "lights.qpk", Text("Beacon", "light"));
        var package = Pack("main", "a.qpk", Template("tower", """
            {"name": "tower", "transform": {}, "components": [{"class": "Keeper",
              "fields": {"Beacon": {"package": "lights.qpk", "asset": "Beacon", "type": "TextAsset"}}}]}
            """));
        // The reference is settled when the tower is loaded. Closed before that, the other package
        // leaves null; closed after it, as in the line below the load, the text stays because its
        // assets are spared.
        if (other == "closed") lights.Unload(withAssets: false);
        var tower = (SceneObject)package.Load("tower", typeof(SceneObject))!;
        lights.Unload(withAssets: false);

        Assert.Equal(holds ? "light" : null, tower.Get<Keeper>()!.Beacon?.Text);
        // A reference into a package that is not open stays null without a warning.
        Assert.Empty(warnings);
    }

    [Fact]
    public void A_tree_may_be_deep()
    {
        var root = SceneObject.Template("root");
        var deepest = root;
        for (var i = 0; i < 100; i++) deepest = SceneObject.Template("level", deepest);
        deepest.Name = "deepest";

        var read = (SceneObject)Pack("main", "a.qpk", AssetEntry.Template(root)).Load("root", typeof(SceneObject))!;

        // 100 objects hang below the root and the last one was renamed, so the path has "level/"
        // 99 times before "deepest". Find starts with the children of the root.
        Assert.NotNull(read.Transform.Find(string.Concat(Enumerable.Repeat("level/", 99)) + "deepest"));
    }

    [Fact]
    public void Templates_may_refer_to_each_other()
    {
        // string.Format turns doubled braces into single ones and puts the object's own name at
        // {0} and the other's at {1}.
        const string format = """
            {{"name": "{0}", "transform": {{}}, "components": [{{"class": "Keeper",
              "fields": {{"Sign": {{"package": "a.qpk", "asset": "{1}", "type": "SceneObject"}}}}}}]}}
            """;
        var package = Pack("main", "a.qpk", Template("a", string.Format(null, format, "a", "b")), Template("b", string.Format(null, format, "b", "a")));

        var a = (SceneObject)package.Load("a", typeof(SceneObject))!;
        var b = a.Get<Keeper>()!.Sign!;

        Assert.Equal("b", b.Name);
        // Loading a brings in b, which asks for a again. It must get the object that is still
        // being read, or the two would load each other without end.
        Assert.Same(a, b.Get<Keeper>()!.Sign);
    }

    [Fact]
    public void A_scene_of_a_package_awakens_all_its_roots_and_components_start_a_frame_later()
    {
        var harbour = SceneObject.Template("harbour");
        // The boat is a root of its own and no child of the harbour, so the reference runs from
        // one root of the scene to another.
        harbour.Add<Keeper>().Sign = SceneObject.Template("boat");
        Pack("res", "scene/bay.qpk", AssetEntry.Scene("bay", [harbour, harbour.Get<Keeper>()!.Sign!]));

        var request = Scenes.LoadAsync("bay", additive: true);
        Until(request);
        var keeper = SceneObject.Find("/harbour")!.Get<Keeper>()!;

        Assert.False(request.Failed);
        // The field leads to the living boat of the scene, not to the template it was written
        // from.
        Assert.Same(SceneObject.Find("/boat"), keeper.Sign);
        Assert.True(keeper.Created);
        Assert.Equal(["harbour", "boat"], Scenes.Get("bay")!.Roots.Select(root => root.Name));
        // Scene names heed the case of letters, unlike asset names: "Bay" does not find "bay".
        var missing = Scenes.LoadAsync("Bay", additive: true);
        Until(missing);
        Assert.True(missing.Failed);
    }

    [Fact]
    public void A_package_that_is_closed_while_it_is_read_counts_as_no_damaged_one()
    {
        var package = Pack("main", "towers.qpk", AssetEntry.Template(SceneObject.Template("tower")), Text("name", "tower"));
        IRequest[] requests = [package.LoadAsync("tower", typeof(SceneObject)), package.LoadAsync("name", typeof(TextAsset))];
        package.Unload(false);
        foreach (var request in requests) Until(request);
        Assert.Empty(warnings);
    }

    public override void Dispose()
    {
        Log.OnMain -= Note;
        base.Dispose();
    }

    /// <summary>
    /// Takes the JSON as it is, past the checks that AssetEntry.Template makes when it writes a
    /// tree.
    /// </summary>
    private static AssetEntry Template(string name, string json) => new(name, nameof(SceneObject), Encoding.UTF8.GetBytes(json));

    private void Note(string text, string stack, LogKind kind)
    {
        if (kind != LogKind.Log) warnings.Add(text);
    }

    /// <summary>Lacks the mark that lets it lie in packages.</summary>
    private sealed class Rope : Tool;
}
