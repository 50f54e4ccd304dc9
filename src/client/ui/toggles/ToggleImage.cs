using Engine;

namespace zub.ui.ext;

/// <summary>Shows a second sprite while a toggle is on; the template connects it with the toggle.</summary>
[Stored("zub.ui.ext.ToggleImage")]
public sealed class ToggleImage : Image
{
    public Sprite? sprite2;

    public void Toggle(bool toggle) => Replacement = toggle ? sprite2 : null;
}
