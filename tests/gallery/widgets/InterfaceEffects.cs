/*
 * Shows interface effects in a scrolling list, around cards and on button presses, before drifting
 * clouds. Build starts the first screens for their UIRoot, hides its first child and puts a screen
 * of its own there. The clouds need no packages opened by the loader, while the list, the cards
 * and the touch effect wait for OpenGame to call back. Effects go through the shared
 * UIEffectLayer, and the clouds have a separate camera whose texture fills the backdrop.
 */
using System.Numerics;
using Gallery.Screens;
using uiext;
using zub;
using zub.evt;
using zub.ui.common;

namespace Gallery;

/// <summary>Effects on parts of the interface, before a backdrop of clouds. Every press plays the touch effect.</summary>
public static class InterfaceEffects
{
    /// <summary>
    /// Together 1560 units of content, against a view 616 high, so the list has something to
    /// scroll.
    /// </summary>
    private const int Rows = 12, RowHeight = 130;

    /// <summary>
    /// Used both as the layer of the sky's objects and as the one bit in the camera's mask; the two
    /// must stay the same, or the clouds vanish from the picture.
    /// </summary>
    private const int CloudLayer = 20;

    [GalleryScene("interface-effects")]
    public static void Build()
    {
        FirstScreens.Start();
        var root = SceneObject.Find("UIRoot")!;
        root.Transform.Child(0).Object.SetActive(false);
        // All parts stand as on the game's screen, in the middle of any other.
        var screen = new SceneObject("screen", root.Transform, rect: true) { Layer = root.Layer };
        screen.Rect!.sizeDelta = new Vector2(Catalogue.Width, Catalogue.Height);
        PutClouds(root);
        // The clouds were added to the root after the screen and would cover it; moving the screen
        // to the end brings it back to the front.
        screen.Transform.SetLast();
        OwnPackages.OpenGame(() =>
        {
            // Sent only now that the packages are open, before the list and the cards add their
            // own effects.
            Messenger.Broadcast(UILayerEvent.PLAY_TOUCH_SCREEN_EVENT);
            PutList(screen.Transform);
            PutCards(screen.Transform);
        });
    }

    /// <summary>Icons in a list: on every other one an effect that is cut off with the list, between them one that follows from outside.</summary>
    private static void PutList(Transform screen)
    {
        var frame = Panel.PutImage(screen, Panel.Frame, 60, 60, 630, 640, ImageKind.Sliced);
        var view = Panel.Put<ClipMask>(frame.Transform, 12, 12, 606, 616).Object.Rect!;
        var content = new SceneObject("content", view, rect: true).Rect!;
        (content.anchorMin, content.anchorMax, content.pivot) = (new(0.5f, 1), new(0.5f, 1), new(0.5f, 1));
        // Anchors and pivot are at the top middle, so this height extends downwards from the upper
        // edge of the view.
        content.sizeDelta = new Vector2(606, Rows * RowHeight);
        var scroll = frame.Object.Add<ScrollRectEx>();
        (scroll.Content, scroll.Viewport, scroll.Horizontal) = (content, view, false);
        for (var row = 0; row < Rows; row++)
        {
            var icon = Panel.PutImage(content, null, 60, row * RowHeight + 15, 100, 100);
            icon.Object.Name = "icon";
            // The twelve rows take keeper_01 to keeper_12; the remainder would start again at
            // keeper_01 after 24 rows.
            SpritePool.instance.SetSprite("atlas/keepers.qpk", $"keeper_{row % 24 + 1:00}", icon, false);
            Panel.PutText(content, row % 2 == 0 ? "在列表里" : "跟随图标", 220, row * RowHeight + 35, 300, 60, 32);
            var effects = UIEffectLayer.instance!;
            // Even rows put the effect on the icon itself, odd rows on a stub that the effect
            // layer makes for the icon. Both are given the view as their mask object.
            var target = row % 2 == 0 ? icon.Object : effects.AddStub(icon.Object, default, Vector3.One, Quaternion.Identity);
            effects.Add("fx/ui_glow", target, default, Vector3.One, Quaternion.Identity, effectMaskGo: view.Object);
        }
    }

