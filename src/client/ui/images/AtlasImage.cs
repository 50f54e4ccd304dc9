using Engine;

namespace zub.ui.component;

/// <summary>Shows a sprite of an atlas by its name, and its own sprite when the atlas has none of that name.</summary>
[Stored("zub.ui.component.AtlasImage")]
public sealed class AtlasImage : Image
{
    public Atlas? atlas;

    [Stored] private string? mSpriteName;

    public string? spriteName
    {
        get => mSpriteName;
        set
        {
            if (mSpriteName == value) return;
            mSpriteName = value;
            ShowNamed();
        }
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        ShowNamed();
    }

    private void ShowNamed()
    {
        if (string.IsNullOrEmpty(mSpriteName)) Replacement = null;
        else if (atlas.Alive()) Replacement = atlas.GetSprite(mSpriteName);
    }
}
