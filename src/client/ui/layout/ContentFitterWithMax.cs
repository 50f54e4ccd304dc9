using Engine;

namespace zub.ui.ext;

/// <summary>Gives its rectangle the size of what it holds, up to a width; a text breaks its lines there.</summary>
[LuaClass("zub.ui.ext.ContentFitterWithMax"), Stored("zub.ui.ext.ContentFitterWithMax")]
public sealed class ContentFitterWithMax : SizeFitter
{
    /// <summary>0 or less: any width.</summary>
    [Lua, Stored]
    public float maxWidth
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (IsActive()) Layout.Mark(OwnRect);
        }
    }

    public override void SetLayoutHorizontal()
    {
        // One width is set, not two: each change asks for another layout.
        if (Horizontal == FitMode.Preferred && maxWidth > 0) OwnRect.SetSize(0, MathF.Min(Layout.Preferred(OwnRect, 0), maxWidth));
        else base.SetLayoutHorizontal();
    }
}
