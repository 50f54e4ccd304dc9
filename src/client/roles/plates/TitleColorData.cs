using Engine;

namespace zub.view;

/// <summary>From which colour to which a title runs.</summary>
public sealed class TitleColorData
{
    public Color32 titleStartColor { get; set; }

    public Color32 titleEndColor { get; set; }
}
