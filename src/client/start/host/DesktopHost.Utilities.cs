using System.Diagnostics;
using Engine;
using zub.util;

namespace zub.sdk.host;

/// <summary>Facts of the machine, the clipboard, and what a phone would do besides.</summary>
public sealed partial class DesktopHost
{
    private (TimeSpan Used, long At) lastRate = (TimeSpan.Zero, Stopwatch.GetTimestamp());

    public string GetVersionName() => App.Version;

    public int GetVersionCode() => int.Parse(App.Version.Replace(".", ""));

    public string GetCpuInfo() => Device.Model;

    public string GetOpenGLinfo() => $"{Device.Graphics} {Device.GraphicsApi}";

    /// <summary>The figure stands before the colon.</summary>
    public string GetMemInfo() => $"{GetPss() / 1024}:MB";

    public int GetPss() => (int)(Environment.WorkingSet / 1024);

    /// <summary>The share of one processor since the last call, in per cent.</summary>
    public int getProcessCpuRate()
    {
        var (used, at) = lastRate;
        lastRate = (Environment.CpuUsage.TotalTime, Stopwatch.GetTimestamp());
        var elapsed = Stopwatch.GetElapsedTime(at);
        return elapsed > TimeSpan.Zero ? (int)((lastRate.Used - used) / elapsed * 100) : 0;
    }

    public int GetNotchHeight() => 0;

    public int getSubGameID() => HostSettings.SubGameId;

    public string GetChannelResName() => HostSettings.Channel;

    public string GetDCIMPath() => Environment.GetFolderPath(Environment.SpecialFolder.MyPictures);

    /// <summary>Empty by design: a desktop sees new files by itself.</summary>
    public void RefreshFile(string file)
    {
    }

    public void CopyLabelText(string text) => App.Clipboard = text;

    public void ShareLittleLetter(string title, string desc, string url)
    {
        App.Clipboard = url;
        MessageBox.ShowOK("链接已复制，快去分享给好友吧");
        Answer("shareCallback", "errcode_success");
    }

    /// <summary>A desktop doesn't shake.</summary>
    public void Vibrate(long ms)
    {
    }

    public void SdkOpenUrl(string url) => App.OpenUrl(url);

    /// <summary>The desktop has no album, so nothing is chosen.</summary>
    public void SdkSelectImageFromAlbum() => Answer("GetImagePathFromAlbum", "");

    public void TestCrash() => throw new InvalidOperationException("The crash that was asked for.");

    public byte[]? getAssetBytes(string file)
    {
        var path = FileUtilNew.PathInside(Folders.Packaged, file);
        return File.Exists(path) ? File.ReadAllBytes(path) : null;
    }
}
