/*
 * Builds one hidden dark image that fills its canvas when the window starts, then switches it at
 * each GUI pass from the open tab and the Block toggle.
 */
using System.Numerics;
using Engine;

namespace Qelix;

// The dark sheet that keeps the pointer from the game while a tab is open.
public sealed partial class DebugWindow
{
    private const int AboveEverything = 30000;

    private Canvas? canvas;
    private Image? _block;

    private void MakeBlock()
    {
        var sheet = new SceneObject("BlockCanvas", Transform, rect: true) { Layer = Layers.Number("UI") };
        canvas = sheet.Add<Canvas>();
        (canvas.Mode, canvas.SortingOrder) = (CanvasMode.Camera, AboveEverything);
        sheet.Add<UiRaycaster>();

        var block = new SceneObject("[Block]", sheet.Transform, rect: true) { Layer = sheet.Layer };
        _block = block.Add<Image>();
        _block.Color = new Color(0, 0, 0, 0.8f);
        (block.Rect!.anchorMin, block.Rect.anchorMax, block.Rect.sizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        block.SetActive(false);
    }

    private void ShowBlock(bool on)
    {
        if (_block == null) return;
        // Looked up on showing and not in MakeBlock, so a camera that does not exist yet is found
        // at a later pass.
        if (on && canvas!.Camera == null) canvas.Camera = SceneObject.Find("CameraUI")?.Get<Camera>();
        _block.Object.SetActive(on);
    }
}
