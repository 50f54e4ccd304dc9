/*
 * Tests a mask that covers three buttons and lets clicks through a hole over its target, which is
 * a rectangle of the interface or a body in the scene. Clicks tries the living buttons in turn and
 * returns the numbers of those that heard it, so "0 2" means that button 1 was blocked or gone.
 * Bodies are seen through the static main camera, which a test has to set up before it places them
 * with BodyBehind.
 */
using System.Numerics;
using Engine;
using Gallery;
using zub;

namespace Client.Tests.ui;

/// <summary>What a player can click while the guide dims the screen.</summary>
[Collection("engine")]
public sealed class GuideMaskTests : IDisposable
{
    private readonly Headless frames = new();
    private readonly Button[] buttons;
    private readonly GuideMask mask;
    private readonly List<int> clicked = [];

    public GuideMaskTests()
    {
        (buttons, mask) = GuideMasks.Put(Panel.Open().Transform);
        for (var i = 0; i < buttons.Length; i++)
        {
            // The handler needs a variable of its own for each round; with i itself, all handlers
            // would report the value that i has after the loop.
            var number = i;
            buttons[i].Clicked.Add(() => clicked.Add(number));
        }
    }

    public void Dispose()
    {
        // The main camera is static and would otherwise still be there for the next test, one of
        // which relies on having none.
        CameraManager.MainCamera = null;
        frames.Dispose();
    }

    [Fact]
    public void Only_the_target_can_be_clicked_wherever_it_goes()
    {
        Assert.Equal("", Clicks());
        mask.SetTarget(buttons[1].Object.Rect!);
        Assert.Equal("1", Clicks());
        buttons[1].Object.Rect!.anchoredPosition += new Vector2(0, -500);
        Assert.Equal("1", Clicks());
        mask.ClearTarget();
        // Clearing the target shuts the hole but keeps the mask, so nothing can be clicked. This
        // differs from a target that is destroyed or switched off, which opens the whole screen.
        Assert.Equal("", Clicks());
    }

    [Fact]
    public void A_target_that_is_gone_does_not_lock_the_player_out()
    {
        mask.SetTarget(buttons[1].Object.Rect!);
        Life.DestroyNow(buttons[1].Object);
        Runner.Tick();
        Assert.Equal("0 2", Clicks());
        mask.SetTarget(buttons[0].Object.Rect!);
        Assert.Equal("0", Clicks());
    }

    /// <summary>A row that went back to its pool, or a part of a dialog that waits below another.</summary>
    [Fact]
    public void A_target_that_is_switched_off_holds_nobody_up_until_it_is_shown_again()
    {
        var row = new SceneObject("row", buttons[1].Transform.Parent, rect: true);
        buttons[1].Transform.SetParent(row.Transform);
        mask.SetTarget(buttons[1].Object.Rect!);
        // The new row was added after the mask and would lie above it, so the mask is moved to the
        // end of its siblings. Switching off the row instead of the button leaves the button's own
        // flag on, so the mask has to look at the parents too.
        mask.Transform.Index = 99;
        row.SetActive(false);
        Assert.Equal("0 2", Clicks());
        row.SetActive(true);
        Assert.Equal("1", Clicks());
    }

    [Fact]
    public void Bodies_in_the_scene_share_one_hole()
    {
        mask.AddTarget(BodyBehind(0));
        // Without a camera a body has no place on the screen, so it opens no hole.
        Assert.Equal("", Clicks());
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -10);
        CameraManager.MainCamera = camera;
        mask.AddTarget(BodyBehind(0));
        Assert.Equal("0", Clicks());
        mask.AddTarget(BodyBehind(2));
        // Button 1 has no body behind it, but the one hole that spans the bodies at 0 and 2 covers
        // it as well.
        Assert.Equal("0 1 2", Clicks());
        mask.SetTarget(BodyBehind(2));
        Assert.Equal("2", Clicks());
    }

    [Fact]
    public void A_body_can_be_seen_and_clicked_in_a_window_of_another_size()
    {
        var camera = CameraManager.MainCamera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -10);
        var body = BodyBehind(0);
        mask.SetTarget(body);
        var drawn = mask.Object.Add<HoleCorners>();
        (Screen.Width, Screen.Height) = (1600, 900);
        Runner.Ticks(3);
        var place = camera.WorldToScreen(body.Transform.Position) with { Z = 0 };
        // False means that the mask does not catch a press at this place, so it goes through to
        // what lies below.
        Assert.False(mask.IsRaycastLocationValid(new Vector2(place.X, place.Y), null));
        Assert.True(Vector3.Distance(place, mask.Transform.PointToWorld(drawn.Middle)) < 2);
    }

    /// <summary>A small body that the camera sees where a button lies.</summary>
    private BoxCollider BodyBehind(int button)
    {
        var body = new SceneObject("body").Add<BoxCollider>();
        body.Size = new Vector3(0.2f);
        // Without a camera the body stays where it was made. Otherwise it is put 10 units along
        // the ray through the button's place on the screen.
        if (!CameraManager.MainCamera.Alive()) return body;
        var ray = CameraManager.MainCamera.ScreenRay(buttons[button].Transform.Position);
        body.Transform.Position = ray.Origin + ray.Direction * 10;
        return body;
    }

    /// <summary>The numbers of the buttons that hear of it when all are clicked.</summary>
    private string Clicks()
    {
        clicked.Clear();
        foreach (var button in buttons.Where(button => button.Alive())) frames.Click(button.Object);
        return string.Join(' ', clicked);
    }

    /// <summary>Sees where the mask is cut out.</summary>
    private sealed class HoleCorners : UiComponent, IMeshModifier
    {
        public Vector3 Middle { get; private set; }

        /// <summary>
        /// The midpoint of two opposite corners is the centre of the hole: (10, 10) and (30, 50)
        /// give (20, 30).
        /// </summary>
        public void ModifyMesh(UiMesh m) => Middle = (m[4].Position + m[6].Position) / 2;
    }
}
