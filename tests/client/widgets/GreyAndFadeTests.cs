/*
 * Checks greying, the fading of groups and the fading of a picture's edges. Tests about looks open
 * a window and compare colours at fixed points; the others run without one and read the state of
 * the parts. GrayObject works together with the group's Grey and with the outline, which is off
 * while the button is grey and must come back afterwards. Each test opens the runner in the mode
 * it needs, and the class closes it before and after.
 */
using Engine;
using Gallery;
using static Gallery.PicturePoints;

namespace Client.Tests.widgets;

/// <summary>What grey, fading edges and fading groups look like; points are pixels from the upper left.</summary>
[Collection("engine")]
public sealed class GreyAndFadeTests : IDisposable
{
    public GreyAndFadeTests() => Runner.Close();

    public void Dispose() => Runner.Close();

    [Fact]
    public void A_grey_button_stays_grey_while_its_panel_fades()
    {
        Runner.Open(RunMode.Window, Catalogue.Width, Catalogue.Height, "");
        var (panel, buttons) = GreyAndFades.PutButtons(Panel.Open().Transform);
        panel.Alpha = 0.5f;
        var grey = buttons[0].Object.Add<GrayObject>();
        var outline = buttons[0].Object.GetDown<OutlineEffect>()!;
        grey.SetGray(true);
        var seen = Shown();
        Assert.False(outline.Enabled);
        // The range rules out black and white, which would also pass the next check for equal
        // channels.
        Assert.InRange(seen.R, 0.3f, 0.9f);
        Assert.True(Distance(seen, new Color(seen.R, seen.R, seen.R)) < 0.03f);

        Life.DestroyNow(grey);
        Assert.True(outline.Enabled && Distance(Shown(), Shapes.Coral) < 0.03f);
        panel.Alpha = 0.002f;
        Assert.True(Distance(Point(110, 160), Shapes.Night) < 0.02f);

        // What the button adds to the panel under it, at full strength.
        Color Shown()
        {
            // The first point shows the panel alone, the second the button on it. At alpha 0.5 the
            // seen colour is half button and half panel: with 0.2 under and 0.5 seen, the button
            // has 2 * 0.5 - 0.2 = 0.8. The sum holds for this alpha only.
            var (under, all) = (Point(80, 160), Point(110, 160));
            return new Color(all.R * 2 - under.R, all.G * 2 - under.G, all.B * 2 - under.B);
        }
    }

    [Fact]
    public void A_button_that_is_greyed_while_it_fades_in_stays_grey_and_so_does_its_copy_until_somebody_needs_it()
    {
        Runner.Open(RunMode.NoWindow, Catalogue.Width, Catalogue.Height, "");
        var (_, buttons) = GreyAndFades.PutButtons(Panel.Open().Transform);
        var button = buttons[0].Object;
        var group = button.Add<CanvasGroup>();
        group.Alpha = 0;
        group.Fade(1, 0.1f);
        // Greying starts while the fade is running, so the fade's steps must change the alpha and
        // leave the grey flag alone.
        button.Add<GrayObject>().SetGray(true);
        Runner.Ticks(30);
        Assert.Equal((1f, true), (group.Alpha, group.Grey));

        var copy = button.Copy(button.Transform.Parent);
        Assert.Equal((true, false), (copy.Get<CanvasGroup>()!.Grey, copy.GetDown<OutlineEffect>()!.Enabled));
        copy.Get<GrayObject>()!.SetGray(false);
        // The copy was made with its outline off, yet ungreying must turn it on: the copy has to
        // know that the outline was only switched off by the grey. The original stays as it was.
        Assert.Equal((false, true), (copy.Get<CanvasGroup>()!.Grey, copy.GetDown<OutlineEffect>()!.Enabled));
        Assert.Equal((true, false), (group.Grey, button.GetDown<OutlineEffect>()!.Enabled));
    }

    [Fact]
    public void Only_the_chosen_edges_of_a_picture_fade()
    {
        Runner.Open(RunMode.Window, Catalogue.Width, Catalogue.Height, "");
        var edges = GreyAndFades.PutFade(Panel.Open().Transform, 100, left: 0.25f, right: 0, top: 0, bottom: 0, power: 1);
        // Only the left edge has a width, so column 101 fades to the background, 160 lies past the
        // fade and 298, at the other side, keeps its full colour.
        Assert.True(Distance(Point(101, 430), Shapes.Night) < 0.05f);
        Assert.True(Distance(Point(160, 430), Shapes.Sea) < 0.05f);
        Assert.True(Distance(Point(298, 422), Shapes.Gold) < 0.05f);
        Life.DestroyNow(edges);
        Assert.True(Distance(Point(101, 430), Shapes.Sea) < 0.05f);
    }

    [Fact]
    public void Sprites_fade_with_the_nearest_group()
    {
        Runner.Open(RunMode.NoWindow, Catalogue.Width, Catalogue.Height, "");
        var outer = new SceneObject("outer").Transform;
        var (own, inner) = (Put(outer), new SceneObject("inner", outer).Transform);
        var other = Put(inner);
        inner.Object.Add<SpriteGroup>().alpha = 0.75f;
        var group = outer.Object.Add<SpriteGroup>();
        group.alpha = 0.25f;
        var late = Put(own.Transform);
        // The last sprite came after the group, so the group is told to gather its sprites again
        // on the next frame.
        group.forceRebuild = true;
        Runner.Tick();
        // The nearest group decides alone: the inner sprite has 0.75, not 0.75 * 0.25.
        Assert.Equal((0.25f, 0.25f, 0.75f), (own.Shared!.Color.A, late.Shared!.Color.A, other.Shared!.Color.A));
        Life.DestroyNow(group);
        // Removing the group gives the sprite its full alpha back and must leave it a living
        // material.
        Assert.Equal((true, 1f), (own.Shared.Alive(), own.Shared!.Color.A));

        static SpriteRenderer Put(Transform parent) => new SceneObject("sprite", parent).Add<SpriteRenderer>();
    }
}
