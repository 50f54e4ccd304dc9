using System.Globalization;
using Builder;
using Content.Art;
using Engine;
using SkiaSharp;
using zub;
using zub.ui;

namespace Content.Screens;

/// <summary>The building blocks of all screens, so that these are quick to write and look alike.</summary>
/// <param name="translations">Their texts follow the player's language; without them nothing is translated.</param>
/// <param name="package">It, or a package of its tree built before, must hold the pictures of <see cref="Widgets"/>.</param>
internal sealed partial class Blocks(PackageDraft package, Translations? translations = null)
{
    public const float ButtonHeight = 88;

    private const float CoastZoom = 1.08f;

    private const int MiddleLeft = 3, MiddleCentre = 4, MiddleRight = 5;

    /// <summary>What the screens are put into.</summary>
    public PackageDraft Package => package;

    /// <summary>The root of a screen or dialog: as large as what it will be put into.</summary>
    public static SceneObject Screen(string name)
    {
        var root = SceneObject.Template(name, rect: true);
        root.Layer = SceneLayers.Interface;
        return root.Fills();
    }

    /// <summary>Darkens what lies behind and keeps clicks from it.</summary>
    public static SceneObject Veil(SceneObject parent)
    {
        var veil = parent.Child("Veil").Fills();
        veil.Add<Image>().Color = Palette.DeepNight.Fade(0.72f).ToUi();
        return veil;
    }

    /// <summary>The world as a backdrop.</summary>
    public void Sea(SceneObject parent) =>
        Picture(Coast(parent).Child("Moon", NightSea.MoonSize * CoastZoom, NightSea.MoonSize * CoastZoom)
            .At((NightSea.MoonX - NightSea.Width / 2f) * CoastZoom, (NightSea.Height / 2f - NightSea.MoonY) * CoastZoom), "moon");

    /// <summary>The same without the moon. Wide windows see more of it.</summary>
    private SceneObject Coast(SceneObject parent)
    {
        const float Zoom = CoastZoom, Width = NightSea.Width * Zoom, Side = NightSea.Side * Zoom, Height = NightSea.Height * Zoom;

        var room = parent.Child("Sea").Fills();
        var coast = room.Child("Coast", Width + 2 * Side, Height);
        Picture(coast.Child("Middle", Width, Height), "sea");
        Picture(coast.Child("Left", Side, Height).At(-(Width + Side) / 2, 0), "coast_left");
        Picture(coast.Child("Right", Side, Height).At((Width + Side) / 2, 0), "coast_right");
        room.Add<Backdrop>().picture = coast.Rect!;
        return coast;
    }

    /// <summary>
    /// The panel of letters, talk and friends, above the main bar. It hides the buttons over the bar whole, and one such
    /// panel another.
    /// </summary>
    public SceneObject Sheet(SceneObject screen) => Panel(screen, "Panel", 718, 928).At(0, 40).Springs();

    /// <summary>The night-blue box with its gold rim that holds everything that is not the world itself.</summary>
    public SceneObject Panel(SceneObject parent, string name, float width, float height)
    {
        var panel = parent.Child(name, width, height);
        Picture(panel.Child("Back").Fills(-Widgets.PanelShadow), "panel").TakesPointer = true;
        return panel;
    }

    /// <summary>The one thing that a screen wants the player to do.</summary>
    public Button MainButton(SceneObject parent, string name, string label, float width) =>
        MakeButton(parent, name, label, width, "button_main", Palette.Ink);

    public Button QuietButton(SceneObject parent, string name, string label, float width) =>
        MakeButton(parent, name, label, width, "button_quiet", Palette.WarmWhite);

    /// <summary>What a panel is about, with a line below it.</summary>
    public UiText Title(SceneObject panel, string name, string words)
    {
        Picture(panel.Child("Divider", 320, 16).HangsOn(0.5f, 1).At(0, -96), "divider");
        return Words(panel.Child(name, 480, 56).HangsOn(0.5f, 1).At(0, -56), words, 38, Palette.Gold, TextStyle.Bold);
    }

