using Engine;
using zub;
using zub.game.evt;
using zub.util;

/// <summary>
/// The picture of a battle: it darkens what stands behind the units of a skill, and lets a skill's surroundings cover the
/// scene but not those units. It can also fade a picture of this moment into what follows.
/// </summary>
public sealed partial class CameraEffect : CameraEffectBase
{
    private const float colorFadeMax = 1.5f;

    /// <summary>How much the picture is covered while the game logs in.</summary>
    private const float darkValue = 0.9f;

    private CameraURPBlack? m_blackEffect;
    private Camera? skillCam;
    private RenderTexture? texBlend;
    private Action? afterRender, afterRender2;

    /// <summary>What is left of the fade, in seconds.</summary>
    private float colorFadeTime = -1;

    /// <summary>Lifts the running effects above the darkness or the surroundings of a skill; the effects fill this place.</summary>
    public static Action<bool, bool>? MarkEffects { get; set; }

    public bool isDark
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) m_blackEffect?.Split();
            else m_blackEffect?.JoinSoon();
            MarkEffects?.Invoke(value, isEnvSkill);
        }
    }

    /// <summary>Whether the surroundings of a skill cover the scene.</summary>
    public bool isEnvSkill
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) m_blackEffect?.Split();
            else if (!isDark) m_blackEffect?.Join();
        }
    }

    public bool isBlur
    {
        get;
        set
        {
            field = value;
            if (!value) ReleaseTex(ref texBlend);
        }
    }

    /// <summary>What a map asks for; the darkness of a skill has its own strength.</summary>
    public float darkChangeValue { get; set; } = 10;

    /// <summary>Whether units of a skill are drawn above the darkness at this moment.</summary>
    public bool IsCameraDark => skillCam.Alive() && skillCam.Enabled;

    /// <summary>Darkens the scene for a normal skill, or ends that.</summary>
    /// <param name="animtype">Even: dark at once. From -1 to 1: light at once at the end.</param>
    public void normalDark(bool b, int animtype, int skillid)
    {
        if (b) m_blackEffect?.showNormalskillDark(animtype, skillid);
        else m_blackEffect?.RemoveNormalskillDark(animtype, skillid);
    }

    /// <summary>Ends the darkness of all skills; that of normal ones stays while they last, unless it is forced.</summary>
    public void ClearDark(bool b)
    {
        m_blackEffect?.Clear(b);
        blackAnim.Clear();
    }

    /// <summary>Keeps the next picture and lets it fade; the callback runs as soon as it is kept.</summary>
    public void StartImgFade(Action? cb)
    {
        afterRender2 = cb;
        colorFadeTime = colorFadeMax;
        ReleaseTex(ref texBlend);
    }

    /// <summary>Calls back once, after the next picture.</summary>
    public void AfterRenderCall(Action? fun) => afterRender = fun;

    public void StartBlur()
    {
        isBlur = true;
        alpha = darkValue;
    }

    public void StopBlur() => isBlur = false;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (cam is not { } own) return;
        skillCam = CreateSubCamera("pauseSkillCam", 1, 0, false);
        m_blackEffect = new CameraURPBlack(own, skillCam);
        own.CullingMask |= 1 << BattleLayers.Units;
        Messenger.AddListener(UIEventType.LOGIN_SUCCES_RENDERING_SCREEN_BEGIN, StartBlur);
        Messenger.AddListener(UIEventType.LOGIN_SUCCES_RENDERING_SCREEN_END, StopBlur);
        _ = (blackAnim, envAnim);
    }

    protected override void WhenDestroyed()
    {
        Messenger.RemoveListener(UIEventType.LOGIN_SUCCES_RENDERING_SCREEN_BEGIN, StartBlur);
        Messenger.RemoveListener(UIEventType.LOGIN_SUCCES_RENDERING_SCREEN_END, StopBlur);
        ReleaseTex(ref texBlend);
        base.WhenDestroyed();
    }

    protected override void EachFrame()
    {
        if (m_blackEffect?.Update() == true && (isDark || isEnvSkill)) m_blackEffect.Split();
    }

    protected override void BeforeCull() => m_blackEffect?.FollowView();

    protected override void AfterRender()
    {
        if (isDark && Material is { } dark) Draw.FullScreen(dark, DarkPass);
        if (colorFadeTime > 0) Fade();
        else ReleaseTex(ref texBlend);
        Call(ref afterRender);
        Call(ref afterRender2);
    }

    private void Fade()
    {
        if (texBlend == null)
        {
            MakeTex(ref texBlend, Screen.Width, Screen.Height);
            Draw.CopyTarget(texBlend!);
            if (Material is { } material) material.MainTexture = texBlend;
            return;
        }
        colorFadeTime -= Clock.Step;
        alpha = Math.Clamp(colorFadeTime / colorFadeMax, 0, 1);
        if (Material is { } fading) Draw.FullScreen(fading, PicturePass);
    }

    /// <summary>Once, whether it fails or asks for another call.</summary>
    private static void Call(ref Action? callback)
    {
        if (callback is not { } call) return;
        callback = null;
        try
        {
            call();
        }
        catch (Exception failure)
        {
            LoggerHelper.Except(failure);
        }
    }
}
