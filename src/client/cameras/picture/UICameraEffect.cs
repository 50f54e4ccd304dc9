using Engine;
using zub;
using zub.game.evt;
using zub.util;

/// <summary>Fades the whole interface to black or white and back.</summary>
public sealed class UICameraEffect : CameraEffectBase
{
    private const float fadeMaxTime = 2;

    /// <summary>Real seconds after which the game shows itself again although nobody has ended the fade.</summary>
    private const float LongestFade = 30;

    private static readonly int addColorId = Shader.PropertyId("_AddColor");
    private static UICameraEffect? instance;

    private ColorFadeType fadeType;
    private Color fadeColor;
    private float fadeNum;
    private float fadedSince;

    public enum ColorFadeType
    {
        None,
        In,
        Out,
    }

    public static UICameraEffect? Instance => instance.Alive() ? instance : null;

    /// <summary>Whether a colour lies over the interface.</summary>
    public bool isAddColor { get; private set; }

    /// <summary>At the end of a game: no fade outlives it, but this camera does, and hears the next game's events.</summary>
    public static void Restart()
    {
        if (Instance is not { } fade) return;
        (fade.fadeType, fade.isAddColor) = (ColorFadeType.None, false);
        // Scripts that have switched the interface off are gone.
        fade.Object.SetActive(true);
        fade.AddListeners();
    }

    public void StartFadeIn() => FadeTo(new Color(0, 0, 0, 1));

    public void StartFadeInWhite() => FadeTo(new Color(1, 1, 1, 1));

    /// <summary>Shows the interface again, from the darkness reached and also while the game rests. Without a fade before it nothing happens.</summary>
    public void StartFadeOut()
    {
        if (fadeType != ColorFadeType.In) return;
        (fadeType, fadeNum) = (ColorFadeType.Out, LevelOf(fadeNum));
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        instance = this;
        AddListeners();
    }

    protected override void WhenDestroyed()
    {
        Messenger.RemoveListener(SceneEventType.SCENE_FIRST_BATTLE_QUIT_BEGIN, StartFadeIn);
        Messenger.RemoveListener(SceneEventType.SCENE_FIRST_BATTLE_QUIT_END, StartFadeOut);
        Messenger.RemoveListener(SceneEventType.SCENE_STARTFADEINWHITE_BEGIN, StartFadeInWhite);
        base.WhenDestroyed();
    }

    protected override void EachFrame()
    {
        if (fadeType == ColorFadeType.In)
        {
            fadeNum = MathF.Min(1, fadeNum + Clock.Step / fadeMaxTime);
            CalcColor(LevelOf(fadeNum));
            if (Clock.RealNow - fadedSince <= LongestFade) return;
            LoggerHelper.Error($"Nobody has ended the fade of the interface for {LongestFade} seconds; it ends by itself.", false);
            StartFadeOut();
        }
        else if (fadeType == ColorFadeType.Out)
        {
            fadeNum = MathF.Max(0, fadeNum - Clock.RealStep / fadeMaxTime);
            CalcColor(fadeNum);
            if (fadeNum == 0) (isAddColor, fadeType) = (false, ColorFadeType.None);
        }
    }

    protected override void AfterRender()
    {
        if (isAddColor && Material is { } material) Draw.FullScreen(material, LightPass);
    }

    /// <summary>How strong the colour is after this share of the way in.</summary>
    private static float LevelOf(float share) => MathF.Pow(share, 6);

    private void FadeTo(Color color)
    {
        (fadeColor, fadeNum, fadeType, isAddColor) = (color, 0, ColorFadeType.In, true);
        fadedSince = Clock.RealNow;
        CalcColor(0);
    }

    private void CalcColor(float f) => Material?.Set(addColorId, new Color(fadeColor.R * f, fadeColor.G * f, fadeColor.B * f, f));

    private void AddListeners()
    {
        Messenger.AddListener(SceneEventType.SCENE_FIRST_BATTLE_QUIT_BEGIN, StartFadeIn);
        Messenger.AddListener(SceneEventType.SCENE_FIRST_BATTLE_QUIT_END, StartFadeOut);
        Messenger.AddListener(SceneEventType.SCENE_STARTFADEINWHITE_BEGIN, StartFadeInWhite);
    }
}
