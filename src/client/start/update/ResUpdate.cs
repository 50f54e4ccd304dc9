using System.Collections;
using System.Text;
using Engine;
using zub.game.model;
using zub.ui.view;
using zub.util;
using static zub.res.VerData;

namespace zub.res;

/// <summary>
/// Brings the client's files up to date while the version-check screen is shown, then hands over to
/// <see cref="OnReady"/>. A pass compares the three version lists and fetches what they changed; three passes may fail
/// before the player is asked.
/// </summary>
public sealed partial class ResUpdate : Component
{
    /// <summary>Frames that a published list may take to arrive.</summary>
    private const int MAX_WAIT_CNT = 300;

    private const int Passes = 3;

    /// <summary>An update that fails with less room on the disk has failed for it.</summary>
    private const long LeastRoom = 16 * 1024 * 1024;

    private static readonly (string Name, ResPos Remote)[] lists =
    [
        ("ver_data", ResPos.REMOTE_DATA),
        ("ver_res", ResPos.REMOTE_RES),
        ("ver_db", ResPos.REMOTE_DB),
    ];

    [Stored] public UiText info = null!;
    [Stored] public Slider foreGround = null!;

    private Status status;
    private VersionTable? table;
    private DownResThread? dThread;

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

    private static bool IsDiskFull => new DriveInfo(Folders.Data).AvailableFreeSpace < LeastRoom;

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

    protected override void WhenDestroyed()
    {
        dThread?.Stop();
        table?.Dispose();
    }

    /// <summary>Without a network the files that came with the application are enough, once they are unpacked.</summary>
    private IEnumerator StartOffline()
    {
        if (TryOpenTable() && table!.dbVer.Count == 0)
        {
            foreach (var (name, _) in lists) yield return ApplyPackaged(ListName(name), false);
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
            if (check?.Failure is { } failure) Fail("update error:" + failure.Message);
            if (status == Status.SUCCESS) break;
        }
        CloseTable();
        if (status == Status.FAILED)
        {
            showInfo("更新资源失败!", 0);
            MessageBox.ShowOK(OwnTexts.Of("更新资源失败，是否重新连接？") + (IsDiskFull ? "\n" + OwnTexts.Of("（磁盘空间不足）") : ""), _ => Run(StartCheck()));
            yield break;
        }
        showInfo("加载完成", 1);
        Report("update_over", "ok", 9);
        OnReady?.Invoke();
    }

    private IEnumerator checkVerFile()
    {
        status = Status.LOADING;
        CloseTable();
        if (!TryOpenTable()) yield break;
        foreach (var (name, remote) in lists) yield return CheckList(ListName(name), remote);
        yield return DownRemoteFile();
    }

    private IEnumerator CheckList(string list, ResPos remote)
    {
        var info = new Fetched();
        yield return Fetch($"{ContentBases.Of(remote)}/{list}.info?tm={DateTime.Now.ToFileTime()}", info);
        var remoteChecksum = VersionList.Checksum(Encoding.UTF8.GetString(info.Bytes ?? []));
        var packaged = TextOf($"{Folders.Packaged}/{list}.info");
        var local = TextOf($"{Folders.Data}/{list}.info");

        if (remoteChecksum == local)
        {
            status = Status.SUCCESS;
            yield break;
        }
        if (remoteChecksum == packaged || string.IsNullOrEmpty(local))
        {
            yield return ApplyPackaged(list, remoteChecksum == packaged);
            if (status == Status.FAILED) yield break;
        }
        if (remoteChecksum == packaged) SaveList(list, File.ReadAllBytes($"{Folders.Packaged}/{list}.dat"), remoteChecksum);
        else yield return DownVerFile(list, remote, remoteChecksum);
    }

    private IEnumerator ApplyPackaged(string list, bool isLatest)
    {
        var (done, all) = (0, 0);
        var work = Task.Run(() => VersionLists.ApplyPackaged(table!, list, File.ReadAllBytes($"{Folders.Packaged}/{list}.dat"), isLatest,
            (unpacked, files) => (done, all) = (unpacked, files)));
        while (!work.IsCompleted)
        {
            if (all > 0)
            {
                showInfo("正在释放文件,本过程不消耗流量！", (float)done / all);
                showProgressText(done + "/" + all);
            }
            yield return null;
        }
        if (work.Exception != null) Fail("get extract:" + work.Exception.InnerException!.Message);
        else status = Status.SUCCESS;
    }

    private IEnumerator DownVerFile(string list, ResPos remote, string remoteChecksum)
    {
        var dat = new Fetched();
        yield return Fetch($"{ContentBases.Of(remote)}/{list}.dat?tm={DateTime.Now.ToFileTime()}", dat);
        if (dat.Bytes == null || CommonUtil.Md5Sum(dat.Bytes) != remoteChecksum)
        {
            Fail($"version list {list} did not arrive whole");
            yield break;
        }
        var work = Task.Run(() => VersionLists.ApplyRemote(table!, dat.Bytes, remote));
        while (!work.IsCompleted) yield return null;
        if (work.Exception != null) Fail("error:" + work.Exception.InnerException!.Message);
        else SaveList(list, dat.Bytes, remoteChecksum);
    }

    /// <summary>Keeps a list as the one last applied; its checksum last, since that is what tells.</summary>
    private void SaveList(string list, byte[] dat, string checksum)
    {
        try
        {
            StoredFile.Write($"{Folders.Data}/{list}.dat", dat);
            StoredFile.Write($"{Folders.Data}/{list}.info", Encoding.UTF8.GetBytes(checksum));
            status = Status.SUCCESS;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Fail($"save file {list} error:{failure.Message}");
        }
    }

    private static IEnumerator Fetch(string address, Fetched answer)
    {
        using var request = WebRequest.Get(address);
        for (var frame = 0; !request.Done && frame < MAX_WAIT_CNT; frame++) yield return null;
        if (request.Done && request.Error.Length == 0) answer.Bytes = request.Bytes;
        else LoggerHelper.Error($"load ver file error:{(request.Done ? request.Error : "no answer in time")},file:{address}", false);
    }

    private static string ListName(string name) => InitConfig.IsShowMini ? name + "_mini" : name;

    private static string? TextOf(string path) => File.Exists(path) ? File.ReadAllText(path) : null;

    private void Fail(string reason)
    {
        LoggerHelper.Error(reason, false);
        status = Status.FAILED;
    }

    private bool TryOpenTable()
    {
        try
        {
            table = VersionTable.OpenOrRenew(VersionTable.DefaultPath);
            return true;
        }
        catch (SQLiteWrapper.SqliteException failure)
        {
            Fail("open db error:" + failure.Message);
            return false;
        }
    }

    private void CloseTable()
    {
        table?.Dispose();
        table = null;
    }

    private sealed class Fetched
    {
        public byte[]? Bytes { get; set; }
    }
}
