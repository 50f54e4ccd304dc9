using Engine;

/// <summary>A text that takes the largest size at which all of it fits, and tells its number of lines.</summary>
[Stored("ShrinkText")]
public sealed class ShrinkText : UiText
{
    public int VisibleLines => Shown.Lines.Count;
}
