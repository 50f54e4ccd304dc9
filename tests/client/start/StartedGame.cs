using System.Collections.Immutable;
using System.Diagnostics;
using Engine;
using zub;
using zub.game.evt;
using zub.ui;

namespace Client.Tests.start;

/// <summary>The sample game without a window, up to the question who plays, as often as a test restarts it.</summary>
internal sealed class StartedGame : SampleGame
{
    /// <summary>The client waits some frames for each answer of the services, which need real time for it.</summary>
    private const int FrameMs = 8;
    private const int FramesToSettle = 200;

    private static readonly TimeSpan longestStart = TimeSpan.FromMinutes(1);

    private ImmutableList<string> complaints = [];
    private bool loginWanted;

    public StartedGame()
        : base(RunMode.NoWindow, 750, 1334)
    {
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
    public ImmutableList<string> Complaints => complaints;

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
    protected override void Note(string text, string stack, LogKind kind)
    {
        if (text == "login dialog asked for") loginWanted = true;
        if (kind == LogKind.Log || text.Contains("no answer in time")) return;
        ImmutableInterlocked.Update(ref complaints, lines => lines.Add(text));
    }

    private static int Below(Transform top)
    {
        var count = 1;
        for (var i = 0; i < top.ChildCount; i++) count += Below(top.Child(i));
        return count;
    }
}
