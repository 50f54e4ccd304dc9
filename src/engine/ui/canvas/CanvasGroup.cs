namespace Engine;

/// <summary>Fades, locks or hides from the pointer everything on its object and below it.</summary>
public class CanvasGroup : Component
{
    /// <summary>The alpha that stands for "grey" and is not applied.</summary>
    internal const float GreyAlpha = 0.0009f;

    [Stored]
    public float Alpha
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (IsActive()) Canvas.MarkBelow(Object);
        }
    } = 1;

    /// <summary>Off: the widgets inside take no input and show themselves disabled.</summary>
    [Stored]
    public bool Interactable
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (IsActive()) Pressable.RefreshBelow(Object);
        }
    } = true;

    /// <summary>Off: the pointer passes through.</summary>
    [Stored] public bool TakesHits { get; set; } = true;

    protected override void WhenEnabled() => Refresh();

    protected override void WhenDisabled() => Refresh();

    private void Refresh()
    {
        if (Alpha != 1) Canvas.MarkBelow(Object);
        if (!Interactable) Pressable.RefreshBelow(Object);
    }
}
