using Engine;

/// <summary>The invisible area of a list's cell that takes its clicks.</summary>
[Stored("UIClickArea")]
public sealed class UIClickArea : Graphic, IPointerClick
{
    public event Action<SceneObject>? OnClick;

    public void OnPointerClick(PointerEvent e)
    {
        if (IsActive()) OnClick?.Invoke(Object);
    }

    protected override void FillMesh(UiMesh m) => m.Clear();
}
