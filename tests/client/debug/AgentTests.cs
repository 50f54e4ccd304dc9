/*
 * Checks WeTestManager, the agent inside a debug game that a test controller drives over a local
 * line. The constructor builds a camera, a canvas and a panel, starts a TestController and adds
 * the agent last. Tests put parts on the panel, press them through the Injector and read with
 * controller.Hear what the agent reported; Connect opens the line first. Pass keeps frames, timers
 * and real threads moving together. The flag, the messenger, the port setting and the clock are
 * static, so Dispose restores them.
 */
using Client.Tests.config;
using Client.Tests.core;
using Engine;
using Gallery;
using ProtoCmd;
using zub;
using zub.config;
using zub.game;
using zub.game.evt;
using zub.test;
using zub.ui.view;
using zub.util;

namespace Client.Tests.debug;

/// <summary>A debug client on the line of a test controller.</summary>
[Collection("engine")]
public sealed class AgentTests : IDisposable
{
    /// <summary>
    /// The settings entry from which the agent takes the port of its controller.
    /// </summary>
    private const string PortKey = "TEST_SERVER_PORT";

    private readonly Headless engine = new();
    private readonly StepClock clock = new();
    private readonly TestController controller;
    /// <summary>
    /// The parent of the parts made by Put. Its path appears in what the agent reports.
    /// </summary>
    private readonly Transform panel;

    public AgentTests()
    {
        // Must be set before the agent is added, as an agent without it is disabled.
        InitConfig.IsDebug = true;
        clock.DriveTimers();
        // The callback moves the game on by one frame, so that the agent can work while the
        // controller waits for it.
        controller = new TestController(() => Pass(0.02));
        Settings.Set(PortKey, controller.Port.ToString());

        var camera = new SceneObject("CameraUI").Add<Camera>();
        camera.Orthographic = true;
        CameraManager.UICamera = camera;
        var canvas = Panel.Open();
        (canvas.Mode, canvas.Camera) = (CanvasMode.Camera, camera);
        var root = new SceneObject("Root");
        panel = new SceneObject("Jetty(Clone)", new SceneObject("commonRoot", canvas.Transform, rect: true).Transform, rect: true).Transform;
        panel.Object.Rect!.sizeDelta = new(750, 1334);
        root.Add<WeTestManager>();
        Runner.Ticks(2);
    }

    /// <summary>
    /// Looked up each time, because a test may destroy the agent and add another.
    /// </summary>
    private static WeTestManager Agent => SceneObject.Find("/Root")!.Get<WeTestManager>()!;

    public void Dispose()
    {
        controller.Dispose();
        Settings.Delete(PortKey);
        engine.Dispose();
        Messenger.Cleanup();
        StepClock.ReleaseTimers();
        InitConfig.IsDebug = false;
    }

    /// <summary>
    /// With 1 the bytes come singly, so the agent has to join the pieces of a message. With 100,000
    /// many may come at once and have to be told apart.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(100_000)]
    public void Another_process_is_answered_however_its_bytes_arrive(int piece)
    {
        using var tables = new SampleDatabase(
            "insert into ItemConfig(id, name) values (7, '灯油'), (8, '50% 灯油'), (9, 'oil')", "insert into HeroConfig(id, stoneid, name) values (1, 70, '鼓丫')");
        ConfigAsset.Instance.Open(tables.Path);
        var did = new List<string>();
        RunScripts();
        Messenger.AddListener<string>("guide", did.Add);
        Messenger.AddListener(UIEventType.RESTART_GAME, () => did.Add("restart"));
        Messenger.AddListener<bool>(UIEventType.SWITCH_ACCOUT, logout => did.Add("switch " + logout));
        // Takes the place of the server: an effect check is answered at once through OnDebugInfo,
        // and other chat commands are noted for the comparison below.
        Messenger.AddListener<BaseCmd>(ServerHandler.SEND_CMD, command =>
        {
            var said = ((stChannelChatUserCmd)command).pstrChat;
            if (said.StartsWith("//chkeffect")) Agent.OnDebugInfo("", said);
            else did.Add(said);
        });
        // The first of two parts with the same name. The second is the one that must be hidden in
        // the end, so the path has to tell them apart.
        Put<UiText>("lamp", 0, 0);
        var lamp = Put<UiText>("lamp", 0, 0);

        using var other = new ControllerProcess(piece);
        while (other.Port == "") Pass(0.02);
        Settings.Set(PortKey, other.Port);
        // The present agent was made with the port of the constructor's controller. A new one is
        // added after the setting has changed.
        Life.DestroyNow(Agent);
        SceneObject.Find("/Root")!.Add<WeTestManager>();
        Pass(0.1);
        // Presses the agent's bar to open the line.
        Click(375, 25);
        while (!other.HasEnded) Pass(0.02);
        // The log of the other process is the message shown if this fails.
        Assert.True(other.IsContent(out var log), log);
        Assert.Equal(["//lamp 7", "closed", "restart", "switch False"], did);
        Assert.False(lamp.Object.ActiveSelf);
    }

