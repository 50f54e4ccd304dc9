using Engine;

namespace ui.ext;

/// <summary>The colours that texts of templates choose from by number.</summary>
[Stored("ui.ext.TextAdapter")]
public sealed class TextAdapter : DataAsset
{
    public Color[] IndexableColors = [];
}
