using System.Text;
using Builder.Publishing;
using Client.Tests.res;
using CommonLib.zlib;
using Engine;
using Server.game;
using Server.web;
using zub;
using zub.game.model;
using zub.res;
using zub.util;

namespace Client.Tests.start.update;

/// <summary>
/// A client with empty folders of its own and the web services that it updates itself from. <see cref="Release"/> sets
/// what came with the application, <see cref="Publish"/> what the services have now.
/// </summary>
internal sealed class UpdateRig : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("update").FullName;
    private readonly string packaged = Folders.Packaged;
    private readonly string data = Folders.Data;
    private readonly Headless frames;

    public UpdateRig()
    {
        Web = new WebServices(root + "/published", Deployment.Text("configKey"), new GameServers("", root, new()));
        Web.Start(0).Wait();
        Directory.CreateDirectory(root + "/packaged");
        File.Copy(packaged + "/builtin.qpk", root + "/packaged/builtin.qpk");
        (Folders.Packaged, Folders.Data) = (root + "/packaged", Directory.CreateDirectory(root + "/data").FullName);
        frames = new Headless();
        GameConfig.baseUrlArr = [$"http://127.0.0.1:{Web.Port}"];
        GameConfig.Clean();
    }

    public WebServices Web { get; }

    public Publication Files { get; } = new();

    public void Release()
    {
        foreach (var (path, content) in Files.Packaged()) Write(root + "/packaged/" + path, content);
        Publish();
    }

    public void Publish()
    {
        foreach (var (path, content) in Files.Published()) Write(root + "/published/" + path, content);
    }

    /// <summary>Publishes everything with one list changed, as somebody could who owns the line.</summary>
    public void PublishList(string list, Func<string, string> change)
    {
        Publish();
        Change($"{root}/published/{list}", change);
    }

    /// <summary>The same for what comes with the application, too.</summary>
    public void ReleaseList(string list, Func<string, string> change)
    {
        Release();
        Change($"{root}/published/{list}", change);
        Change($"{root}/packaged/{Path.GetFileName(list)}", change);
    }

    /// <summary>Starts the client's check and steps frames until it hands over or asks the player. Returns what it fetched.</summary>
    public string[] Update() => Requests(() =>
    {
        var ready = false;
        var screen = new SceneObject("check").Add<ResUpdate>();
        screen.info = new SceneObject("info").Add<UiText>();
        screen.foreGround = new SceneObject("bar").Add<Slider>();
        screen.OnReady = () => ready = true;
        screen.init();
        Store.Until(() => ready || Question != null, frameMs: 10);
        if (ready) Life.DestroyNow(screen.Object);
    });

    /// <summary>The box that waits for the player.</summary>
    public static ConfirmDialogBox? Question => SceneObject.FindFirst<ConfirmDialogBox>();

    public string[] Requests(Action action)
    {
        Web.Requests.Clear();
        action();
        return [.. Web.Requests.Where(path => !path.EndsWith(".info", StringComparison.Ordinal) && path != "/getcfg.php").Order(StringComparer.Ordinal)];
    }

    /// <summary>What the client has of a file, wherever it lies; null when it has none.</summary>
    public static byte[]? Stored(string path)
    {
        var file = GameFiles.PathOf(Entry(path));
        return file.Length > 0 ? File.ReadAllBytes(file) : null;
    }

    public static VerData? Entry(string path) =>
        VersionTable.ReadFrom(VersionTable.DefaultPath)?.GetValueOrDefault(CommonUtil.Md5Sum(path));

    public void Dispose()
    {
        frames.Dispose();
        Web.DisposeAsync().AsTask().Wait();
        (Folders.Packaged, Folders.Data) = (packaged, data);
        GameConfig.Clean();
        Directory.Delete(root, true);
    }

    private static void Change(string list, Func<string, string> change)
    {
        var lines = Encoding.UTF8.GetString(ZlibUtil.Decompress(File.ReadAllBytes(list + ".dat"))!);
        var dat = ZlibUtil.Compress(Encoding.UTF8.GetBytes(change(lines)))!;
        File.WriteAllBytes(list + ".dat", dat);
        File.WriteAllText(list + ".info", CommonUtil.Md5Sum(dat));
    }

    private static void Write(string path, byte[] content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, content);
    }
}
