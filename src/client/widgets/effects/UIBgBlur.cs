using System.Collections;
using System.Numerics;
using Engine;
using zub;
using zub.game;
using zub.game.evt;
using zub.ui;

/// <summary>
/// The place for a blurred picture of the screen behind a dialog. It is hidden and closed with that dialog. No such picture is
/// taken: the steps for it are empty by design, and nobody switches them on. <see cref="UIBlurTexture"/> blurs single pictures.
/// </summary>
public sealed class UIBgBlur : Component
{
    private const int Interface = 5;

    private static readonly Vector3 behindDialogs = new(0, 0, -51);

    private static UIBgBlur? mInstance;

    private IUILayer? mUILayer;

    public static UIBgBlur Instance
    {
        get
        {
            if (mInstance.Alive()) return mInstance;
            var place = new SceneObject("BlurBg", SceneObject.Find("UIRoot")?.Transform, rect: true);
            place.Transform.LocalPosition = behindDialogs;
            return mInstance = place.Add<UIBgBlur>();
        }
    }

    /// <summary>Whether backgrounds are blurred in this game.</summary>
    public static bool IsInit { get; private set; }

    /// <summary>How often the picture is halved, unless a dialog wants it otherwise.</summary>
    public static int DownSampleNum { get; private set; } = 1;

    public static float BlurSpreadSize { get; private set; }

    public static int BlurIterations { get; private set; } = 4;

    /// <summary>The dialogs that want the picture; who asked last is the last.</summary>
    public List<string> mBlurDigList { get; } = [];

    /// <summary>The dialog that has it.</summary>
    public string? mShowDialogueName { get; set; }

    public RawImage mImg { get; private set; } = null!;

    public int CurDownSampleNum { get; private set; } = DownSampleNum;

    public float CurBlurSpreadSize { get; private set; } = BlurSpreadSize;

    public int CurBlurIterations { get; private set; } = BlurIterations;

    public static void Init(int downSampleNum, float blurSpreadSize, int blurIterations)
    {
        (DownSampleNum, BlurSpreadSize, BlurIterations) = (downSampleNum, blurSpreadSize, blurIterations);
        IsInit = true;
    }

    /// <summary>With neither a size nor rounds everything is as usual.</summary>
    public void SetParam(int downSampleNum, float blurSpreadSize, int blurIterations) =>
        (CurDownSampleNum, CurBlurSpreadSize, CurBlurIterations) = downSampleNum != 0 || blurIterations != 0
            ? (downSampleNum, blurSpreadSize, blurIterations)
            : (DownSampleNum, BlurSpreadSize, BlurIterations);

    /// <summary>Empty by design, as the next two.</summary>
    public void ShowBg(string dioName, float delayTime, Action? shotOver)
    {
    }

    public void ScreenShot(Action? shotOver)
    {
    }

    public void BlurTexture()
    {
    }

    /// <summary>Takes the picture from a dialog, or from whichever has it.</summary>
    public void HideBg(string? dioName)
    {
        if (dioName != null && dioName != mShowDialogueName) return;
        StopAll();
        mImg.Object.SetActive(false);
        mShowDialogueName = null;
    }

    public IEnumerator DelayShowBgItor(float delayTime)
    {
        yield return Wait.Seconds(delayTime);
    }

    /// <summary>A dialog's place in the drawing order; 0 for one that is not open.</summary>
    public int GetUILayer(string name) => mUILayer?.getUICtrl(name)?.orderLayer ?? 0;

    protected override void WhenCreated()
    {
        Fill(Object, Interface);
        var canvas = Object.Add<Canvas>();
        (canvas.Mode, canvas.OverrideSorting) = (CanvasMode.Camera, true);
        mImg = new SceneObject("Image", Transform, rect: true).Add<RawImage>();
        Fill(mImg.Object, Layers.Number("UI"));
        mImg.Object.SetActive(false);
        Messenger.AddListener<string>(UIEventType.NOTCH_LUA_PANEL_ONCLOSE, OnUIDiologueClose);
        Messenger.AddListener<string, bool>(UIEventType.DIALOG_VISIBLE, OnUIDiologueVisible);
        Messenger.AddListener(UIEventType.RESTART_GAME, OnChangeAccountHandler);
        mUILayer = SceneObject.Find("gameroot")?.Get<ContextView>()?.context?.Get<UIController>().uiLayer;
    }

    protected override void WhenDestroyed()
    {
        Messenger.RemoveListener<string>(UIEventType.NOTCH_LUA_PANEL_ONCLOSE, OnUIDiologueClose);
        Messenger.RemoveListener<string, bool>(UIEventType.DIALOG_VISIBLE, OnUIDiologueVisible);
        Messenger.RemoveListener(UIEventType.RESTART_GAME, OnChangeAccountHandler);
    }

    /// <summary>As large as what it lies in.</summary>
    private static void Fill(SceneObject part, int layer)
    {
        part.Layer = layer;
        var rect = part.Rect!;
        (rect.anchorMin, rect.anchorMax, rect.offsetMin, rect.offsetMax) = (Vector2.Zero, Vector2.One, default, default);
    }

    /// <summary>The picture goes back to the last dialog that wants it and can be seen.</summary>
    private void OnUIDiologueClose(string dioName)
    {
        mBlurDigList.RemoveAll(name => name == dioName);
        HideBg(dioName);
        if (mShowDialogueName != null) return;
        if (mBlurDigList.FindLast(name => mUILayer?.getUICtrl(name)?.win?.visible == true) is { } next) ShowBg(next, 0, null);
    }

    private void OnUIDiologueVisible(string dioName, bool visible)
    {
        if (dioName != mShowDialogueName) return;
        mImg.Object.SetActive(visible);
        if (!visible) StopAll();
    }

    /// <summary>Another account may want no blurred backgrounds.</summary>
    private void OnChangeAccountHandler()
    {
        IsInit = false;
        mInstance = null;
        Life.Destroy(Object);
    }
}