    [Fact]
    public void A_press_that_was_recorded_presses_the_same_button_when_it_is_played_back()
    {
        // The offset below must be written with decimal points whatever the language of the
        // machine.
        using var comma = new CommaLanguage();
        var pressed = "";
        for (var i = 0; i < 2; i++)
        {
            // The loop variable is shared by the lambdas, which without this copy would both add
            // 2.
            var number = i;
            var button = Put<Button>("row/btn", 100, 200 + 200 * i);
            button.Object.Add<Image>();
            button.Clicked.Add(() => pressed += number);
        }
        Runner.Ticks(2);
        Connect();

        Click(120, 410);
        var click = controller.Hear("click");
        // The second button covers 100 to 300 across and 400 to 500 down, so its centre is (200,
        // 450). The click at (120, 410) lies 80 to the left and 40 above, with up counted as
        // positive. The [1] marks the second part of that name, and the slash inside the name is
        // written as $.
        Assert.Equal(("/canvas/commonRoot/Jetty(Clone)/row$btn[1]", "(-80.0, 40.0)"), ((string)click["data"]!, (string)click["data2"]!));
        // Who slides off has not clicked.
        Press(120, 410);
        Release(600, 1000);
        // Plays back the reported path and offset. Together with the first click this gives "11",
        // while the slide before it adds nothing.
        Agent.ClickItemOffset(Agent.FindByPath((string)click["data"]!)!, -80, 40);
        Pass(0.3);
        Assert.Equal("11", pressed);
        Assert.Equal(["click"], controller.Heard().Select(TestController.KindOf));
    }

    [Fact]
    public void Every_graphic_of_a_canvas_can_be_found_the_uppermost_first()
    {
        Put<UiText>("low", 100, 200).TakesPointer = false;
        // Half a turn shows its back to the camera, so it is left out unless
        // ignoreReversedGraphics is false.
        Put<UiText>("turned", 100, 200).Transform.LocalEuler = new(0, 180, 0);
        Put<UiText>("top", 100, 200).TakesPointer = false;
        var canvas = Put<Image>("picture", 100, 200).Object.GetUp<Canvas>()!;
        Runner.Ticks(2);
        // Parts put later lie above earlier ones. Texts that take no pointer are found all the
        // same, unlike with a normal click.
        Assert.Equal("picture top low Image", Found(new(), null));
        Assert.Equal("top low", Found(new(), typeof(UiText)));
        Assert.Equal("top turned low", Found(new() { ignoreReversedGraphics = false }, typeof(UiText)));

        string Found(TestRayCaster caster, Type? filter)
        {
            var hits = new List<HitRecord>();
            // Pointer positions count from the bottom of the screen, the positions of Put from the
            // top, hence the subtraction.
            caster.Raycast(canvas, new PointerEvent(EventSystem.Current!) { Position = new(150, Screen.Height - 250) }, hits, filter);
            return string.Join(' ', hits.Select(hit => hit.Object!.Name));
        }
    }

    [Fact]
    public void Selecting_goes_through_what_lies_there_and_ends_with_the_line_which_can_be_opened_again()
    {
        var clicks = 0;
        var button = Put<Button>("button", 100, 200);
        button.Object.Add<Image>();
        button.Clicked.Add(() => clicks++);
        foreach (var name in (string[])["low", "middle", "top"])
        {
            var text = Put<UiText>(name, 100, 200);
            (text.text, text.TakesPointer) = (name + "!", false);
        }
        Runner.Ticks(2);
        Connect();
        controller.Send("mode", "select", "Lamp");
        // The later mode counts: only texts are reported, and not the button's image beneath them.
        controller.Send("mode", "select", "UiText");
        Pass(0.3);
        for (var i = 0; i < 4; i++) Click(150, 250);
        // Repeated clicks on one spot go down through the texts and start again at the top after
        // the lowest.
        Assert.Equal(["top!", "middle!", "low!", "top!"], Enumerable.Range(0, 4).Select(_ => (string)controller.Hear("select")["data2"]!));
        // While selecting, clicks do not reach the button. Once the line is lost they do, and a
        // new line starts by reporting clicks again.
        Assert.Equal(0, clicks);

        controller.HangUp();
        Pass(0.5);
        Click(150, 250);
        Assert.Equal(1, clicks);
        Connect();
        Click(150, 250);
        Assert.EndsWith("/button", (string)controller.Hear("click")["data"]!);
    }

    [Fact]
    public void Lost_lines_leave_no_threads()
    {
        var threads = 0;
        for (var i = 0; i < 50; i++)
        {
            Connect();
            controller.HangUp();
            // Measured after eleven lines, when the threads that are started once are there. The
            // remaining 39 may add no more than five.
            if (i == 10) threads = Threads();
        }
        Assert.InRange(Threads(), 0, threads + 5);

        static int Threads() => System.Diagnostics.Process.GetCurrentProcess().Threads.Count;
    }

