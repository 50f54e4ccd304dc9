using System.Numerics;
using Engine;
using Qelix;
using zub.game.service.ModelRes;
using zub.skill;
using zub.ui.common;
using zub.util;

namespace zub.anim;

/// <summary>A banner over a head: the name of a skill or what a buff does. It moves, fades and grows by its template's curves.</summary>
[Stored("zub.anim.SkillNameAnimation")]
public sealed class SkillNameAnimation : Component, IPlacedText
{
    public Image? Mask;
    public Image? icon;
    public FieldText text = null!;
    public Transform? effTrans;
    public string effName = "";

    /// <summary>Of the effect, above the banner's canvas.</summary>
    public int order;

    public float tweenTime = 1;
    public Vector2 startOffset;
    public Vector2 endOffset;
    public Curve offsetCurve = new();
    public float startAlpha = 1;
    public float endAlpha;
    public Curve alphaCurve = new();
    public float startScale = 1;
    public float endScale = 1;
    public Curve scaleCurve = new();

    private readonly PauseClock clock = new();
    private CanvasGroup? _canvasGroup;
    private ModelUse headUse;
    private ModelUse effect;

    public Vector3 offset { get; set; }

    public Transform? head { get => headUse.Held; set => headUse = new ModelUse(value); }

    public Vector3 birthPos { get; set; }

    public Vector3 showPos { get; set; }

    public bool IsDispose { get; private set; }

    /// <param name="img">The name of the icon; without one the banner shows none.</param>
    public void Play(string t, string? img)
    {
        text.text = t;
        if (icon.Alive())
        {
            icon.Enabled = !string.IsNullOrEmpty(img);
            if (Mask.Alive()) Mask.Enabled = icon.Enabled;
            if (icon.Enabled) SpritePool.instance.SetSpriteNew(ResUtil.GetBundleName(img + ".png"), img!, icon, false);
            icon.Object.SetActive(true);
        }
        clock.Restart();
        IsDispose = false;
        LoadEffect();
        OnUpdate();
    }

    /// <summary>One step of the movement; a banner whose head has gone ends.</summary>
    public void OnUpdate()
    {
        if (IsDispose || clock.IsPaused) return;
        if (head is not { } above || CameraManager.FightCamera is not { } eye || CameraManager.UICamera is not { } ui)
        {
            Stop();
            return;
        }
        var share = Progress.At(clock.Elapsed, 0, tweenTime);
        UGUIUtil.FollowPlace(Transform, above.Position, eye, ui, 0, 0);
        var way = startOffset + (endOffset - startOffset) * offsetCurve.At(share);
        var place = (Transform.LocalPosition + new Vector3(way, 0) + offset) with { Z = offset.Z };
        Transform.LocalPosition = Transform.Parent is { } parent && Object.Rect is { } box ? TextPlacing.InWindow(parent, place, box.sizeDelta.X) : place;
        if (_canvasGroup != null) _canvasGroup.Alpha = alphaCurve.Between(startAlpha, endAlpha, share);
        Transform.LocalScale = new Vector3(scaleCurve.Between(startScale, endScale, share));
        if (clock.Elapsed >= tweenTime) Stop();
    }

    public void Stop() => IsDispose = true;

    public void Pause() => clock.Pause(true);

    public void Resume() => clock.Pause(false);

    protected override void WhenCreated() => _canvasGroup = Object.Get<CanvasGroup>();

    /// <summary>Each banner keeps its effect. Two plays may ask for it before it comes, and one that failed is asked for again.</summary>
    private void LoadEffect()
    {
        if (effect.GoesOn || effName.Length == 0 || !effTrans.Alive()) return;
        ModelManager.GetInst().LoadEffect(effTrans, "", "ui/" + effName, effName, loaded =>
        {
            if (loaded == null) return;
            if (effect.GoesOn)
            {
                GameObjectUtil.DisposeGameObject(loaded);
                return;
            }
            effect = new ModelUse(loaded.Transform);
            GameObjectUtil.SetOrderLayerRelative(loaded, order, true);
        });
    }
}
