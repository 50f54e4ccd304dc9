using System.Diagnostics;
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
    /// <summary>The client waits some frames for each answer of the services, which need real time for it.</summary>
    private const int FrameMs = 8;
    private const int FramesToSettle = 200;

    private static readonly TimeSpan longestStart = TimeSpan.FromMinutes(1);

    private readonly string root = Directory.CreateTempSubdirectory("game").FullName;
    private readonly (string Data, string Server) before = (Folders.Data, Deployment.Server);
    private readonly WebServices web;
    private readonly DesktopHost host;
    private bool loginWanted;

    public Game()
    {
        web = new WebServices(Path.GetFullPath("../published", Folders.Packaged), Deployment.Text("configKey"), new GameServers("", root, new GameTables()));
        web.Start(0).Wait();
        (Folders.Data, Deployment.Server) = (root, "http://127.0.0.1:" + web.Port);

        ForgetAddresses();

        Log.OnAny += Note;
        Runner.Close();
        Runner.Open(RunMode.NoWindow, 750, 1334, "");
        host = DesktopHost.Start();
        Scenes.Load("scene1");
        try
        {
            WaitForLogin();
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>Warnings and errors since the start.</summary>
    public List<string> Complaints { get; } = [];

    /// <summary>How long the last start took until the player was asked to log in.</summary>
    public TimeSpan StartTime { get; private set; }

    /// <summary>The name of the panel on top.</summary>
    public static string OpenPanel => (SceneObject.Find("gameroot")?.Get<ProjectRoot>()?.context?.Get<IUILayer>() as UILayer)?.getCurPaneName() ?? "";

    /// <summary>All living objects, in scenes and kept ones.</summary>
    public static int Objects => Scenes.Open.SelectMany(scene => scene.Roots).Concat(Scenes.Kept).Sum(static top => Below(top.Transform));

    public void Restart() => Restart(static () => Messenger.Broadcast(UIEventType.RESTART_GAME));

    /// <summary>Does what leads to a restart, and waits until it is over.</summary>
    public void Restart(Action start)
    {
        start();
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
        (Folders.Data, Deployment.Server) = before;
        ForgetAddresses();
        Directory.Delete(root, true);
    }

    /// <summary>The client keeps the addresses that it was given for as long as its process lives.</summary>
    public static void ForgetAddresses() => GameConfig.resBaseUrl = GameConfig.dataBaseUrl = GameConfig.dbBaseUrl = "";

    /// <summary>Until the player is asked to log in, and what the start needed has gone.</summary>
    private void WaitForLogin()
    {
        loginWanted = false;
        var started = Stopwatch.GetTimestamp();
        while (!(loginWanted && OpenPanel == "zub_login") && Stopwatch.GetElapsedTime(started) < longestStart)
        {
            Runner.Tick();
            Thread.Sleep(FrameMs);
        }
        StartTime = Stopwatch.GetElapsedTime(started);
        if (OpenPanel != "zub_login") throw new TimeoutException($"The player was never asked to log in; \"{OpenPanel}\" is open.");
        for (var i = 0; i < FramesToSettle; i++) Runner.Tick();
    }

    /// <summary>On a busy machine an answer can come too late; the client then asks again, which is no fault.</summary>
    private void Note(string text, string stack, LogKind kind)
    {
        if (text == "login dialog asked for") loginWanted = true;
        if (kind == LogKind.Log || text.Contains("no answer in time")) return;
        lock (Complaints) Complaints.Add(text);
    }

    private static int Below(Transform top)
    {
        var count = 1;
        for (var i = 0; i < top.ChildCount; i++) count += Below(top.Child(i));
        return count;
    }
}
