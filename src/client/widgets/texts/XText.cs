using Engine;

namespace Orvy;

/// <summary>A label whose rectangle takes the size of its text.</summary>
[LuaClass("Orvy.XText"), Stored("Orvy.XText")]
public sealed class XText : FieldText
{
    public enum AutoSize
    {
        None,
        Vertical,
        Horizontal,
    }

    [Stored] public AutoSize _sizeFitter { get; set; }

    /// <summary>The size comes before the layout, so that all of this frame knows it.</summary>
    [Lua]
    public override void Rebuild(CanvasStage update)
    {
        if (update == CanvasStage.PreLayout)
        {
            if (_sizeFitter == AutoSize.Vertical) OwnRect.SetSize(1, preferredHeight);
            else if (_sizeFitter == AutoSize.Horizontal) OwnRect.SetSize(0, preferredWidth);
        }
        base.Rebuild(update);
    }
}
