using Engine;

namespace zub.ui.ext;

/// <summary>Colours a text by the state of a toggle, whose template connects the two.</summary>
[Stored("zub.ui.ext.TextColorToggle")]
public sealed class TextColorToggle : Component
{
    [Stored] public UiText? target { get; set; }

    [Stored] public Color selected { get; set; }

    [Stored] public Color normal { get; set; }

    public void onChange(bool sel)
    {
        if (target.Alive()) target.Color = sel ? selected : normal;
    }
}
