using System.Text.RegularExpressions;
using common;
using Content.Art;
using Engine;
using SkiaSharp;
using Teskor;
using uiext;
using zub.ui.ext;

namespace Content.Screens;

/// <summary>Signs, small buttons and switches.</summary>
internal sealed partial class Blocks
{
    /// <summary>Columns of a holder that is as wide as the window allows.</summary>
    public const int AsManyAsFit = 0;

    private const string LinkColour = "<color=#FFC857>";

    /// <summary>A sign of <see cref="Icons"/>.</summary>
    public SceneObject Icon(SceneObject parent, string icon, float size, SKColor colour)
    {
        var sign = parent.Child("Icon", size, size);
        Picture(sign, "icon_" + icon).Color = colour.ToUi();
        return sign;
    }

    /// <summary>A round button with a sign, for what is always at hand.</summary>
    public SceneObject RoundButton(SceneObject parent, string name, string icon)
    {
        var button = parent.Child(name, 112, 112);
        Picture(button, "round").TakesPointer = true;
        Icon(button, icon, 44, Palette.Gold);
        return button;
    }

    /// <summary>A large round button with its name below.</summary>
    public SceneObject PlaceButton(SceneObject parent, string name, string icon, string label)
    {
        var button = parent.Child(name, 144, 160);
        TakesPresses(button);
        Picture(button.Child("Face", 128, 128).At(0, 16), "round");
        Icon(button, icon, 56, Palette.Gold).At(0, 18);
        Words(button.Child("Label", 144, 40).At(0, -62), label, 26, Palette.WarmWhite, TextStyle.Bold);
        return button;
    }

    /// <summary>Leads back to where the player came from.</summary>
    public SceneObject BackButton(SceneObject screen) => RoundButton(screen, "Back", "back").HangsOn(0, 1).At(72, -80);

    /// <summary>A number or short text on the world, with a sign before it.</summary>
    public (SceneObject Chip, UiText Words) Chip(SceneObject parent, string name, string icon, float width)
    {
        var chip = parent.Child(name, width, 56);
        Picture(chip.Child("Back").Fills(), "chip");
        Icon(chip, icon, 36, Palette.Gold).HangsOn(0, 0.5f).At(32, 0);
        var words = Words(chip.Child("Words", width - 72, 48).At(20, 0), "", 28, Palette.WarmWhite, TextStyle.Bold);
        return (chip, OnOneLine(words, 14));
    }

    /// <summary>A text that may hold links, emoji and pictures, in as many lines as it needs.</summary>
    public static TextWithIcon MarkedText(SceneObject on, int size)
    {
        var text = on.Add<TextWithIcon>();
        (text.Size, text.Color, text.linkColor) = (size, Palette.WarmWhite.ToUi(), LinkColour);
        return text;
    }

    /// <summary>Makes a part without a face of its own a place to press.</summary>
    public static void TakesPresses(SceneObject part) => part.Add<Image>().Color = default;

    /// <summary>Puts the parts side by side in the middle, each as wide as what it holds.</summary>
    public static void RunsAsLine(SceneObject holder, float spacing)
    {
        var row = holder.Add<RowGroup>();
        (row.Spacing, row.Alignment, row.ExpandWidth, row.ExpandHeight) = (spacing, MiddleCentre, false, true);
    }

    /// <summary>A box that the player ticks.</summary>
    public Toggle Tick(SceneObject parent, string name)
    {
        var tick = parent.Child(name, ButtonHeight, ButtonHeight);
        TakesPresses(tick);
        var size = tick.Add<SizeElement>();
        (size.preferredWidth, size.preferredHeight) = (ButtonHeight, ButtonHeight);
        Picture(tick.Child("Box", 48, 48), "field");
        var toggle = tick.Add<Toggle>();
        (toggle.Look, toggle.Mark) = (PressLook.None, Icon(tick, "check", 32, Palette.Gold).Get<Image>());
        return toggle;
    }

    /// <summary>One of several choices side by side; the scripts show its part "lit" for the one that counts.</summary>
    public LuaBehaviour Tab(SceneObject parent, string name, string label, float width)
    {
        var (tab, lit) = DrawTab(parent, name, label, width);
        return tab.PartOf(("lit", lit));
    }

    /// <summary>A tab that brings a page of its own. Tabs with the same page share it.</summary>
    /// <param name="strip">Holds all tabs, the first one first.</param>
    /// <param name="page">The name of the page's template.</param>
    public SceneObject PageTab(TabContainer strip, string name, string label, float width, string page)
    {
        var (tab, lit) = DrawTab(strip.Object, name, label, width);
        var toggle = tab.Add<LayerToggle>();
        (toggle.Group, toggle.Look, toggle.onLayer) = (strip.Object.Get<ToggleGroup>() ?? strip.Object.Add<ToggleGroup>(), PressLook.None, lit);
        var button = tab.Add<TableButton>();
        (button.container, button.prefab) = (strip, page);
        package.Need("template", page);
        return tab;
    }

