/*
 * Collects the messages raised as LoggerHelper.SHOW_STATUS and shows them in logMsg, while its
 * buttons drive the guide and the battle log through Lua. Messages go two ways: into the queue
 * logs, which UpdateMsg searches, and into the running text str, which is shown as they come. Both
 * ways write to logMsg, so the later one decides what is seen. WhenStarted joins the listener and
 * the buttons, and WhenDestroyed takes the listener off again.
 */
using Engine;
using Teskor;
using zub;
using zub.util;

/// <summary>A panel over the game that lists its errors, with switches for the battle log and the guide.</summary>
[Stored("ShowErrorLog")]
public sealed class ShowErrorLog : Component
{
    private const int MAX_LOGS = 1000;
    private const int MAX_SHOW_LOGS = 50;

    /// <summary>Messages that the running text takes before it begins anew.</summary>
    private const int BatchSize = 11;

    private readonly Queue<string> logs = new();
    private string str = "";
    private int mark;
    private bool battleLogOn;

    [Stored] public Button? showBtn { get; set; }

    [Stored] public Button? guideBtn { get; set; }

    [Stored] public Button? battleBtn { get; set; }

    [Stored] public Button? autoBtn { get; set; }

    [Stored] public Button? closeautoBtn { get; set; }

    [Stored] public Button? clearBtn { get; set; }

    [Stored] public UiText? logMsg { get; set; }

    [Stored] public UiText? battleBtnText { get; set; }

    [Stored] public InputField? filter { get; set; }

    /// <summary>What is shown and hidden as a whole.</summary>
    [Stored] public SceneObject? cont { get; set; }

    /// <summary>Lists the newest messages that contain the filter's text.</summary>
    public void UpdateMsg()
    {
        if (logMsg == null) return;
        // An empty filter is contained in every line, so it lets all of them through.
        var wanted = filter?.text ?? "";
        // The queue runs from oldest to newest, hence the reversal before the cut, which leaves at
        // most 51 lines. No separator is put between them.
        logMsg.text = string.Concat(logs.Reverse().Where(line => line.Contains(wanted, StringComparison.Ordinal)).Take(MAX_SHOW_LOGS + 1));
    }

    public void OnFilterChange() => UpdateMsg();

    protected override void WhenStarted()
    {
        Messenger.MarkAsPermanent(LoggerHelper.SHOW_STATUS);
        Messenger.AddListener<string>(LoggerHelper.SHOW_STATUS, onShowErrorLog);
        showBtn?.Clicked.Add(isShowMsg);
        autoBtn?.Clicked.Add(onAutoGuide);
        guideBtn?.Clicked.Add(onShowGuide);
        clearBtn?.Clicked.Add(onClearBtnClick);
        battleBtn?.Clicked.Add(onBattleBtnClick);
        closeautoBtn?.Clicked.Add(onAutoClose);
        if (Object.Get<Canvas>() is { } canvas) (canvas.OverrideSorting, canvas.SortingOrder) = (true, 2);
    }

    /// <summary>
    /// Must name the same message and method as the call in WhenStarted, or the messenger would
    /// keep calling a destroyed panel.
    /// </summary>
    protected override void WhenDestroyed() => Messenger.RemoveListener<string>(LoggerHelper.SHOW_STATUS, onShowErrorLog);

    private static void Show(Component? part, bool on) => part?.Object.SetActive(on);

    private void onShowErrorLog(string msg)
    {
        // Messages raised on another thread are dropped here, neither queued nor shown, so the
        // queue and the text are touched by the main thread alone.
        if (!MainThread.IsCurrent || logMsg == null) return;
        logs.Enqueue(msg);
        if (logs.Count > MAX_LOGS) logs.Dequeue();
        str += msg;
        logMsg.text = str;
        // The reset comes after the text is shown, so a full batch stays visible until the next
        // message replaces it. From a mark of 0 the twelfth message resets; the mark then goes on
        // from 1, so later batches hold 11.
        if (mark >= BatchSize) (str, mark) = ("", 0);
        mark++;
    }

    private void isShowMsg()
    {
        if (cont == null) return;
        cont.SetActive(!cont.ActiveSelf);
        // The battle button and the filter are switched separately, to the state that cont has
        // just taken.
        Show(battleBtn, cont.ActiveSelf);
        Show(filter, cont.ActiveSelf);
    }

    private void onClearBtnClick()
    {
        (str, mark) = ("", 0);
        if (logMsg != null) logMsg.text = "";
    }

    private void onBattleBtnClick()
    {
        battleLogOn = !battleLogOn;
        LuaManager.Instance?.CallFunction("CombatSceneHandle.SetWriteLog", battleLogOn);
        if (battleBtnText != null) battleBtnText.text = battleLogOn ? "战斗日志开" : "战斗日志关";
    }

    private void onShowGuide()
    {
        LuaUtil.CallMethod("GuideListenerPanel", "CloseGuide");
        Show(guideBtn, false);
    }

    private void onAutoGuide()
    {
        LuaUtil.CallMethod("GuideListenerPanel", "StartAuto");
        Show(autoBtn, false);
        Show(closeautoBtn, true);
    }

    private void onAutoClose()
    {
        LuaUtil.CallMethod("GuideListenerPanel", "CloseAuto");
        Show(closeautoBtn, false);
        Show(autoBtn, true);
    }
}
