namespace zub.ui.ext;

/// <summary>How an entry of a list appears.</summary>
public enum ItemTweenType
{
    SCALE,
    FADE,
}
