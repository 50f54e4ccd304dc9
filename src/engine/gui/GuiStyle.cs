using System.Numerics;

namespace Engine;

/// <summary>How a control of the <see cref="Gui"/> looks. The shared styles keep what is changed in them.</summary>
public sealed class GuiStyle
{
    private static readonly Dictionary<string, GuiStyle> shared = new()
    {
        ["window"] = new() { Fill = new(0.10f, 0.11f, 0.14f, 0.96f), Border = new(0.34f, 0.38f, 0.46f), Padding = new(6, 4), Alignment = 1 },
        ["box"] = new() { Fill = new(0.17f, 0.185f, 0.23f), Padding = new(4, 2), Alignment = 4 },
        ["button"] = new() { Fill = new(0.27f, 0.295f, 0.36f), FillOn = new(0.16f, 0.36f, 0.62f), Border = new(0.42f, 0.46f, 0.54f), Padding = new(6, 3), Alignment = 4 },
        ["label"] = new() { Padding = new(2, 3), Alignment = 3 },
        ["text field"] = new() { Fill = new(0.055f, 0.06f, 0.08f), Border = new(0.34f, 0.38f, 0.46f), Padding = new(5, 3), Alignment = 3, RichText = false },
        ["toggle"] = new() { HasBox = true, Fill = new(0.055f, 0.06f, 0.08f), FillOn = new(0.25f, 0.55f, 0.95f), Border = new(0.5f, 0.54f, 0.62f), Padding = new(2, 3), Alignment = 3 },
    };

    private GuiStyle()
    {
    }

    /// <summary>0 to 8: upper left, upper centre, upper right, then the middle and the lower row.</summary>
    public int Alignment { get; set; }

    /// <summary>Lines break at the control's width.</summary>
    public bool Wraps { get; set; }

    /// <summary>Tags for colour and size count.</summary>
    public bool RichText { get; set; } = true;

    public int FontSize { get; set; } = 11;

    public bool Bold { get; set; }

    /// <summary>Nothing of the text shows outside of the control.</summary>
    public bool Clips { get; set; } = true;

    /// <summary>A toggle shows a box to tick, instead of a pressed button.</summary>
    internal bool HasBox { get; private init; }

    internal Color Fill { get; private init; }

    /// <summary>Of what is switched on.</summary>
    internal Color FillOn { get; private init; }

    internal Color Border { get; private init; }

    /// <summary>Room around the content.</summary>
    internal Vector2 Padding { get; private init; }

    /// <summary>One of "window", "box", "button", "label", "text field" and "toggle".</summary>
    public static GuiStyle Of(string name) => shared[name];

    public GuiStyle Copy() => (GuiStyle)MemberwiseClone();
}
