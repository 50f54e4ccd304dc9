using System.Numerics;
using Engine;
using zub.util;

namespace zub.view;

/// <summary>
/// A floating text by itself: it grows, shrinks, drifts and fades in fixed steps, whose seconds, scales and speeds its template
/// sets. Its words are those of its first child.
/// </summary>
public sealed class PopText : Component
{
    private const int Critical = 2, Rising = 3, Falling = 4;
    private const float ShortestBlend = 0.01f;

    /// <summary>The last one is kept for authors: four steps end it.</summary>
    public float artFontStep1Tm, artFontStep2Tm, artFontStep3Tm, artFontStep4Tm, artFontStep5Tm;

    public float artFontScaleMax, artFontScaleMid, artFontScaleMin;
    public float artFontSpeed1, artFontSpeed2, artFontSpeed3, artFontSpeed4;

    /// <inheritdoc cref="artFontStep1Tm"/>
    public float baoStep1Tm, baoStep2Tm, baoStep3Tm, baoStep4Tm, baoStep5Tm;

    public float baoScaleMax, baoScaleMid, baoScaleMin;
    public float baoSpeed1, baoSpeed2, baoSpeed3, baoSpeed4;

    public float upStep1Tm, upStep2Tm, upSpeed;
    public float downStep1Tm, downStep2Tm, downSpeed;

    /// <summary>2 critical, 3 rises, 4 falls, all others jump out of the picture.</summary>
    public int popTextType = 1;

    /// <summary>What fades.</summary>
    public UiText? curUseLabel;

    public Image? curUseImage;

    private Step[] steps = [];
    private float m_fTime;
    private float stretch;
    private Vector3 startPos;

    public enum Stage
    {
        STEP1 = 0,
        STEP2 = 1,
        STEP3 = 2,
        STEP4 = 3,
        STEP5 = 4,
        END = 5,
    }

    public Stage stage { get; private set; }

    public bool m_bPause { get; set; }

    /// <summary>The place of the world that it stays with.</summary>
    public Vector3 m_originalPos { get; set; }

    public Camera? uiCamera { get; set; }

    /// <summary>Takes the text when it has ended; without one it is destroyed.</summary>
    public Action<PopText>? disposeHandler { get; set; }

    private Transform? Words => Transform.ChildCount > 0 ? Transform.Child(0) : null;

    public void OnEnd()
    {
        if (disposeHandler != null) disposeHandler(this);
        else Life.Destroy(Object);
    }

    /// <summary>Ends the text without its owner.</summary>
    public void onDestroy()
    {
        StopAll();
        Life.Destroy(Object);
    }

    public void ChangeLabelColor(float curAlpha)
    {
        if (curUseLabel.Alive())
        {
            curUseLabel.Color = curUseLabel.Color with { A = curAlpha };
            if (curUseLabel.Object.Get<Gradient>() is { } gradient) gradient.topColor = gradient.bottomColor = Color.White with { A = curAlpha };
        }
        if (curUseImage.Alive()) curUseImage.Color = curUseImage.Color with { A = curAlpha };
    }

    protected override void WhenEnabled()
    {
        steps = popTextType switch
        {
            Critical => Jump([baoStep1Tm, baoStep2Tm, baoStep3Tm, baoStep4Tm], baoScaleMid, baoScaleMax, baoScaleMin, [baoSpeed1, baoSpeed2, baoSpeed3, baoSpeed4]),
            Rising => [new(upStep1Tm, upSpeed), new(upStep2Tm, 0, Fades: true)],
            Falling => [new(downStep1Tm, -downSpeed), new(downStep2Tm, 0, Fades: true)],
            _ => Jump([artFontStep1Tm, artFontStep2Tm, artFontStep3Tm, artFontStep4Tm], artFontScaleMid, artFontScaleMax, artFontScaleMin, [artFontSpeed1, artFontSpeed2, artFontSpeed3, artFontSpeed4]),
        };
        // In slow and in fast motion it stays for twice as long.
        (stage, m_fTime, stretch) = (Stage.STEP1, 0, Clock.Scale == 1 ? 1 : 2);
        ChangeLabelColor(1);
        if (Words is not { } words) return;
        words.LocalPosition = startPos = new Vector3(0, popTextType is Rising or Falling ? 35 : 10, 0);
        words.LocalScale = Vector3.One;
    }

    protected override void EachFrame()
    {
        if (m_bPause || Words is not { } words) return;
        if (CameraManager.MainCamera is { } eye && uiCamera.Alive()) UGUIUtil.OverlayPosition2(Transform, m_originalPos, eye, uiCamera, 0, 0);
        if (stage == Stage.END) OnEnd();
        else Take(steps[(int)stage], words);
    }

    private static Step[] Jump(float[] seconds, float middle, float largest, float smallest, float[] speeds)
    {
        if (middle <= 0) middle = ShortestBlend;
        return
        [
            new(seconds[0], speeds[0], (middle, largest)), new(seconds[1], speeds[1], (largest, middle)),
            new(seconds[2], speeds[2]), new(seconds[3], speeds[3], (middle, smallest), Fades: true),
        ];
    }

    private void Take(Step step, Transform words)
    {
        var (seconds, before) = (step.Seconds * stretch, m_fTime);
        m_fTime += Clock.Step;
        var share = Math.Min(m_fTime / Math.Max(seconds, ShortestBlend), 1);
        if (step.Scale is var (from, to)) words.LocalScale = new Vector3(new Vector2(from + (to - from) * share), 1);
        words.LocalPosition = startPos + Vector3.UnitY * step.Speed * m_fTime;
        if (step.Fades) ChangeLabelColor(1 - share);
        // The first step gets one frame more.
        if ((stage == Stage.STEP1 ? before : m_fTime) < seconds) return;
        (stage, m_fTime, startPos) = ((int)stage + 1 < steps.Length ? stage + 1 : Stage.END, 0, words.LocalPosition);
    }

    /// <param name="Speed">Upwards, in units a second.</param>
    /// <param name="Scale">None: it keeps its own.</param>
    private readonly record struct Step(float Seconds, float Speed, (float From, float To)? Scale = null, bool Fades = false);
}
