using System.Collections;
using System.Text;
using Engine;
using zub.util;
using static zub.res.VerData;

namespace zub.res;

/// <summary>Brings the version table into line with the published lists, and with what the disk still has of them.</summary>
public sealed partial class ResUpdate
{
    /// <summary>Frames that a published list may take to arrive.</summary>
    private const int MAX_WAIT_CNT = 300;

    private IEnumerator CheckList(string list, ResPos remote, WebRequest request, int askedIn)
    {
        var info = new Fetched();
        yield return Take(request, askedIn, list, info);
        if (info.Bytes != null)
        {
            yield return Apply(list, remote, VersionList.Checksum(Encoding.UTF8.GetString(info.Bytes)));
            yield break;
        }
        // What the disk has lost is missing also while nobody tells what is new.
        yield return Apply(list, remote, Applied(list) is { Length: > 0 } known ? known : Packaged(list));
        Fail($"version list {list} could not be checked");
    }

    /// <summary>Applies the list of that checksum, on top of the one that came with the application where there was none yet.</summary>
    private IEnumerator Apply(string list, ResPos remote, string checksum)
    {
        var applied = Applied(list);
        if (checksum != applied && (checksum == Packaged(list) || applied.Length == 0)) yield return ApplyPackaged(list, remote);
        if (isRefused) yield break;

        var dat = new Fetched();
        yield return Find(list, remote, checksum, dat);
        if (dat.Bytes == null)
        {
            Fail($"version list {list} did not arrive whole");
            yield break;
        }
        yield return Work("apply list error", () =>
        {
            VersionLists.ApplyPublished(table!, dat.Bytes, remote);
            if (checksum == applied && dat.IsOwn) return;
            // The checksum last, since that is what tells.
            WholeFile.Write($"{Folders.Data}/{list}.dat", dat.Bytes);
            WholeFile.Write($"{Folders.Data}/{list}.info", Encoding.UTF8.GetBytes(checksum));
        });
    }

    private IEnumerator ApplyPackaged(string list, ResPos remote)
    {
        var dat = new Fetched();
        yield return Find(list, remote, Packaged(list), dat);
        if (dat.Bytes == null) yield break;
        var (done, all) = (0, 0);
        yield return Work("get extract", () => VersionLists.ApplyPackaged(table!, list, dat.Bytes, (unpacked, files) => (done, all) = (unpacked, files)), () =>
        {
            if (all == 0) return;
            showInfo("正在释放文件,本过程不消耗流量！", (float)done / all);
            showProgressText(done + "/" + all);
        });
    }

    /// <summary>Takes the list of that checksum from wherever it is whole.</summary>
    private static IEnumerator Find(string list, ResPos remote, string checksum, Fetched found)
    {
        foreach (var folder in (string[])[Folders.Data, Folders.Packaged])
        {
            found.Bytes = GameFiles.Read($"{folder}/{list}.dat");
            found.IsOwn = folder == Folders.Data;
            if (found.Is(checksum)) yield break;
        }
        yield return Take(Ask(list + ".dat", remote), Clock.Frame, list, found);
        if (!found.Is(checksum)) found.Bytes = null;
    }

    private static WebRequest Ask(string file, ResPos remote) => WebRequest.Get($"{ContentBases.Of(remote)}/{file}?tm={DateTime.Now.ToFileTime()}");

    private static IEnumerator Take(WebRequest asked, int askedIn, string list, Fetched answer)
    {
        using var request = asked;
        while (!request.Done && Clock.Frame - askedIn < MAX_WAIT_CNT) yield return null;
        answer.Bytes = request.Done && request.Error.Length == 0 ? request.Bytes : null;
        if (answer.Bytes == null) LoggerHelper.Error($"load ver file error:{(request.Done ? request.Error : "no answer in time")},file:{list}", false);
    }

    /// <summary>The checksum of the list that was applied last; empty when there is none.</summary>
    private static string Applied(string list) => TextOf($"{Folders.Data}/{list}.info");

    private static string Packaged(string list) => TextOf($"{Folders.Packaged}/{list}.info");

    private static string TextOf(string path) => Encoding.UTF8.GetString(GameFiles.Read(path) ?? []);

    private sealed class Fetched
    {
        public byte[]? Bytes { get; set; }

        /// <summary>Whether it lay among the player's own files.</summary>
        public bool IsOwn { get; set; }

        public bool Is(string checksum) => Bytes != null && CommonUtil.Md5Sum(Bytes) == checksum;
    }
}
