using Engine;

namespace ui.ext;

/// <summary>Shows the objects of one state and hides those of all others.</summary>
[Stored("ui.ext.SwitchGroup")]
public sealed class SwitchGroup : Component
{
    public Dictionary<int, SceneObject[]> StateObjs = [];

    [Stored] private int _state;

    public int State
    {
        get => _state;
        set
        {
            if (_state == value) return;
            Show(_state, false);
            _state = value;
            Show(_state, true);
        }
    }

    protected override void WhenStarted()
    {
        // One object may belong to several states.
        foreach (var state in StateObjs.Keys) Show(state, false);
        Show(_state, true);
    }

    private void Show(int state, bool isShown)
    {
        foreach (var go in StateObjs.GetValueOrDefault(state) ?? [])
        {
            if (go.Alive()) go.SetActive(isShown);
        }
    }
}
