using Engine;
using zub.Common;

namespace zub.anim;

/// <summary>Textures of texts with their description, kept while somebody uses them.</summary>
public sealed class BundleTex : BaseRefObject
{
    public Texture? tex { get; set; }

    public TextAsset? text { get; set; }

    public Texture? alphaTex { get; set; }

    /// <summary>The parts belong to their package.</summary>
    public override void Dispose()
    {
    }
}
