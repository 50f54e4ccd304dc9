using System.Numerics;
using Engine;
using zub.util;

namespace uiext;

/// <summary>Shows of an effect only what lies over a rectangle of the interface: by itself, over the window of the list around it.</summary>
[Stored("uiext.UIEffectClip")]
public sealed class UIEffectClip : Component
{
    private static readonly Vector4 everything = new(0, -1, -1, 1);

    private Vector4 area = everything;

    [Stored] public SceneObject? maskGo { get; set; }

    /// <summary>Gives an effect the clipping of its present use.</summary>
    internal static void Set(SceneObject effect, bool isClipped, SceneObject? mask)
    {
        if (effect.Get<UIEffectClip>() is { } former)
        {
            former.RemoveUIEffectClip();
            Life.Destroy(former);
        }
        if (!isClipped) return;
        var clip = effect.Add<UIEffectClip>();
        clip.maskGo = mask;
        clip.Follow();
    }

    public void RemoveUIEffectClip() => Show(everything);

    /// <summary>A message of the pool: the effect's next owner sees all of it.</summary>
    public void OnDespawn()
    {
        maskGo = null;
        RemoveUIEffectClip();
    }

    protected override void EachLateFrame() => Follow();

    /// <summary>Lists move with their dialogs and change with the window.</summary>
    private void Follow()
    {
        if (!maskGo.Alive() && Object.GetUp<ScrollView>() is { } list) maskGo = (list.Viewport ?? list.Object.Rect)?.Object;
        Show(maskGo.Alive() && maskGo.Rect is { } rect ? GameObjectUtil.WorldArea(rect) : everything);
    }

    private void Show(Vector4 shown)
    {
        if (shown == area) return;
        area = shown;
        GameObjectUtil.Clip(Object, shown, static material => material.Has("_ClipRect"));
    }
}
