using Engine;

namespace zub.ui.ext;

/// <summary>A part of the interface whose models and effects hide while its dialog is out of focus, and end with it.</summary>
[Stored("UIModelTarget")]
public sealed class UIModelTarget : Component
{
    private readonly List<UIModelObj> parents = [];
    private bool blur;

    public void AddParent(UIModelObj obj)
    {
        if (parents.Contains(obj)) return;
        parents.Add(obj);
        if (blur) obj.Hide();
    }

    public void RemoveParent(UIModelObj obj) => parents.Remove(obj);

    public bool IsBlur() => blur;

    /// <summary>A message of the dialog.</summary>
    public void OnBlur()
    {
        blur = true;
        foreach (var obj in parents) obj.Hide();
    }

    /// <summary>A message of the dialog.</summary>
    public void OnFocus()
    {
        blur = false;
        foreach (var obj in parents) obj.Show();
    }

    /// <summary>Messages reach nobody who is hidden.</summary>
    protected override void WhenEnabled()
    {
        if (blur != PanelState.HasFocus(Object)) return;
        if (blur) OnFocus();
        else OnBlur();
    }

    protected override void WhenDestroyed()
    {
        foreach (var obj in parents.ToArray()) obj.OnRemove();
    }
}
