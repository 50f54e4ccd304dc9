using System.Numerics;
using Engine;

/// <summary>
/// The name of a special skill over its hero: it grows upwards, sinks back, rises and fades, and hides itself. It runs
/// whenever its object is switched on. Times are seconds, speeds units a second.
/// </summary>
[Stored("MainSkillTextTween")]
public sealed class MainSkillTextTween : Component
{
    private const float FadedAlpha = 0.2f;

    private static readonly Vector3 rest = new(0, 10, 0);

    private Transform? txtTrans;
    private Vector3 startPos;
    private Stage stage;
    private float m_fTime;

    /// <summary>How much longer everything takes in this component's life.</summary>
    private float slowness = 1;

    public enum Stage
    {
        STEP1,
        STEP2,
        STEP3,
        END,
    }

    [Stored] public float BaoStep1Tm { get; set; }

    [Stored] public float BaoStep2Tm { get; set; }

    [Stored] public float BaoStep3Tm { get; set; }

    /// <summary>The pause after the first step.</summary>
    [Stored] public float stop1Tm { get; set; }

    /// <summary>The pause after the second step.</summary>
    [Stored] public float stop2Tm { get; set; }

    [Stored] public float BaoScale { get; set; }

    [Stored] public float BaoSpeed1 { get; set; }

    [Stored] public float BaoSpeed2 { get; set; }

    [Stored] public float BaoSpeed3 { get; set; }

    [Stored] public bool m_bPause { get; set; }

    [Stored] public UiText? curUseLabel { get; set; }

    [Stored] public Image? mainSkillName { get; set; }

    protected override void WhenStarted()
    {
        // At another speed of the game the name stays readable.
        slowness = Clock.Scale == 1 ? 1 : 2;
        if (Transform.ChildCount > 0) txtTrans = Transform.Child(0);
        Reset();
    }

    protected override void WhenEnabled() => Reset();

    protected override void EachFrame()
    {
        if (m_bPause || !txtTrans.Alive()) return;
        m_fTime += Clock.Step;
        switch (stage)
        {
            case Stage.STEP1:
                if (Move(BaoStep1Tm, BaoSpeed1, stop1Tm, 1, BaoScale)) Begin(Stage.STEP2);
                break;
            case Stage.STEP2:
                if (Move(BaoStep2Tm, -BaoSpeed2, stop2Tm, BaoScale, 1)) Begin(Stage.STEP3);
                break;
            case Stage.STEP3:
                if (Move(BaoStep3Tm, BaoSpeed3, 0, 1, 1)) Begin(Stage.END);
                else Fade(m_fTime / (BaoStep3Tm * slowness));
                break;
            default:
                Object.SetActive(false);
                break;
        }
    }

    /// <summary>A frame of a step. True when the step and its pause are over.</summary>
    private bool Move(float seconds, float speed, float pause, float fromSize, float toSize)
    {
        seconds *= slowness;
        var passed = Math.Min(m_fTime, seconds);
        var size = float.Lerp(fromSize, toSize, seconds > 0 ? passed / seconds : 1);
        txtTrans!.LocalScale = new Vector3(size, size, 1);
        txtTrans.LocalPosition = startPos + new Vector3(0, speed * passed, 0);
        return m_fTime >= seconds + pause * slowness;
    }

    private void Begin(Stage next) => (stage, m_fTime, startPos) = (next, 0, txtTrans!.LocalPosition);

    private void Fade(float done)
    {
        if (mainSkillName.Alive()) mainSkillName.Color = Color.White with { A = float.Lerp(1, FadedAlpha, done) };
    }

    private void Reset()
    {
        if (!txtTrans.Alive()) return;
        txtTrans.LocalPosition = rest;
        txtTrans.LocalScale = Vector3.One;
        Begin(Stage.STEP1);
        if (!mainSkillName.Alive()) return;
        mainSkillName.Color = Color.White;
        mainSkillName.UseNativeSize();
    }
}
