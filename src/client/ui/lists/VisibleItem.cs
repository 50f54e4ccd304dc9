using Engine;
using Teskor;

namespace zub.ui.ext;

/// <summary>An entry in view, with its object or still waiting for its turn to appear.</summary>
internal sealed class VisibleItem(int idx, int maxShowCount)
{
    public int idx { get; } = idx;

    /// <summary>The object, null while the entry waits.</summary>
    public RectTransform? trans { get; set; }

    public LuaBehaviour? lb { get; set; }

    /// <summary>Frames that it has waited.</summary>
    public int showCount { get; set; }

    /// <summary>Frames that it has to wait.</summary>
    public int maxShowCount { get; } = maxShowCount;

    public Tween? tween { get; set; }
}
