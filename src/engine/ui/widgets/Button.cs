namespace Engine;

/// <summary>Raises an event for every click, and for Enter while it is selected.</summary>
public class Button : Pressable, IPointerClick, ISubmit
{
    [Stored] public UiEvent Clicked { get; private set; } = new();

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (e.Button == 0) Press();
    }

    public virtual void OnSubmit(PointerEvent e) => Press();

    /// <summary>What a click does.</summary>
    public void Press()
    {
        if (CanPress()) Clicked.Invoke();
    }
}
