using Engine;
using zub;
using zub.game.evt;
using zub.res;
using zub.util;

/// <summary>
/// The standard boxes and the floating tip. The boxes come with the application, so they serve before anything is
/// downloaded.
/// </summary>
[LuaClass("MessageBox")]
public static class MessageBox
{
    private const int AboveAllDialogs = 3200;
    private const string Ok = "确定";
    private const string Cancel = "取消";

    private static readonly List<SceneObject> lables = [];

    private static int openBoxes;
    private static ConfirmDialogBox? confirmDialogBox;
    private static LableTips? mLabelTips;

    /// <summary>Whether any box is open; <see cref="UIEventType.QUESTION"/> tells when that changes.</summary>
    [Lua]
    public static bool IsAsking => openBoxes > 0;

    /// <summary>One box for callers that fill it themselves, made anew when it has gone.</summary>
    [Lua]
    public static ConfirmDialogBox GetConfirmDialogBox => confirmDialogBox.Alive() ? confirmDialogBox : confirmDialogBox = New();

    /// <summary>A box with an OK button that calls <paramref name="okEvent"/> with <paramref name="param"/>.</summary>
    [Lua]
    public static SceneObject ShowOK(string? info, Action<object?>? okEvent, object? param = null, Action<object?>? cancelEvent = null) =>
        Show(info, false, "", okEvent, cancelEvent, param);

    [Lua]
    public static SceneObject ShowOKCancel(string? info, Action<object?>? okEvent, object? param = null, Action<object?>? cancelEvent = null) =>
        Show(info, true, Cancel, okEvent, cancelEvent, param);

    /// <summary>True when the player presses OK, false on cancel and when the box goes without an answer.</summary>
    [Lua]
    public static Task<bool> ShowOkCancelAsync(string? info) => Ask(info, true);

    [Lua]
    public static Task<bool> ShowOK(string? info) => Ask(info, false);

    /// <summary>The same for what only the player may allow: scripts reach the box too, and their press counts as cancelled.</summary>
    internal static Task<bool> AskPlayer(string info) => Ask(info, true, onlyPlayer: true);

    /// <summary>A box without an answer, for whoever lets the player wait, and takes it away.</summary>
    internal static SceneObject ShowWaiting(string info)
    {
        var box = Show(info, false, "", null, null, null);
        box.Get<ConfirmDialogBox>()!.continueBtn.Object.SetActive(false);
        return box;
    }

    /// <summary>A line that floats over the screen for a moment; a new one replaces it at once.</summary>
    [Lua]
    public static void ShowLableTips(string? str)
    {
        if (mLabelTips.Alive())
        {
            ShowTip(str);
            return;
        }
        AssetLoader2.Instance?.LoadUIAsync(ResUtil.GetBundleName("LableTips.prefab"), "LableTips", typeof(SceneObject), (template, _) => TakeTipTemplate(template, str), []);
    }

    /// <summary>Empty by design, as the next one: scripts call them.</summary>
    [Lua]
    public static void ShowResultLableTips(uint resId, object?[] param)
    {
    }

    [Lua]
    public static void Clear()
    {
    }

    /// <summary>A box has come or gone.</summary>
    internal static void Count(int change)
    {
        var wasAsking = IsAsking;
        openBoxes += change;
        if (IsAsking != wasAsking) Messenger.Tell(UIEventType.QUESTION, IsAsking);
    }

    /// <summary>The next game has other packages.</summary>
    internal static void Forget()
    {
        if (mLabelTips.Alive()) Life.Destroy(mLabelTips.Object);
        mLabelTips = null;
    }

    private static Task<bool> Ask(string? info, bool canCancel, bool onlyPlayer = false)
    {
        var answer = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        var box = Show(info, canCancel, Cancel, null, null, null).Get<ConfirmDialogBox>()!;
        box.OnContinueAction = _ =>
        {
            if (!onlyPlayer || EventSystem.Chosen == box.continueBtn.Object) answer.TrySetResult(true);
        };
        box.WhenGone = () => answer.TrySetResult(false);
        return answer.Task;
    }

    private static SceneObject Show(
        string? info, bool canCancel, string cancelText, Action<object?>? okEvent, Action<object?>? cancelEvent, object? param)
    {
        var box = New();
        var canvas = box.Object.GetOrAddComponent<Canvas>();
        canvas.OverrideSorting = true;
        canvas.SortingOrder = AboveAllDialogs;
        box.Object.GetOrAddComponent<UiRaycaster>();
        if (!canCancel) box.ShowOnlyOk();
        box.contentText.text = OwnTexts.Of(info ?? "");
        box.OnContinueAction = okEvent;
        box.OnCancelAction = cancelEvent;
        box.SetParameter(param);
        box.SetButtonLabel(OwnTexts.Of(Ok), OwnTexts.Of(cancelText));
        box.SetTitle(0);
        UGUIUtil.AddToCommonRoot(box.Object);
        // A script may have switched the input off until an answer comes that the lost connection will never bring.
        UGUIUtil.EnableEventSystem(true);
        return box.Object;
    }

    private static ConfirmDialogBox New()
    {
        var template = BuiltIn.Load<SceneObject>("ConfirmDialog") ?? throw new InvalidOperationException("The application came without its message box.");
        var box = template.Copy().Get<ConfirmDialogBox>()!;
        box.Transform.LocalPosition = new(0, 0, -2000);
        return box;
    }

    /// <summary>Several tips may have waited for the template; they share the first one's label.</summary>
    private static void TakeTipTemplate(EngineObject? template, string? text)
    {
        if (!mLabelTips.Alive())
        {
            if (template is not SceneObject found) return;
            mLabelTips = found.Copy().Get<LableTips>()!;
            mLabelTips.Object.KeepAcrossScenes();
        }
        ShowTip(text);
    }

    private static void ShowTip(string? text)
    {
        text = OwnTexts.Of(text ?? "");
        lables.Clear();
        lables.Add(mLabelTips!.Object);
        mLabelTips.Show(text, lables);
    }
}
