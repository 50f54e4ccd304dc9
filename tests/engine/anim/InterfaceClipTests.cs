/*
 * Checks that a Button with PressLook.Animation shows its state through an Animator on the same
 * object. The graph is written as JSON, packed and loaded again, so its reading is covered as
 * well. Pointer events and Interactable make the button set the triggers Normal, Pressed or
 * Disabled, and the clips then move, fade or hide the child named icon. The look function runs two
 * ticks and returns the icon's place, alpha and active flag as text.
 */
using System.Numerics;
using System.Text;
using Engine.Tests.assets;

namespace Engine.Tests.anim;

/// <summary>
/// The Path "icon" in the tracks has to match the child's name in the test.
/// </summary>
[Collection("engine")]
public sealed class InterfaceClipTests : PackageFixture
{
    private const string Graph = """
        {
          "Parameters": [{ "Name": "Normal", "Kind": "Trigger" }, { "Name": "Pressed", "Kind": "Trigger" }, { "Name": "Disabled", "Kind": "Trigger" }],
          "Clips": [
            { "Name": "down", "Length": 0.1, "Tracks": [
              { "Path": "icon", "Field": "position", "Curves": [null, { "keys": [[0, 0, -100, -100], [0.1, -10, -100, -100]] }] },
              { "Path": "icon", "Component": "Engine.Image", "Field": "Color", "Curves": [null, null, null, { "keys": [[0, 0.5, 0, 0]] }] } ] },
            { "Name": "off", "Length": 1, "Tracks": [{ "Path": "icon", "Field": "active", "Curves": [{ "keys": [[0, 0, 0, 0]] }] }] } ],
          "Layers": [{ "Name": "Base Layer",
            "States": [{ "Name": "Normal" }, { "Name": "Pressed", "Clip": "down" }, { "Name": "Disabled", "Clip": "off" }],
            "Transitions": [
              { "To": "Normal", "Conditions": [{ "Parameter": "Normal" }] },
              { "To": "Pressed", "Conditions": [{ "Parameter": "Pressed" }] },
              { "To": "Disabled", "Conditions": [{ "Parameter": "Disabled" }] } ] }]
        }
        """;

    [Fact]
    public void A_button_shows_by_its_animator_that_it_is_pressed_or_disabled()
    {
        var package = Pack("game", "buttons.qpk", new AssetEntry("button", nameof(AnimatorGraph), Encoding.UTF8.GetBytes(Graph)));
        var button = new SceneObject("button", rect: true).Add<Button>();
        var icon = new SceneObject("icon", button.Transform, rect: true).Add<Image>();
        icon.Object.Rect!.anchoredPosition = new Vector2(5, 0);
        button.Look = PressLook.Animation;
        button.Object.Add<Animator>().Graph = (AnimatorGraph)package.Load("button", typeof(AnimatorGraph))!;
        var look = () =>
        {
            // The first tick takes the transition and the second plays 0.05 s of the clip: y falls
            // from 0 to -10 in 0.1 s, so it stands at -5. The null curve for x leaves the 5.
            Runner.Tick(0.05f);
            Runner.Tick(0.05f);
            var place = icon.Object.Rect!.anchoredPosition;
            return FormattableString.Invariant($"{place.X:0.#} {place.Y:0.#} {icon.Color.A:0.#} {icon.Object.ActiveSelf}");
        };

        Assert.Equal("5 0 1 True", look());
        button.OnPointerDown(new PointerEvent(null));
        Assert.Equal("5 -5 0.5 True", look());
        button.OnPointerUp(new PointerEvent(null));
        // Normal has no clip, so the values from before the press have to come back by themselves.
        Assert.Equal("5 0 1 True", look());
        button.Interactable = false;
        Assert.Equal("5 0 1 False", look());
        button.Object.SetActive(false);
        button.Object.SetActive(true);
        // Reactivation restarts the animator, so the button has to tell it again that it is
        // disabled; otherwise the icon would be visible.
        Assert.Equal("5 0 1 False", look());
        button.Interactable = true;
        Assert.Equal("5 0 1 True", look());
    }
}
