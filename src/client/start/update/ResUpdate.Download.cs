/*
 * Runs the download step of an update as coroutines on the game's frames, while worker tasks fetch
 * the files. DownRemoteFile lists the remote entries, Ask starts doDownLoad at once or after the
 * player agrees, and the outer routine waits on the download field for its end. The workers only
 * hand over loaded entries; the version table is written here, in batches. Database updates are
 * merged last and recorded only if the merge succeeds.
 */
using System.Collections;
using System.Globalization;
using Engine;
using zub.game;
using zub.util;
using static zub.res.VerData;

namespace zub.res;

/// <summary>Fetches what the version table still marks as remote, and asks the player before much of it.</summary>
public sealed partial class ResUpdate
{
    private const int Workers = 3;
    private const float AskFromMegabytes = 100;

    /// <summary>Entries written to the table between two commits.</summary>
    private const int Batch = 10;

    private Routine? download;

    private IEnumerator DownRemoteFile()
    {
        ReportUtil.onReportBiStartCounter("hotfix_start", "");
        Report("hotupdate_af");
        // Clones in a finished list keep the workers' input apart from the table, which changes
        // while they run.
        var remote = table!.dbVer.Values
            .Where(static entry => ContentBases.Of(entry.pos) != null && !entry.IsFetchedLater)
            .Select(entry => entry.clone()).ToList();
        if (remote.Count == 0)
        {
            // An earlier list failure is only logged here, then overwritten by SUCCESS, so it does
            // not hold up the start.
            if (status == Status.FAILED) LoggerHelper.Error("a version list could not be checked; the game goes on with the files it has", false);
            status = Status.SUCCESS;
            Report("hotupdate_result_af", "not_need_hotupdate");
            yield break;
        }

        // Cleared first, so that a finished routine of an earlier pass cannot end the wait below.
        // While the player is still deciding it stays null, and the loop goes on.
        download = null;
        Ask(remote);
        while (download is not { Done: true }) yield return null;
        if (download.Failure is { } failure)
        {
            // The next pass fetches the same files.
            dThread?.Stop();
            Fail("download error", failure);
        }
        ReportUtil.onReportBiStartCounter("hotfix_finish", "");
        Report("hotupdate_result_af", "ok");
    }

    private static void Report(string action, string detail = "null", int number = -1) =>
        PlayerController.Instance.onBIExternDataInfo(new PlayerController.BiInfo(action, number, detail));

    private void Ask(List<VerData> remote)
    {
        // The player is shown half of the listed size.
        var megabytes = remote.Sum(entry => (long)entry.len) / 1024 / 1024f * 0.5f;
        var size = megabytes.ToString("0.##", CultureInfo.InvariantCulture);
        // The limit is compared with the halved figure: 200 MB listed gives 100 and asks, 198 MB
        // gives 99 and starts at once.
        if (megabytes < AskFromMegabytes) showDownLoad(remote);
        else if (Device.Reach == Reach.Carrier)
        {
            MessageBox.ShowOKCancel(OwnTexts.Of("将要下载{0}MB的更新资源推荐使用WLAN下载，检测到您当前WLAN还未打开或连接，是否继续下载？", size),
                showDownLoad, remote, OnExit);
        }
        else MessageBox.ShowOK(OwnTexts.Of("将要下载{0}MB的更新资源，是否确认下载?", size), showDownLoad, remote);
    }

    /// <summary>
    /// Takes an object because the message boxes pass the list back as their parameter.
    /// </summary>
    public void showDownLoad(object? list) => download = Run(doDownLoad((List<VerData>)list!));

    public void OnExit(object? param) => App.Quit();

    private IEnumerator doDownLoad(List<VerData> remote)
    {
        var workers = dThread = new DownResThread(remote, Workers);
        for (var i = 0; i < Workers; i++) Task.Run(workers.Down);

        table!.beginTrans();
        var written = 0;
        while (!workers.ready)
        {
            showInfo(OwnTexts.Of("正在更新资源({0}KB/s)", workers.byterate.ToString(".##", CultureInfo.InvariantCulture)), workers.percent);
            showProgressText(workers.progressStr);
            // At most one entry is taken per frame. The count is raised before the test, so the
            // commit comes with the eleventh entry.
            if (TakeLoaded(workers) && ++written > Batch)
            {
                table.endTrans();
                table.beginTrans();
                written = 0;
            }
            yield return null;
        }
        showInfo("正在更新资源", workers.percent);
        showProgressText(workers.progressStr);
        // Entries may still be queued when the workers are done; they have to be recorded before
        // the last commit.
        while (TakeLoaded(workers))
        {
        }
        table.endTrans();
        yield return null;

        // Other failed files are tolerated: they are not passed to KeepHere, and the update still
        // counts as complete.
        var complete = !workers.IsRefused && !workers.failed.Any(static entry => entry.IsCritical || entry.id == DownResThread.dbhash);
        if (workers.needUpdateDb)
        {
            yield return Merge(workers);
            complete &= workers.success;
        }
        if (!complete) Fail("an update of scripts or tables failed");
    }

    /// <summary>Updates whose tables could not be replaced stay remote, so that the next pass fetches them again.</summary>
    private IEnumerator Merge(DownResThread workers)
    {
        showInfo("正在更新数据，不消耗流量", 0);
        workers.StartMerge();
        while (!workers.ready)
        {
            showInfo("正在更新数据表，不消耗流量", workers.percentUpdateDb);
            showProgressText(workers.progressUpdateDbStr);
            yield return null;
        }
        if (!workers.success) yield break;
        table!.beginTrans();
        foreach (var entry in workers.loadedDb) table.KeepHere(entry);
        table.endTrans();
    }

    private bool TakeLoaded(DownResThread workers)
    {
        var entry = workers.getLoaded();
        // The empty entry means that nothing is waiting right now, not that the download is over.
        if (entry == empty) return false;
        table!.KeepHere(entry);
        return true;
    }
}
