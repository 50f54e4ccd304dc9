using Engine;

namespace uiext;

/// <summary>Lets a text grow up to a width, and then break.</summary>
[Stored("uiext.TextWrapLayoutElement")]
public sealed class TextWrapLayoutElement : SizeElement
{
    private UiText? txt;

    [Stored] public float maxWidth { get; set; }

    /// <summary>Above that of the text itself.</summary>
    public override int layoutPriority => 2;

    public override void CalculateLayoutInputHorizontal()
    {
        if (!txt.Alive()) txt = Object.Get<UiText>();
        if (txt != null) preferredWidth = Math.Min(txt.preferredWidth, maxWidth);
    }
}
