using System.Numerics;
using System.Text;
using Engine;
using uiext;

namespace Teskor;

/// <summary>Measures texts and lays them out.</summary>
public static partial class LuaUtil
{
    private const string ColorEnd = "</color>";

    [Lua] public static void SetTextAnchor(UiText txtComponment, int style) => txtComponment.Alignment = style;

    /// <summary>Aligns a text of one line in one way and a longer one in another; tells the number of lines.</summary>
    [Lua]
    public static int SetTextLineNum(UiText text, int alignOne, int alignMore)
    {
        text.LayOut();
        var lines = text.Shown.Lines.Count;
        text.Alignment = lines > 1 ? alignMore : alignOne;
        return lines;
    }

    /// <summary>Draws letters ahead of their use.</summary>
    [Lua] public static void PrepareFont(UiText cont, string txt, int sz) => (cont.Font ?? Font.System).Request(txt, sz, TextStyle.Normal);

    /// <summary>Shows a text so that no number is cut by the end of a line: it moves whole to the next one.</summary>
    [Lua]
    public static void GetTextUILineInfo(UiText text, string desc)
    {
        text.text = desc;
        text.LayOut();
        var result = new StringBuilder();
        var from = 0;
        foreach (var line in text.Shown.Lines.Skip(1))
        {
            var end = NumberCutAt(desc, line.First);
            if (end <= from) continue;
            result.Append(desc, from, end - from).Append('\n');
            from = end;
        }
        text.text = result.Append(desc, from, desc.Length - from).ToString();
    }

    /// <summary>The middle of the last letter that a text shows, in the units of the interface.</summary>
    [Lua]
    public static Vector3 GetTextLastPos(UiText textComponent, string content)
    {
        if (SceneObject.Find("UIRoot")?.Get<Canvas>() is not { } root) return default;
        var layout = textComponent.Measuring;
        layout.Generate(content, textComponent.SettingsFor(textComponent.PixelRect().Size));
        if (layout.Vertices.Length == 0) return default;

        var sum = Vector3.Zero;
        foreach (var corner in layout.Vertices[^4..]) sum += corner.Position;
        return sum / 4 / root.ScaleFactor;
    }

    /// <summary>The width of a text in one line, and its height within a width; 0 stands for that of its rectangle.</summary>
    [Lua]
    public static Vector2 GetPreferredWidthAndHeight(UiText textComponent, string content, int maxWidth)
    {
        var layout = textComponent.Measuring;
        var width = layout.PreferredWidth(content, textComponent.SettingsFor(Vector2.Zero));
        var room = maxWidth != 0 ? maxWidth : textComponent.PixelRect().Width;
        var height = layout.PreferredHeight(content, textComponent.SettingsFor(new Vector2(room, 0)));
        return new Vector2(width, height) / textComponent.PixelsPerUnit;
    }

    /// <summary>The size that an object's fitter will give it.</summary>
    [Lua]
    public static Vector2 GetPreferredSize(SceneObject obj)
    {
        RefreshRectTransform(obj);
        var fitter = obj.Get<SizeFitter>() ?? throw new ArgumentException(obj.Name + " has no size fitter");
        return new Vector2(HandleSelfFittingAlongAxis(0, obj, fitter.Horizontal), HandleSelfFittingAlongAxis(1, obj, fitter.Vertical));
    }

    /// <summary>Lays an object out at once.</summary>
    [Lua]
    public static void RefreshRectTransform(SceneObject go)
    {
        if (go.Rect is { } rect) Layout.RebuildNow(rect);
    }

    /// <summary>Lays an object out before the next picture.</summary>
    [Lua]
    public static void RebuildRectTransform(SceneObject go)
    {
        if (go.Rect is { } rect) Layout.Mark(rect);
    }

    /// <summary>What a click on a link of a text does; the first action given for a link stays.</summary>
    [Lua]
    public static void SetClickForHref(TextWithIcon? t, string? name, Action<string>? act)
    {
        if (act != null && t.Alive() && !string.IsNullOrEmpty(name)) t.clickActs.TryAdd(name, act);
    }

    private static float HandleSelfFittingAlongAxis(int axis, SceneObject obj, FitMode mode) =>
        mode == FitMode.Min ? Layout.Min(obj.Rect!, axis) : Layout.Preferred(obj.Rect!, axis);

    /// <summary>Where the number begins that the start of a line cuts; -1 when it cuts none, or one that begins the text.</summary>
    private static int NumberCutAt(string text, int start)
    {
        if (start >= text.Length || !IsOfNumber(text[start]) && text[start] != '%') return -1;
        var first = -1;
        for (var at = Before(text, start); at >= 0 && IsOfNumber(text[at]); at = Before(text, at)) first = at;
        return first > 0 ? first : -1;
    }

    /// <summary>The character before; a coloured stretch may end between the digits of a number.</summary>
    private static int Before(string text, int at) => text.AsSpan(0, at).EndsWith(ColorEnd) ? at - ColorEnd.Length - 1 : at - 1;

    private static bool IsOfNumber(char c) => c is >= '0' and <= '9' or '.';
}
