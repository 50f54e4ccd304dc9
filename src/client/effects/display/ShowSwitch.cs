/*
 * Swaps the renderer's shared material between showMat and the one found at the start, whenever
 * show is set.
 */
using Engine;

/// <summary>Gives the renderer beside it another material while that is wanted.</summary>
public sealed class ShowSwitch : Component
{
    public Material? showMat;

    private Renderer? _render;
    private Material? origMat;

    [Stored("bShow")]
    public bool show
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    protected override void WhenStarted()
    {
        _render = Object.Get<Renderer>();
        origMat = _render?.Shared;
        // Catches up on a show set before the renderer was known.
        Apply();
    }

    private void Apply()
    {
        if (_render.Alive()) _render.Shared = show ? showMat : origMat;
    }
}
