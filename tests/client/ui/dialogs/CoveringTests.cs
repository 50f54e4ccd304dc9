/*
 * Checks which dialogs and how much of the scene remain visible when dialogs overlap, by reading
 * pixels from the rendered picture. Each test builds a stage with coloured buttons at chosen
 * offsets, opens dialogs through script messages and compares the three points that Seen samples.
 * Buttons are 100 wide around 200 plus their offset, so the points tell which dialogs are drawn
 * and which lies on top.
 */
using Engine;
using zub;

namespace Client.Tests.ui.dialogs;

/// <summary>What the player sees of dialogs that cover each other and the scene.</summary>
[Collection("engine")]
public sealed class CoveringTests
{
    /// <summary>
    /// The camera's background, a colour that no dialog has, so a blue point means that the scene
    /// shows through.
    /// </summary>
    private static readonly Color sea = new(0, 0, 1, 1);

    [Fact]
    public void A_full_screen_dialog_takes_the_place_of_all_below_until_it_closes()
    {
        // Red covers 150 to 250 and Green 200 to 300, so 170 meets Red alone and 225 meets both.
        // Cover lies at 10 to 110, away from all the points, so they turn black while it is up.
        using var stage = new DialogStage(
            RunMode.Window,
            ("Red", new Color(1, 0, 0, 1), 0, ""),
            ("Green", new Color(0, 1, 0, 1), 50, ""),
            ("Cover", new Color(1, 1, 0, 1), -140, "fullscreen = true"));
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Background = sea;
        CameraManager.MainCamera = camera;

        stage.Show("Red", "Green");
        Assert.Equal((sea, new Color(1, 0, 0, 1), new Color(0, 1, 0, 1)), Seen());
        stage.Show("Cover");
        Assert.Equal((Color.Black, Color.Black, Color.Black), Seen());
        // As for a scene of a story.
        stage.State.DoString("Teskor.LuaMessenger.Broadcast('ui.no.display.all.dialog')");
        // Hiding all dialogs brings the scene back although Cover is still open; the second
        // message restores the cover's effect.
        Assert.Equal((sea, sea, sea), Seen());
        stage.State.DoString("Teskor.LuaMessenger.Broadcast('ui.yes.display.all.dialog')");
        Assert.Equal((Color.Black, Color.Black, Color.Black), Seen());
        stage.Hide("Cover");
        Assert.Equal((sea, new Color(1, 0, 0, 1), new Color(0, 1, 0, 1)), Seen());
    }

    [Fact]
    public void Closing_brings_back_what_lies_above_the_next_full_screen_dialog()
    {
        using var stage = new DialogStage(
            RunMode.Window,
            ("Red", new Color(1, 0, 0, 1), 0, ""),
            ("Cover", new Color(1, 1, 0, 1), -140, "fullscreen = true"),
            ("Green", new Color(0, 1, 0, 1), 50, ""),
            ("Top", new Color(0, 1, 1, 1), 140, "fullscreen = true"));
        stage.Show("Red", "Cover", "Green", "Top");
        Assert.Equal((Color.Black, Color.Black, Color.Black), Seen());
        stage.Hide("Top");
        // Green was opened after Cover and returns, while Red and the scene below Cover stay
        // hidden.
        Assert.Equal((Color.Black, Color.Black, new Color(0, 1, 0, 1)), Seen());
        Assert.Equal(new Color(1, 1, 0, 1), Runner.Picture().Pixel(60, 300));
    }

    [Fact]
    public void A_dialog_of_a_higher_band_stays_above_one_that_opens_later()
    {
        using var stage = new DialogStage(
            RunMode.Window,
            ("High", new Color(1, 1, 0, 1), 50, "layerType = 3"),
            ("Late", new Color(0, 1, 0, 1), 0, ""));
        stage.Show("High", "Late");
        Assert.Equal((Color.Black, new Color(0, 1, 0, 1), new Color(1, 1, 0, 1)), Seen());
        // Reading the log empties it, so that only the tap is heard below.
        _ = stage.Log;
        // Both buttons lie under 225; only the one on top may receive the click.
        DialogStage.Tap(225, 300);
        Assert.Equal("High gift clicked", stage.Log);
    }

    /// <summary>The scene, the first dialog alone, and where the second lies over it.</summary>
    private static (Color Scene, Color First, Color Both) Seen()
    {
        // Two frames pass so that pending changes to the stack are in the picture.
        Runner.Ticks(2);
        var picture = Runner.Picture();
        return (picture.Pixel(200, 50), picture.Pixel(170, 300), picture.Pixel(225, 300));
    }
}