    /// <summary>Text to read: it wraps, and shrinks when there is more of it than room.</summary>
    public UiText Body(SceneObject parent, string name, string words, float width, float height)
    {
        var text = Words(parent.Child(name, width, height), words, 30, Palette.WarmWhite);
        (text.Wraps, text.LineSpacing) = (true, 1.2f);
        (text.BestFit, text.MinSize, text.MaxSize) = (true, 18, 30);
        return text;
    }

    /// <summary>A bar that fills from the left; the player cannot drag it.</summary>
    public Slider ProgressBar(SceneObject parent, string name, float width)
    {
        var groove = parent.Child(name, width, 28);
        Picture(groove, "bar_groove");
        var fill = groove.Child("Room").Fills(6).Child("Fill").Fills();
        Picture(fill, "bar_fill");
        Picture(fill.Child("Tip", 72, 72).HangsOn(1, 0.5f).At(-6, 0), "glow").Color = Palette.Gold.ToUi();
        var bar = groove.Add<Slider>();
        (bar.Interactable, bar.Look, bar.FillRect) = (false, PressLook.None, fill.Rect);
        return bar;
    }

    /// <summary>A line that the player writes.</summary>
    /// <param name="limit">Most characters.</param>
    public InputField Field(SceneObject parent, string name, string hint, float width, int limit) => Field<UiText>(parent, name, hint, width, limit);

    /// <typeparam name="T">What shows the line.</typeparam>
    public InputField Field<T>(SceneObject parent, string name, string hint, float width, int limit) where T : UiText
    {
        var field = parent.Child(name, width, ButtonHeight);
        Picture(field, "field").TakesPointer = true;
        var input = field.Add<InputField>();
        input.Limit = limit;
        input.Hint = Line<UiText>("Hint", hint, Palette.WarmWhite.Fade(0.45f));
        input.Display = Line<T>("Words", "", Palette.WarmWhite);
        return input;

        TLine Line<TLine>(string part, string words, SKColor colour) where TLine : UiText
        {
            var line = Words<TLine>(field.Child(part).Fills(24), words, 32, colour);
            (line.Alignment, line.Wraps, line.RichText) = (MiddleLeft, false, false);
            return line;
        }
    }

    public Image Picture(SceneObject on, string sprite)
    {
        var image = on.Add<Image>();
        image.Sprite = package.Get<Sprite>(sprite);
        image.Kind = image.Sprite.Border == default ? ImageKind.Simple : ImageKind.Sliced;
        image.TakesPointer = false;
        return image;
    }

    public UiText Words(SceneObject on, string words, int size, SKColor colour, TextStyle style = TextStyle.Normal) => Words<UiText>(on, words, size, colour, style);

    private T Words<T>(SceneObject on, string words, int size, SKColor colour, TextStyle style = TextStyle.Normal) where T : UiText
    {
        var text = on.Add<T>();
        (text.text, text.Size, text.Style) = (words, size, style);
        (text.Color, text.Alignment, text.TakesPointer) = (colour.ToUi(), MiddleCentre, false);
        if (translations?.NumberOf(words) is { } number) on.Add<UILocalizeStaticText>().key = number.ToString(CultureInfo.InvariantCulture);
        else if (translations != null && Translations.IsChinese(words)) package.Warn($"no translation of \"{words}\"");
        return text;
    }

    /// <summary>For names of any length in any language: they shrink to stay on their line.</summary>
    public static UiText OnOneLine(UiText words, int leastSize)
    {
        (words.Wraps, words.BestFit, words.MinSize, words.MaxSize) = (false, true, leastSize, words.Size);
        return words;
    }

    /// <summary>Keeps words readable that stand on the world itself or on a picture.</summary>
    public static UiText Rimmed(UiText words)
    {
        var rim = words.Object.Add<OutlineEffect>();
        (rim.Color, rim.Distance) = (Palette.DeepNight.ToUi(), new(2, 2));
        return words;
    }

    /// <summary>Its picture has room for a shadow, which takes clicks too.</summary>
    private Button MakeButton(SceneObject parent, string name, string label, float width, string sprite, SKColor ink)
    {
        var button = parent.Child(name, width + 2 * Widgets.ButtonShadow, ButtonHeight + 2 * Widgets.ButtonShadow);
        Picture(button, sprite).TakesPointer = true;
        Words(button.Child("Label").Fills(16).At(0, 3), label, 34, ink, TextStyle.Bold);
        return button.Add<Button>();
    }
}
