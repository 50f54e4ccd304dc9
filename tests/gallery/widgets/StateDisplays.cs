/*
 * Shows parts whose look follows a state: toggles that switch pictures, texts coloured by index, a
 * list of frames, and texts that run because their view is too small. Build passes Fill to
 * OwnPackages.OpenGame; Fill calls PutSwitch for the toggles, PutMarquee for the running texts,
 * and places the rest itself. In PutSwitch the State of the SwitchGroup is shared by the three
 * toggles, which write it from their handlers.
 */
using System.Numerics;
using Model;
using ui.ext;
using uiext;
using zub.ui.ext;

namespace Gallery;

/// <summary>Parts that show a state, a colour of the game's table, or more than they have room for.</summary>
internal static class StateDisplays
{
    private static readonly string[] seasons = ["春汛", "夏夜", "秋雾"];

    [GalleryScene("state-displays")]
    private static void Build()
    {
        var canvas = Panel.Open().Transform;
        OwnPackages.OpenGame(() => Fill(canvas));
    }

    private static void Fill(Transform canvas)
    {
        PutSwitch(canvas);

        Label(canvas, "色表", 480);
        for (var i = 0; i < 5; i++)
        {
            var text = Panel.PutText(canvas, $"{i} 号色", 220 + i * 100, 480, 100, 60, 30).Object;
            // A text takes its colour when it appears.
            text.SetActive(false);
            // The index has to be set while the object is off, since the text is switched on right
            // after.
            text.Add<TextDecorator>().Index = i;
            text.SetActive(true);
        }

        Label(canvas, "帧图", 620);
        var frames = Panel.PutImage(canvas, Panel.Arrow, 230, 600, 100, 100).Object.Add<UIFrameImages>();
        frames.m_spriteList = [Panel.Arrow, Shapes.Disc, Shapes.Square, Panel.Frame];

        Label(canvas, "横幅", 770);
        // Some thirty-six characters at size 30 need about 1080 across, more than twice the view's
        // 490, so the line has to run sideways.
        PutMarquee(canvas, "今夜灯屿港有灯会，一百盏新灯将在午夜同时点亮，请各位守灯人早些来到码头。", 770, 60, UIMarqueue.Direction.Horizontal);
        Label(canvas, "公告", 910);
        // Five lines at size 30 need at least 150, more than the height of 130, so this one runs
        // upwards or downwards instead.
        PutMarquee(canvas, "一、北礁的灯塔已经修好。\n二、集市的灯油降价了。\n三、雾季将至，出海请结伴。\n四、丢失的小船已经找到。\n五、晚安，群岛。", 910, 130, UIMarqueue.Direction.Vertical);
    }

    /// <summary>Three toggles, each with a picture and a colour of its own while it is on, and what belongs to each.</summary>
    private static void PutSwitch(Transform canvas)
    {
        var group = Panel.PutImage(canvas, Panel.Frame, 40, 180, 670, 220, ImageKind.Sliced).Object.Add<SwitchGroup>();
        var toggles = group.Object.Add<ToggleGroup>();
        for (var i = 0; i < seasons.Length; i++)
        {
            // The handler below needs a copy: a for loop has one i for all rounds, and the
            // handlers would later read it as 3.
            var state = i;
            var picture = Panel.PutText(group.Transform, seasons[i] + "的群岛", 0, 80, 670, 60, 44);
            picture.Alignment = 4;
            // Ties the text for a season to the state of the same number, so the order of seasons
            // sets the order of states.
            group.StateObjs[i] = [picture.Object];

            // Toggles start at 40, 267 and 494 with a width of 216, so the last ends at 710, flush
            // with the frame below.
            var back = Panel.Put<ToggleImage>(canvas, 40 + i * 227, 70, 216, 90);
            (back.Sprite, back.sprite2, back.Kind) = (Panel.Frame, Panel.ChosenFrame, ImageKind.Sliced);
            var label = Panel.PutText(back.Transform, seasons[i], 0, 15, 216, 60, 34);
            label.Alignment = 4;
            var colour = back.Object.Add<TextColorToggle>();
            (colour.target, colour.selected, colour.normal) = (label, Shapes.Night, Shapes.Warm);
            // The press look is off because the picture and the label's colour already show the
            // state through the handlers below.
            var toggle = back.Object.Add<Toggle>();
            (toggle.Group, toggle.Look) = (toggles, PressLook.None);
            toggle.Changed.Add(back.Toggle);
            toggle.Changed.Add(colour.onChange);
            // A toggle that goes off writes back the state as it stands, so it does not matter
            // whether the old one goes off before or after the new one goes on. Going from 0 to 2,
            // toggle 0 leaves the state alone and toggle 2 writes 2.
            toggle.Changed.Add(on => group.State = on ? state : group.State);
            // Comes after the handlers, so that switching on the first toggle also reaches
            // picture, colour and state.
            toggle.On = i == 0;
        }
    }

    /// <summary>
    /// Puts a text into a clipped view and lets it run there; way decides the direction, and the
    /// view's width is fixed at 490.
    /// </summary>
    private static void PutMarquee(Transform canvas, string words, float y, float height, UIMarqueue.Direction way)
    {
        var view = Panel.Put<ClipMask>(canvas, 220, y, 490, height).Object.Rect!;
        var text = Panel.PutText(view, words, 0, 0, 0, 0, 30);
        // Measured once the words and the font size are set, as the size depends on both. The text
        // then gets that size and moves by half of it to the right and down: 1000 by 40 goes to
        // (500, -20).
        var size = new Vector2(text.preferredWidth, text.preferredHeight);
        (text.Object.Rect!.sizeDelta, text.Object.Rect.anchoredPosition) = (size, new Vector2(size.X, -size.Y) / 2);
        var marquee = view.Object.Add<UIMarqueue>();
        (marquee.Content, marquee.Viewport, marquee.Orientation) = (text.Object.Rect, view, way);
        (marquee.Speed, marquee.Duration) = (3, 1);
    }

    private static void Label(Transform canvas, string text, float y) => Panel.PutText(canvas, text, 60, y, 160, 60, 30);
}