    [Fact]
    public void A_click_is_followed_by_what_it_changed()
    {
        var (oil, lamps) = (Put<UiText>("oil", 400, 200), Put<UiText>("lamps", 400, 400));
        var button = Put<Button>("button", 100, 200);
        button.Object.Add<Image>();
        button.Clicked.Add(() => (oil.text, lamps.text) = ("5", "1"));
        Runner.Ticks(2);
        Connect();
        Click(150, 250);
        // They are lit one after the other for a while.
        for (var lit = 2; lit <= 40; lit++, Pass(0.02)) lamps.text = lit.ToString();
        // One report for each text that changed. The oil changed with the click, at time 0; the
        // lamps are reported once with their final 40 and not for each step.
        var (first, second) = (controller.Hear("check"), controller.Hear("check"));
        Assert.Equal(("5", "text", 0.0), ((string)first["data2"]!, (string)first["data3"]!, (double)first["time"]!));
        Assert.Equal(("40", "/canvas/commonRoot/Jetty(Clone)/lamps", 0.7), ((string)second["data2"]!, (string)second["data"]!, (double)second["time"]!));
    }

    [Fact]
    public void Players_have_no_line_and_run_no_test_code()
    {
        InitConfig.IsDebug = false;
        var agent = new SceneObject("player's").Add<WeTestManager>();
        Assert.False(agent.Enabled);
        // Emptied first, so that an observer set by enabling the agent by hand would be noticed.
        EventSystem.Current!.Observer = null;
        agent.Enabled = true;
        Assert.Null(EventSystem.Current.Observer);
        Assert.Throws<InvalidOperationException>(() => agent.DoLuaFile("return true"));
        var pointer = Injector.GetCursor();
        agent.WinClickPosition(5, 5);
        agent.test_test("5", "5");
        Runner.Tick();
        // The calls above must have moved no cursor and pressed nothing.
        Assert.Equal((pointer, false, 0), (Injector.GetCursor(), Input.Down(0), Input.Touches.Count));
        using var line = new zub.test.TestClient();
        // The controller's own port is used, so it is the missing debug flag that makes the start
        // fail.
        Assert.False(line.start("127.0.0.1", (uint)controller.Port));
        Assert.NotEmpty(line.getLastError());
    }

    /// <summary>
    /// A port without a listener, a number above the highest port of 65535, and a machine other
    /// than this one.
    /// </summary>
    [Theory]
    [InlineData("127.0.0.1", 1)]
    [InlineData("127.0.0.1", 70000)]
    [InlineData("192.0.2.1", 9001)]
    public void A_line_that_cannot_be_opened_or_leads_to_another_machine_tells_why(string address, uint port)
    {
        using var line = new zub.test.TestClient();
        Assert.False(line.start(address, port));
        Assert.NotEmpty(line.getLastError());
    }

    /// <summary>What the agent asks of the game's scripts.</summary>
    private static void RunScripts() => new SceneObject("scripts").Add<LuaManager>().luaState!.DoString("""
        package.preload["test.functions"] = function()
          local agent = Engine.SceneObject.Find("/Root"):Get("WeTestManager")
          function RunTest(test)
            local ok, result = pcall(test)
            agent:OnTestResult(ok, 0, tostring(result))
          end
          local listens
          WeTest = { Agent = function() return agent end }
          function WeTest.AddListener() listens = true end
          function WeTest.getCurHero() return listens and 12 end
          function WeTest.getSelectHeros() return listens and "//chkeffect team" end
        end
        GuideListenerPanel = { CloseGuide = function() Teskor.LuaMessenger.Broadcast("guide", "closed") end }
        """);

    /// <summary>Presses the button of the agent's bar.</summary>
    private void Connect()
    {
        // The click makes the agent call, so it is handed to the controller to be run while that
        // waits for the line.
        controller.Answer(() => Click(375, 25));
        Pass(0.1);
    }

    private T Put<T>(string name, float x, float y) where T : Component
    {
        // Every part is 200 by 100, so one put at (100, 200) has its centre at (200, 250).
        var part = Panel.Put<T>(panel, x, y, 200, 100);
        part.Name = name;
        return part;
    }

    private void Click(int x, int y)
    {
        Press(x, y);
        Release(x, y);
        // Gives the agent time to handle the click and send its report.
        Pass(0.15);
    }

    private void Press(int x, int y)
    {
        Injector.SetCursor(x, y);
        // The cursor gets a frame to arrive before the button goes down, and the press a frame of
        // its own, so that press and release never fall into one frame.
        Pass(0.02);
        Injector.Mouse(2, 0, 0, 0);
        Pass(0.02);
    }

    private void Release(int x, int y)
    {
        // Moves with the button still down, so another position than that of Press makes a slide
        // and not a click.
        Injector.SetCursor(x, y);
        Pass(0.02);
        Injector.Mouse(4, 0, 0, 0);
        Pass(0.02);
    }

    private void Pass(double seconds)
    {
        // Counts whole frames of 0.02 seconds and rounds up: 0.15 gives eight.
        for (var passed = 0.0; passed < seconds; passed += 0.02)
        {
            // The step clock, the engine and the timers advance by the same 20 milliseconds, or
            // delays measured by one would not fit the others.
            clock.Pass(20);
            Runner.Tick(0.02f);
            TimerManager2.Tick();
            // The line and the other process run in real time and need a moment in each frame.
            Thread.Sleep(1);
        }
    }
}