    /// <summary>Tells that something waits for the player. It sits on the upper right of a button; the scripts show it.</summary>
    public SceneObject Mark(SceneObject button, float x, float y)
    {
        var mark = button.Child("Mark", 32, 32).At(x, y);
        Icon(mark, "dot", 56, Palette.WarmWhite);
        Icon(mark, "dot", 42, Palette.Coral);
        mark.SetActive(false);
        return mark;
    }

    /// <summary>What a place shows while nothing is in it; the scripts switch it.</summary>
    /// <param name="words">May hold links to dialogs, by their names.</param>
    public SceneObject Nothing(SceneObject place, string icon, string words)
    {
        var empty = place.Child("Empty", 520, 240);
        Icon(empty, icon, 128, Palette.Gold.Fade(0.5f)).At(0, 56);
        foreach (Match link in Link().Matches(words)) package.Need("dialog", link.Groups[1].Value);
        var notice = Words<LinkButton>(empty.Child("Words", 520, 88).At(0, -64), words, 30, Palette.WarmWhite.Fade(0.85f));
        (notice.Wraps, notice.TakesPointer, notice.linkColor) = (true, true, LinkColour);
        return empty;
    }

    /// <summary>The world, darkened, behind a screen that covers it. A darkened moon would be a grey disc.</summary>
    public void Backdrop(SceneObject screen)
    {
        Coast(screen);
        Veil(screen);
    }

    /// <summary>Lets the player drag a content that is higher than its window; it grows with what it holds.</summary>
    public static ScrollRectEx Scrolls(SceneObject window, SceneObject content)
    {
        TakesPresses(window);
        window.Add<ClipMask>();
        var size = content.Rect!;
        (size.anchorMin, size.anchorMax, size.pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        content.At(0, 0).Size(0, 0);
        content.Add<SizeFitter>().Vertical = FitMode.Preferred;
        var view = window.Add<ScrollRectEx>();
        (view.Content, view.Viewport, view.Horizontal) = (size, window.Rect, false);
        return view;
    }

    /// <summary>Puts what will lie in a holder into columns, from the top.</summary>
    /// <param name="columns">Their number, or <see cref="AsManyAsFit"/>.</param>
    public static GridGroup ArrangesInColumns(SceneObject holder, int columns, float width, float height)
    {
        const int Flexible = 0, FixedColumns = 1, UpperCentre = 1;
        var grid = holder.Add<GridGroup>();
        (grid.CellSize, grid.Spacing, grid.Alignment) = (new(width, height), new(16, 16), UpperCentre);
        (grid.Constraint, grid.ConstraintCount, grid.Padding) = (columns == AsManyAsFit ? Flexible : FixedColumns, columns, new(0, 0, 8, 8));
        return grid;
    }

    /// <summary>A setting's line, pressed as a whole. The part "value" tells how it is set, in words.</summary>
    public SceneObject SettingRow(SceneObject parent, string name, string icon, string label, float width)
    {
        var row = parent.Child(name, width, 104);
        Picture(row.Child("Back").Fills(-4), "card").TakesPointer = true;
        Icon(row, icon, 44, Palette.Gold).HangsOn(0, 0.5f).At(52, 0);
        var words = Words(row.Child("Label", 280, 48).HangsOn(0, 0.5f).At(236, 0), label, 32, Palette.WarmWhite);
        words.Alignment = MiddleLeft;
        return row;
    }

    /// <summary>A setting with some choices.</summary>
    public LuaBehaviour Choice(SceneObject parent, string name, string icon, string label, float width)
    {
        var row = SettingRow(parent, name, icon, label, width);
        var value = Words(row.Child("Value", 200, 48).HangsOn(1, 0.5f).At(-164, 0), "", 30, Palette.Gold);
        value.Alignment = MiddleRight;
        Icon(row, "next", 28, Palette.Gold).HangsOn(1, 0.5f).At(-36, 0);
        return row.PartOf(("value", value));
    }

    /// <summary>A setting that is on or off; content/lua/service/Switch.lua moves it.</summary>
    public LuaBehaviour Switch(SceneObject parent, string name, string icon, string label, float width)
    {
        var groove = SettingRow(parent, name, icon, label, width).Child("Switch", 112, 60).HangsOn(1, 0.5f).At(-84, 0);
        Picture(groove, "switch_off");
        var lit = Picture(groove.Child("Lit").Fills(), "switch_on");
        var knob = groove.Child("Knob", 64, 64);
        Picture(knob, "knob");
        return groove.Transform.Parent!.Object.PartOf(("lit", lit), ("knob", knob.Transform));
    }

    private (SceneObject Tab, SceneObject Lit) DrawTab(SceneObject parent, string name, string label, float width)
    {
        var tab = parent.Child(name, width, ButtonHeight);
        Picture(tab, "card").TakesPointer = true;
        Words(tab.Child("Label").Fills(), label, 30, Palette.WarmWhite, TextStyle.Bold);
        var lit = tab.Child("Lit").Fills();
        Picture(lit, "card_lit");
        Words(lit.Child("Label").Fills(), label, 30, Palette.Ink, TextStyle.Bold);
        return (tab, lit);
    }

    [GeneratedRegex("<a href=([^>]*)>")]
    private static partial Regex Link();
}
