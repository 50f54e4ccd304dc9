using System.Collections;
using System.Numerics;
using Engine;
using zub;
using zub.evt;

/// <summary>In the interface: keeps the picture of this moment in front while the next scene loads.</summary>
public sealed class ScreenSplit : Component
{
    /// <summary>Kept for templates.</summary>
    public Camera? uiCamera;

    /// <inheritdoc cref="uiCamera"/>
    public RawImage? t1;

    /// <summary>Shows the picture.</summary>
    public RawImage? t2;

    private Texture? picture;

    protected override void WhenStarted() => Run(Capture());

    protected override void WhenDestroyed() => Life.Destroy(picture);

    private IEnumerator Capture()
    {
        if (!t2.Alive() || t2.Object.Rect is not { } rect) yield break;
        rect.offsetMin = rect.offsetMax = Vector2.Zero;
        yield return Wait.FrameEnd;
        t2.Texture = picture = Draw.ReadScreen();
        rect.LocalScale = Vector3.One;
        Messenger.Tell(EffectEvent.SCREEN_SPLIT_END);
    }
}
