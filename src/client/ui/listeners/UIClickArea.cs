using Engine;

/// <summary>The invisible area of a list's cell that takes its clicks.</summary>
[Stored("UIClickArea")]
public sealed class UIClickArea : Graphic, IPointerClick, IPointerDown
{
    public event Action<SceneObject>? OnClick;

    public event Action? OnPress;

    /// <summary>Who hears presses further up would otherwise take the click with them.</summary>
    public void OnPointerDown(PointerEvent e) => OnPress?.Invoke();

    public void OnPointerClick(PointerEvent e)
    {
        if (IsActive()) OnClick?.Invoke(Object);
    }

    protected override void FillMesh(UiMesh m) => m.Clear();
}
