using Engine;
using zub.ui;

namespace zub.game;

/// <summary>Knows every dialog and its controller.</summary>
public sealed class UIController
{
    [Inject]
    public IUILayer uiLayer { get; set; } = null!;
}
