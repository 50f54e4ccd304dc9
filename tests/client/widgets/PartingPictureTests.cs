/*
 * Tests PartingPicture, which keeps what was seen last and fades it out over what comes next. Both
 * tests lay it over a plain coloured image, call Keep, draw one frame while the old colour is
 * still there, then call Fade and change the colour. The result is read from the middle pixel of a
 * window of 60 by 60.
 */
using Engine;
using Gallery;

namespace Client.Tests.widgets;

[Collection("engine")]
public sealed class PartingPictureTests : IDisposable
{
    public PartingPictureTests()
    {
        Runner.Close();
        Runner.Open(RunMode.Window, 60, 60, "");
    }

    public void Dispose() => Runner.Close();

    [Fact]
    public void What_was_seen_last_fades_over_what_comes_also_when_the_next_change_comes_meanwhile()
    {
        var canvas = Panel.Open().Transform;
        var place = canvas.Child(0).Object.Get<Image>()!;
        var parting = Panel.Put<RawImage>(canvas, 0, 0, Catalogue.Width, Catalogue.Height).Object.Add<PartingPicture>();
        place.Color = new Color(1, 0, 0, 1);
        parting.Keep();
        Runner.Tick(0.01f);

        Change(new Color(0, 1, 0, 1));
        Assert.True(Seen() is { R: > 0.9f, G: < 0.1f }, "The next place came as a cut.");
        // Half of the 0.2 seconds, so red and green are mixed about evenly.
        Runner.Ticks(10, 0.01f);
        Assert.True(Seen() is { R: > 0.3f and < 0.7f, G: > 0.3f and < 0.7f });

        // Kept in mid-fade, the picture is the mixture and not pure green, so red must still be
        // seen after the second change.
        parting.Keep();
        Runner.Tick(0.01f);
        Change(new Color(0, 0, 1, 1));
        Assert.True(Seen() is { R: > 0.3f, G: > 0.3f, B: < 0.1f }, "The second change was a cut.");
        Runner.Ticks(30, 0.01f);
        Assert.True(Seen() is { R: < 0.01f, G: < 0.01f, B: > 0.99f });

        void Change(Color to)
        {
            parting.Fade(0.2f);
            place.Color = to;
            Runner.Tick(0.001f);
        }
    }

    [Fact]
    public void A_picture_that_has_less_than_no_time_to_fade_is_gone_at_once()
    {
        var canvas = Panel.Open().Transform;
        var place = canvas.Child(0).Object.Get<Image>()!;
        var parting = Panel.Put<RawImage>(canvas, 0, 0, Catalogue.Width, Catalogue.Height).Object.Add<PartingPicture>();
        place.Color = new Color(1, 0, 0, 1);
        parting.Keep();
        Runner.Tick(0.01f);
        // A negative time must count as already over and not leave the red standing.
        parting.Fade(-0.2f);
        place.Color = new Color(0, 1, 0, 1);
        Runner.Ticks(2, 0.01f);
        Assert.True(Seen() is { R: < 0.01f, G: > 0.99f });
    }

    private static Color Seen() => Runner.Picture().Pixel(30, 30);
}
