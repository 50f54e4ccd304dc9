using System.Numerics;

namespace Engine;

/// <summary>The place of one control in its group. It stays from frame to frame, and with it what the control remembers.</summary>
internal sealed class GuiSlot
{
    private static int lastNumber;

    /// <summary>Unique in the process: tells controls with equal texts apart.</summary>
    public int Number { get; } = ++lastNumber;

    /// <summary>Of a window.</summary>
    public string Name => field ??= "window " + Number;

    /// <summary>What the control needs along its row, and may take.</summary>
    public float Least { get; set; }

    public float Most { get; set; }

    /// <summary>Its part in the room that is left over in the row.</summary>
    public float Share { get; set; }

    /// <summary>What it was given; below 0 before anything is known of it.</summary>
    public float Length { get; set; } = -1;

    public TextLayout Text => field ??= new TextLayout();

    /// <summary>Of a control that holds others.</summary>
    public GuiGroup Group => field ??= new GuiGroup();

    /// <summary>Where a scroll view stood when its owner last heard of it.</summary>
    public Vector2 ScrolledTo { get; set; }
}
