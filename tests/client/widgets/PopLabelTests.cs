/*
 * Checks the labels that MessageBox2 lets fly out beside an object: their places, colours, reuse
 * and end. Label builds the prefab in code and the store offers it under a package path; the
 * labels made from it appear as children of layer, where Labels reads them. MessageBox2 and
 * CameraManager hold static state, so Dispose clears it before it ends the store.
 */
using System.Numerics;
using Client.Tests.res;
using Engine;
using Gallery;
using zub;

namespace Client.Tests.widgets;

/// <summary>Gains and losses that fly out beside something.</summary>
[Collection("engine")]
public sealed class PopLabelTests : IDisposable
{
    private readonly Store store = new(("prefab02/common/lableuipop.qpk", [], Label));
    private readonly SceneObject layer;
    private readonly SceneObject hero = new("hero");

    public PopLabelTests()
    {
        var eye = Shapes.Put<Camera>("eye", new Vector3(0, 0, -10));
        layer = Panel.OpenOver(eye).Object;
        layer.Add<MessageBox2>();
        Runner.Tick();
    }

    /// <summary>
    /// Evaluated at each use, so it gives the children of that moment, inactive ones too.
    /// </summary>
    private IEnumerable<LableUIPop> Labels => Enumerable.Range(0, layer.Transform.ChildCount).Select(i => layer.Transform.Child(i).Object.Get<LableUIPop>()!);

    public void Dispose()
    {
        MessageBox2.Forget();
        (CameraManager.MainCamera, CameraManager.UICamera) = (null, null);
        store.Dispose();
    }

    [Fact]
    public void Texts_that_come_at_once_stand_below_each_other_and_labels_serve_again()
    {
        MessageBox2.ShowUIPop("+1", hero);
        MessageBox2.ShowUIPop("+2", hero, 0, true);
        MessageBox2.ShowUIPop("-3", hero, 0, false);
        // X is left out because the labels are about to fly sideways; each text stands 70 below
        // the one before.
        Assert.Equal([(0, -450), (0, -520), (0, -590)], Labels.Select(label => Place(label) with { X = 0 }));
        Pass(1.1f);
        Assert.Equal([(300, -450), (300, -520), (300, -590)], Labels.Select(Place));
        Assert.Equal(["2BFF0E", "2BFF0E", "D62418"], Labels.Select(label => Hex(label.txt.Color)));
        Pass(3);
        Assert.DoesNotContain(Labels, label => label.Object.ActiveSelf);

        MessageBox2.ShowSkillUIPop("flood", "", hero);
        Assert.Equal((true, false, "flood"), (Labels.First().skill.ActiveInTree, Labels.First().txt.Enabled, Labels.First().skilltxt.text));
        // No frame passes after flood, so the first label still shows it. After Init that label is
        // taken again and has to swap its skill part for plain text, while the count stays at
        // three.
        MessageBox2.Init();
        MessageBox2.ShowUIPop("+4", hero);
        Assert.Equal((3, false, true), (Labels.Count(), Labels.First().skill.ActiveInTree, Labels.First().txt.Enabled));
    }

    [Fact]
    public void Nothing_is_said_over_what_lies_behind_the_player_or_has_gone()
    {
        // The eye stands at -10 and sees the hero at 0, so -20 lies behind it.
        hero.Transform.Position = new Vector3(0, 0, -20);
        MessageBox2.ShowSkillUIPop("flood", "", hero);
        Life.DestroyNow(hero);
        MessageBox2.ShowUIPop("+1", hero);
        Assert.Empty(Labels);
    }

    [Fact]
    public void The_next_game_makes_labels_of_its_own()
    {
        MessageBox2.ShowUIPop("+1", hero);
        MessageBox2.Forget();
        // Forgotten labels leave the layer by the next frame.
        Runner.Tick();
        Assert.Empty(Labels);
        MessageBox2.ShowUIPop("+1", hero);
        Assert.Single(Labels);
    }

    private static AssetEntry Label()
    {
        var label = SceneObject.Template("LableUIPop", rect: true).Add<LableUIPop>();
        label.txt = Part("Words").Add<UiText>();
        label.skill = Part("Skill");
        (label.SkillImg, label.skilltxt) = (Part("Sign").Add<Image>(), label.skill.Add<UiText>());
        return AssetEntry.Template(label.Object);

        SceneObject Part(string name) => SceneObject.Template(name, label.Object, rect: true);
    }

    private static (int X, int Y) Place(LableUIPop label) => ((int)MathF.Round(label.Transform.LocalPosition.X), (int)MathF.Round(label.Transform.LocalPosition.Y));

    private static string Hex(Color32 color) => $"{color.R:X2}{color.G:X2}{color.B:X2}";

    /// <summary>
    /// Counts 30 frames to the second: 1.1 seconds make 33.
    /// </summary>
    private static void Pass(float seconds) => Runner.Ticks((int)(seconds * 30));
}
