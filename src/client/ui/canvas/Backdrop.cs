using System.Numerics;
using Engine;

namespace zub.ui;

/// <summary>Fills its parent's room with a picture, which grows where the room is larger and keeps its shape.</summary>
[Stored("Backdrop")]
public sealed class Backdrop : UiComponent
{
    public RectTransform picture = null!;

    protected override void WhenStarted() => WhenResized();

    protected override void WhenResized()
    {
        if (!picture.Alive() || Object.Rect!.Rect.Size is not { X: > 0, Y: > 0 } room) return;
        var share = room / picture.Rect.Size;
        picture.LocalScale = new Vector3(new Vector2(Math.Max(1, Math.Max(share.X, share.Y))), 1);
    }
}
