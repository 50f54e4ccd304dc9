using System.Collections;
using Engine;
using SQLiteWrapper;
using zub.game.model;
using zub.ui.view;
using zub.util;

namespace zub.res;

/// <summary>
/// Brings the client's files up to date while the version-check screen is shown, then hands over to
/// <see cref="OnReady"/>. A pass compares the three version lists and fetches what they changed; three passes may fail
/// before the player is asked.
/// </summary>
[Stored(OnlyBuiltIn = true)]
public sealed partial class ResUpdate : Component
{
    private const int Passes = 3;

    /// <summary>Work that ends within this time costs no frame.</summary>
    private const int ShortWorkMs = 10;

    [Stored] public UiText info = null!;
    [Stored] public Slider foreGround = null!;

    private Status status;
    private VersionTable? table;
    private DownResThread? dThread;

    /// <summary>The disk does not take what the pass writes: nothing that succeeds later can make up for that.</summary>
    private bool isRefused;

    public enum Status
    {
        LOADING,
        LOAD_FAILED,
        EXTRACTING,
        EXTRACT_FAILED,
        SUCCESS,
        FAILED,
        CANCEL,
    }

    /// <summary>The next step of the start-up; set before <see cref="init"/>.</summary>
    public Action? OnReady { get; set; }

    public void init()
    {
        if (Device.Reach != Reach.None && !InitConfig.Offline)
        {
            showInfo("正在检查更新，请稍候!", 0);
            Run(getAllUrl());
            return;
        }
        GameConfig.srvListUrl = "";
        Run(StartOffline());
    }

    public void showInfo(string msg, float percent)
    {
        info.text = OwnTexts.Of(msg);
        foreGround.Value = percent;
    }

    public void showProgressText(string msg) => info.text += "  " + msg;

    /// <summary>Tries three further passes.</summary>
    public void onOK(object? param) => Run(StartCheck());

    protected override void WhenDestroyed()
    {
        dThread?.Stop();
        table?.Dispose();
    }

    /// <summary>Without a network the files that came with the application are enough, once they are unpacked.</summary>
    private IEnumerator StartOffline()
    {
        yield return OpenTable();
        if (table != null)
        {
            foreach (var (list, remote) in VersionLists.All)
            {
                if (Applied(list).Length == 0) yield return ApplyPackaged(list, remote);
            }
        }
        CloseTable();
        OnReady?.Invoke();
    }

    private IEnumerator StartCheck()
    {
        for (var pass = 0; pass < Passes; pass++)
        {
            var check = Run(checkVerFile());
            yield return check;
            if (check?.Failure is { } failure) Fail("update error", failure);
            if (status == Status.SUCCESS) break;
        }
        CloseTable();
        if (status == Status.FAILED)
        {
            showInfo("更新资源失败!", 0);
            MessageBox.ShowOK($"{OwnTexts.Of("更新资源失败，是否重新连接？")}\n{OwnTexts.Of(GameFiles.Trouble())}".TrimEnd(), onOK);
            yield break;
        }
        showInfo("加载完成", 1);
        Report("update_over", "ok", 9);
        OnReady?.Invoke();
    }

    private IEnumerator checkVerFile()
    {
        status = Status.LOADING;
        isRefused = false;
        CloseTable();
        // All at once: on a long line each answer takes its time.
        var (lists, asked) = (VersionLists.All, Clock.Frame);
        var infos = Array.ConvertAll(lists, static list => Ask(list.Name + ".info", list.Remote));
        yield return OpenTable();
        for (var i = 0; i < lists.Length && !isRefused; i++) yield return CheckList(lists[i].Name, lists[i].Remote, infos[i], asked);
        if (!isRefused) yield return DownRemoteFile();
    }

    private void Fail(string tried, Exception? failure = null)
    {
        LoggerHelper.Error(failure == null ? tried : $"{tried}:{failure.Message}", false);
        status = Status.FAILED;
        isRefused |= failure is IOException or UnauthorizedAccessException or SqliteException;
    }

    /// <summary>Works beside the frames, which go on.</summary>
    private IEnumerator Work(string tried, Action work, Action? eachFrame = null)
    {
        var task = Task.Run(work);
        while (Task.WaitAny([task], ShortWorkMs) < 0)
        {
            eachFrame?.Invoke();
            yield return null;
        }
        if (task.Exception?.InnerException is { } failure) Fail(tried, failure);
        else status = Status.SUCCESS;
    }

    private IEnumerator OpenTable() => Work("open db error", () => table = VersionTable.OpenOrRenew(VersionTable.DefaultPath));

    private void CloseTable()
    {
        table?.Dispose();
        table = null;
    }
}
