using System.Diagnostics;
using SQLitePCL;

namespace Engine;

/// <summary>Drives the frames: in a window, or without one; in its own time, or stepped by a test.</summary>
public static class Runner
{
    private static bool isOpen;
    private static bool minimised;

    /// <summary>Makes this thread the main thread and loads the first scene.</summary>
    public static void Open(RunMode mode, int width, int height, string scene = "scene1")
    {
        if (isOpen) throw new InvalidOperationException("The engine is open already.");
        MainThread.Claim();
        Clock.Reset();
        Batteries_V2.Init();
        (Screen.Width, Screen.Height, App.IsQuitting) = (width, height, false);
        Folders.Take();
        if (mode == RunMode.Window)
        {
            if (SystemFonts.Chinese == null) throw new StartFailure(StartNeed.ChineseFont, "no font with Chinese characters is installed");
            GameWindow.Open(width, height);
        }
        AudioDevice.IsWanted = mode == RunMode.Window;
        isOpen = true;
        Exposed.Show();
        (Scenes.Source, Scenes.Preparation, Scenes.Replacing) = (Package.Scene, Package.PrepareScene, Cameras.ForgetScene);
        if (scene.Length > 0) Scenes.Load(scene);
    }

    /// <summary>Tells the player why there is no game, on the console and in a box of the system.</summary>
    public static void Excuse(string sentence)
    {
        Console.Error.WriteLine(sentence);
        GameWindow.ShowBox(sentence);
    }

    /// <summary>Runs frames at the target rate until the application quits.</summary>
    public static void Loop()
    {
        var last = Stopwatch.GetTimestamp();
        var due = last;
        while (!App.IsQuitting)
        {
            due = Math.Max(due + Stopwatch.Frequency / App.PacedRate, last);
            SleepUntil(due);
            var now = Stopwatch.GetTimestamp();
            Tick((float)Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            GameWindow.Present();
            last = now;
        }
    }

    /// <summary>Runs one whole frame and does not wait. Its picture can be read until the next one is drawn, and is shown then at the latest.</summary>
    public static void Tick(float seconds = 1 / 30f)
    {
        Clock.Advance(seconds);
        GameWindow.Pump();
        InputFeed.TakeFrame();
        FrameSteps.Pause(minimised);
        MainThread.RunPosted();
        EventSystem.Current?.Process();
        FrameSteps.Start();
        FrameSteps.Frame();
        Routines.Step();
        DelayedCalls.Step();
        Tweens.Step();
        FrameSteps.Movement();
        FrameSteps.LateFrame();
        Canvas.UpdateAll();
        FrameSteps.Emission();
        AudioOut.Step();
        if (!minimised)
        {
            GameWindow.Present();
            Cameras.DrawFrame();
            Gui.DrawFrame();
            GameWindow.TakePicture();
        }
        Routines.StepFrameEnd();
        Destruction.EndAll();
        if (Scenes.EndUnloaded()) DriverHeap.Tidy();
    }

    public static void Ticks(int n, float seconds = 1 / 30f)
    {
        for (var i = 0; i < n; i++) Tick(seconds);
    }

    /// <summary>Acts like the window's own button.</summary>
    public static void Minimise(bool on) => minimised = on;

    /// <summary>What the last frame drew.</summary>
    public static Texture Picture() => Draw.ReadScreen();

    /// <summary>Ends everything and leaves the process ready for another start.</summary>
    public static void Close()
    {
        if (!isOpen) return;
        Scenes.Close();
        Package.CloseAll();
        Gui.Reset();
        Cameras.Reset();
        AudioOut.Reset();
        GameWindow.Close();
        Settings.Close();
        Folders.Leave();
        FrameSteps.Reset();
        Routines.Reset();
        DelayedCalls.Reset();
        Tweens.Reset();
        InputFeed.Reset();
        MainThread.Reset();
        (isOpen, minimised) = (false, false);
    }

    /// <summary>Wakes up to a millisecond early or late; as the due times are fixed, that does not add up.</summary>
    private static void SleepUntil(long due)
    {
        var left = Stopwatch.GetElapsedTime(Stopwatch.GetTimestamp(), due);
        if (left > TimeSpan.Zero) Thread.Sleep((int)Math.Round(left.TotalMilliseconds));
    }
}