    /// <summary>Effects above and below a card, and the focus that its followers need.</summary>
    private static void PutCards(Transform screen)
    {
        foreach (var (text, x, isBelow) in (ReadOnlySpan<(string, float, bool)>)[("上面", 90, false), ("下面", 420, true)])
        {
            var card = Panel.PutImage(screen, Panel.Frame, x, 790, 240, 200, ImageKind.Sliced);
            // The card gets a sorting order of its own, so that an effect can be placed above or
            // below it.
            var canvas = card.Object.Add<Canvas>();
            (canvas.OverrideSorting, canvas.SortingOrder) = (true, 10);
            Panel.PutText(card.Transform, text, 0, 0, 240, 200, 40).Alignment = 4;
            var effects = UIEffectLayer.instance!;
            var scale = new Vector3(2.2f);
            if (isBelow) effects.AddBelow("fx/ui_glow", card.Object, default, scale, Quaternion.Identity);
            else effects.Add("fx/ui_glow", card.Object, default, scale, Quaternion.Identity);
        }
        // The message goes down from the screen, which holds the list and the cards, so it reaches
        // parts beneath it and not the backdrop.
        Press(screen, "失去焦点", 60, () => screen.Object.SendDown("OnBlur"));
        Press(screen, "得到焦点", 275, () => screen.Object.SendDown("OnFocus"));
        Press(screen, "奖励", 490, () => UIEffectLayer.instance!.Add("fx/ui_gain", screen.Object, new(0, -400, 0), Vector3.One, Quaternion.Identity, destroytime: 1.2f));
    }

    private static void Press(Transform screen, string text, float x, Action pressed)
    {
        var button = Panel.PutImage(screen, Panel.Frame, x, 1130, 200, 90, ImageKind.Sliced);
        Panel.PutText(button.Transform, text, 0, 0, 200, 90, 32).Alignment = 4;
        button.Object.Add<Button>().Clicked.Add(pressed);
    }

    /// <summary>A camera of its own films clouds that drift far beside everything.</summary>
    private static void PutClouds(SceneObject root)
    {
        var back = new SceneObject("clouds", root.Transform, rect: true) { Layer = root.Layer };
        (back.Rect!.anchorMin, back.Rect.anchorMax, back.Rect.sizeDelta) = (Vector2.Zero, Vector2.One, default);
        var image = back.Add<RawImage>();
        image.TakesPointer = false;
        // Must come before the camera is set up: the camera's target is read from the image's
        // texture, and nothing else here provides one.
        back.Add<CloudBack>().Show();

        var sky = new SceneObject("sky") { Layer = CloudLayer };
        // Far from the origin, so that the clouds do not drift through other things; they hang
        // under this object and move along with it.
        sky.Transform.Position = new Vector3(5000, 0, 0);
        var camera = sky.Add<Camera>();
        (camera.Orthographic, camera.CullingMask, camera.Background) = (true, 1 << CloudLayer, Shapes.Night);
        camera.Target = (RenderTexture)image.Texture!;
        var clouds = new SceneObject("clouds", sky.Transform) { Layer = CloudLayer }.Add<ParticleSystem>();
        // Ten units in front of the camera, which sits at the parent's own place.
        clouds.Transform.LocalPosition = new Vector3(0, 0, 10);
        clouds.Shared = GameContent.Load<Material>("res/fx/common", "fx_smoke");
        (clouds.Rate, clouds.Life, clouds.StartSize, clouds.StartColor) = (3, new(9, 12), 6, new Color(0.45f, 0.55f, 0.75f, 0.35f));
        (clouds.Shape, clouds.Box, clouds.Spin) = (ParticleShape.Box, new(8, 12, 1), new(-8, 8));
        // Opacity rises from 0 to full at half of a particle's life and sinks back to 0, so that
        // clouds neither pop up nor break off.
        clouds.ColorOverLife = [new ColorKey { Color = new Color(1, 1, 1, 0) }, new ColorKey { Time = 0.5f, Color = Color.White }, new ColorKey { Time = 1, Color = new Color(1, 1, 1, 0) }];
        // Runs the system 60 * 0.2 = 12 seconds ahead, as long as the longest life, so the sky is
        // already filled when it first shows.
        for (var i = 0; i < 60; i++) clouds.Advance(0.2f);
        clouds.Play();
    }
}
