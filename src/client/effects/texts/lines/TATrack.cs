/*
 * Runs its enabled cells in list order on one shared context; a cell writes even outside its own
 * time span, so reordering cells can change the result.
 */
using Engine;

namespace Qelix;

/// <summary>Movements of a floating text that belong together.</summary>
[Stored("Qelix.TATrack")]
public sealed class TATrack
{
    public string _label = "";
    public bool _disabled;
    public Color _bgColor = new(0.5f, 0.5f, 0.5f, 0.3f);
    public List<TACellBase> _cells = [];

    public void Simple(TextAnimator.Context context)
    {
        foreach (var cell in _cells)
        {
            if (!cell._disabled) cell.Simple(context);
        }
    }
}
