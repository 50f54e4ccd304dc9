using Engine;

namespace zub.ui;

/// <summary>
/// Tells on a dialog's panel whether the dialog has the focus. Models and effects hear of a change by "OnFocus" and "OnBlur",
/// which reach active objects only; those that come or wake later ask here.
/// </summary>
public sealed class PanelState : Component
{
    public bool Focused { get; internal set; } = true;

    /// <summary>Whether the dialog around a part has the focus; what lies in no dialog always has.</summary>
    public static bool HasFocus(SceneObject part) => part.GetUp<PanelState>()?.Focused ?? true;
}
