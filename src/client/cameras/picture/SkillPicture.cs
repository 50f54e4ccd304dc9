using Engine;
using zub;
using zub.game.evt;
using zub.util;

/// <summary>
/// The picture of a camera that shows skills: it darkens what stands behind their units, and a second camera draws those
/// above the darkness. It can also fade a picture of this moment into what follows.
/// </summary>
public abstract partial class SkillPicture : CameraEffectBase
{
    private const float colorFadeMax = 1.5f;

    /// <summary>How much the picture is covered while the game logs in.</summary>
    private const float darkValue = 0.9f;

    private RenderTexture? texBlend;
    private Action? afterRender, afterRender2;

    /// <summary>What is left of the fade, in seconds.</summary>
    private float colorFadeTime = -1;

    /// <summary>Whether the scene is dark behind the units of skills.</summary>
    public abstract bool isDark { get; set; }

    /// <summary>Whether the surroundings of a skill cover the scene.</summary>
    public abstract bool isEnvSkill { get; set; }

    /// <summary>The next picture is kept, for a fade.</summary>
    public bool isFadeIn { get; set; }

    public bool isBlur
    {
        get;
        set
        {
            field = value;
            if (!value) ReleaseTex(ref texBlend);
        }
    }

    protected Camera? skillCam { get; private set; }

    /// <summary>When the second camera draws, compared with other cameras.</summary>
    protected abstract float SkillCamDepth { get; }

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

    /// <summary>Writes the picture that is kept into a file, for whoever wants to see what fades.</summary>
    public void Save()
    {
        if (texBlend != null) File.WriteAllBytes(Path.Combine(Folders.Data, "test111111.png"), texBlend.Snapshot().Encode());
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (cam == null) return;
        skillCam = CreateSubCamera("pauseSkillCam", SkillCamDepth, 0, false);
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

    protected override void AfterRender()
    {
        if (isDark && Material is { } dark) Draw.FullScreen(dark, DarkPass);
        if (isFadeIn) Keep();
        isFadeIn = false;
        if (colorFadeTime > 0) Fade();
        else ReleaseTex(ref texBlend);
        Call(ref afterRender);
        Call(ref afterRender2);
    }

    private void Keep()
    {
        if (!MakeTex(ref texBlend, Screen.Width, Screen.Height)) return;
        Draw.CopyTarget(texBlend!);
        if (Material is { } material) material.MainTexture = texBlend;
    }

    private void Fade()
    {
        if (texBlend == null)
        {
            Keep();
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
