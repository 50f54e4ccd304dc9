/*
 * Shows buttons, toggles, a slider and input fields, with one text at the top that reports what
 * the player does. Build places the widgets through the Put methods, which assemble images and
 * texts, add the component to the outer image and return it. Build then attaches listeners that
 * write into the shared text. Starting values are set before the listeners are added, so the text
 * keeps its first words until someone acts.
 */
using System.Numerics;

namespace Gallery;

/// <summary>The widgets that a player presses, drags and writes in.</summary>
public static class Widgets
{
    [GalleryScene("widgets")]
    public static void Build()
    {
        var canvas = Panel.Open().Transform;
        var told = Panel.PutText(canvas, "按一下", 40, 40, 670, 50, 32);

        var button = PutButton(canvas, "开始", 40, 120);
        button.Clicked.Add(() => told.text = "开始 · Start");
        PutButton(canvas, "不可用", 275, 120).Interactable = false;
        // Here the group is locked and the button in it keeps its own Interactable, unlike the
        // button before, which is switched off itself.
        var locked = Panel.Put<CanvasGroup>(canvas, 510, 120, 200, 88);
        PutButton(locked.Transform, "锁定", 0, 0);
        locked.Interactable = false;

        var group = new SceneObject("choices").Add<ToggleGroup>();
        foreach (var (i, name) in new[] { "低", "中", "高" }.Index())
        {
            var toggle = PutToggle(canvas, name, 40 + i * 160, 250);
            (toggle.Group, toggle.On) = (group, i == 1);
            // A toggle that goes off writes the text back unchanged, so the name of the chosen one
            // survives whichever of the two reports first.
            toggle.Changed.Add(on => told.text = on ? "画质：" + name : told.text);
        }

        var slider = PutSlider(canvas, 40, 360, 0.6f);
        slider.Changed.Add(value => told.text = $"音量 {value:P0}");

        var field = PutField(canvas, 40, 440, "请输入名字", "");
        field.Changed.Add(text => told.text = "名字：" + text);
        field.Limit = 12;
        PutField(canvas, 40, 530, "", "A line that is much too long for the field it stands in, 写不下的一行");
    }

    public static Button PutButton(Transform parent, string name, float x, float y)
    {
        var image = Panel.PutImage(parent, Panel.Frame, x, y, 200, 88, ImageKind.Sliced);
        image.Color = new Color(1.4f, 1.4f, 1.4f);
        Panel.PutText(image.Transform, name, 0, 0, 200, 88, 32).Alignment = 4;
        return image.Object.Add<Button>();
    }

    private static Toggle PutToggle(Transform parent, string name, float x, float y)
    {
        var box = Panel.PutImage(parent, Panel.Frame, x, y, 60, 60, ImageKind.Sliced);
        var mark = Panel.PutImage(box.Transform, Shapes.Disc, 15, 15, 30, 30);
        mark.Color = Shapes.Gold;
        // The label begins 70 units from the left of a box 60 wide, so it lies outside the box. It
        // takes the pointer so that the words can be pressed too.
        var label = Panel.PutText(box.Transform, name, 70, 0, 80, 60, 28);
        (label.Alignment, label.TakesPointer) = (3, true);
        var toggle = box.Object.Add<Toggle>();
        toggle.Mark = mark;
        return toggle;
    }

    private static Slider PutSlider(Transform parent, float x, float y, float value)
    {
        var bar = Panel.PutImage(parent, Panel.Frame, x, y, 670, 40, ImageKind.Sliced);
        // The room is the bar less 8 units on every side, 654 by 24, and clips the fill to the
        // inside of the frame.
        var room = Panel.Put<ClipMask>(bar.Transform, 8, 8, 654, 24);
        var fill = Panel.PutImage(room.Transform, null, 0, 0, 0, 24);
        fill.Color = Shapes.Sea;
        var rect = (RectTransform)fill.Transform;
        (rect.anchorMin, rect.anchorMax, rect.offsetMin, rect.offsetMax) = (Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero);
        var slider = bar.Object.Add<Slider>();
        (slider.FillRect, slider.Value) = (rect, value);
        return slider;
    }

    public static InputField PutField(Transform parent, float x, float y, string hint, string text)
    {
        var back = Panel.PutImage(parent, Panel.Frame, x, y, 670, 70, ImageKind.Sliced);
        var field = back.Object.Add<InputField>();
        field.Hint = Panel.PutText(back.Transform, hint, 20, 0, 630, 70, 30);
        field.Hint.Color = new Color(1, 1, 1, 0.4f);
        // Hint and Display share one rectangle, so their offsets and sizes must change together.
        // Both are assigned before the text is set below.
        field.Display = Panel.PutText(back.Transform, "", 20, 0, 630, 70, 30);
        (field.Hint.Alignment, field.Display.Alignment, field.Display.Wraps) = (3, 3, false);
        field.text = text;
        return field;
    }
}
