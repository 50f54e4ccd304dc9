using System.IO.Compression;
using Engine;
using Server.game;
using Server.web;
using Teskor;
using zub;
using zub.game.evt;
using zub.game.model;
using zub.sdk.host;
using zub.ui;
using zub.util;

namespace Client.Tests.Shell;

/// <summary>
/// The whole sample game without a window, with a player's folder of its own, beside the web services that it starts from.
/// </summary>
internal sealed class Game : IDisposable
{
    private const string StartConfiguration = "textasset/config.json";
    private const int LongestStart = 2000;
    private const int AnswerMs = 4;
    private const int FramesToSettle = 200;

    private readonly string root = Directory.CreateTempSubdirectory("game").FullName;
    private readonly (string Packaged, string Data) folders = (Folders.Packaged, Folders.Data);
    private readonly WebServices web;
    private readonly DesktopHost host;
    private bool loginWanted;

    public Game()
    {
        web = new WebServices(Path.GetFullPath("../published", Folders.Packaged), Deployment.Text("configKey"), new GameServers("", root, new GameTables()));
        web.Start(0).Wait();
        (Folders.Packaged, Folders.Data) = (PackFor(web.Port), Directory.CreateDirectory(root + "/data").FullName);

        GameConfig.resBaseUrl = GameConfig.dataBaseUrl = GameConfig.dbBaseUrl = "";

        Log.OnAny += Note;
        Runner.Close();
        Runner.Open(RunMode.NoWindow, 750, 1334, "");
        host = DesktopHost.Start();
        Scenes.Load("scene1");
        WaitForLogin();
    }

    /// <summary>Warnings and errors since the start.</summary>
    public List<string> Complaints { get; } = [];

    /// <summary>The name of the panel on top.</summary>
    public static string OpenPanel => (SceneObject.Find("gameroot")?.Get<ProjectRoot>()?.context?.Get<IUILayer>() as UILayer)?.getCurPaneName() ?? "";

    /// <summary>All living objects, in scenes and kept ones.</summary>
    public static int Objects => Scenes.Open.SelectMany(scene => scene.Roots).Concat(Scenes.Kept).Sum(static top => Below(top.Transform));

    public void Restart()
    {
        Messenger.Broadcast(UIEventType.RESTART_GAME);
        WaitForLogin();
    }

    public void Dispose()
    {
        Runner.Close();
        Log.OnAny -= Note;
        LuaMessenger.Cleanup();
        Messenger.Cleanup();
        TimerManager.Reset();
        TimerManager2.Reset();
        host.Dispose();
        web.DisposeAsync().AsTask().Wait();
        (Folders.Packaged, Folders.Data) = folders;
        Directory.Delete(root, true);
    }

    /// <summary>Until the player is asked to log in, and what the start needed has gone.</summary>
    private void WaitForLogin()
    {
        loginWanted = false;
        for (var i = 0; i < LongestStart && !(loginWanted && OpenPanel == "zub_login"); i++)
        {
            Runner.Tick();
            // The client waits some frames for each answer of the services, which need real time for it.
            Thread.Sleep(AnswerMs);
        }
        Assert.Equal("zub_login", OpenPanel);
        for (var i = 0; i < FramesToSettle; i++) Runner.Tick();
    }

    private void Note(string text, string stack, LogKind kind)
    {
        if (text == "login dialog asked for") loginWanted = true;
        if (kind == LogKind.Log) return;
        lock (Complaints) Complaints.Add(text);
    }

    /// <summary>What comes with the application, but for the address of the services.</summary>
    private string PackFor(int port)
    {
        var packaged = Directory.CreateDirectory(root + "/packaged").FullName;
        foreach (var entry in Directory.GetFileSystemEntries(Folders.Packaged)) File.CreateSymbolicLink(Path.Combine(packaged, Path.GetFileName(entry)), entry);

        var builtIn = packaged + "/builtin.qpk";
        File.Delete(builtIn);
        File.Copy(Folders.Packaged + "/builtin.qpk", builtIn);
        using var archive = ZipFile.Open(builtIn, ZipArchiveMode.Update);
        using (var reader = new StreamReader(archive.GetEntry(StartConfiguration)!.Open()))
        {
            var text = reader.ReadToEnd().Replace(":7000", ":" + port);
            reader.Close();
            archive.GetEntry(StartConfiguration)!.Delete();
            using var writer = new StreamWriter(archive.CreateEntry(StartConfiguration, CompressionLevel.NoCompression).Open());
            writer.Write(text);
        }
        return packaged;
    }

    private static int Below(Transform top)
    {
        var count = 1;
        for (var i = 0; i < top.ChildCount; i++) count += Below(top.Child(i));
        return count;
    }
}
