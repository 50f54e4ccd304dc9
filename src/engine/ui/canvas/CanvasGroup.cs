namespace Engine;

/// <summary>Fades, greys, locks or hides from the pointer everything on its object and below it.</summary>
public class CanvasGroup : Component
{
    [Stored] public float Alpha { get; set => Change(ref field, value); } = 1;

    /// <summary>Shows everything inside in shades of grey, whatever its alpha does meanwhile.</summary>
    [Stored] public bool Grey { get; set => Change(ref field, value); }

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
        if (Alpha != 1 || Grey) Canvas.MarkBelow(Object);
        if (!Interactable) Pressable.RefreshBelow(Object);
    }

    private void Change<T>(ref T stored, T value)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value)) return;
        stored = value;
        if (IsActive()) Canvas.MarkBelow(Object);
    }
}
