using System.Text;
using Client.Tests.config;
using Client.Tests.Core;
using Engine;
using Gallery;
using ProtoCmd;
using zub;
using zub.config;
using zub.game;
using zub.ui.view;
using zub.util;

namespace Client.Tests.debug;

/// <summary>A debug client on the line of a test controller.</summary>
[Collection("engine")]
public sealed class AgentTests : IDisposable
{
    private const string PortKey = "TEST_SERVER_PORT";

    private readonly Headless engine = new();
    private readonly TimeProvider clockBefore = TimerManager2.Clock.Source;
    private readonly StepClock clock = new();
    private readonly TestController controller;
    private readonly Transform panel;

    public AgentTests()
    {
        InitConfig.IsDebug = true;
        UseClock(clock);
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

    public void Dispose()
    {
        controller.Dispose();
        Settings.Delete(PortKey);
        engine.Dispose();
        Messenger.Cleanup();
        UseClock(clockBefore);
        InitConfig.IsDebug = false;
    }

    [Theory]
    [InlineData(1)]
    [InlineData(100_000)]
    public void Commands_are_answered_however_their_bytes_arrive(int piece)
    {
        using var tables = new SampleDatabase(
            "insert into ItemConfig(id, name) values (7, '灯油'), (8, '50% 灯油'), (9, 'oil')", "insert into HeroConfig(id, stoneid, name) values (1, 70, '鼓丫')");
        ConfigAsset.Instance.Open(tables.Path);
        var sent = new List<string>();
        Messenger.AddListener<BaseCmd>(ServerHandler.SEND_CMD, command => sent.Add(((stChannelChatUserCmd)command).pstrChat));
        Connect();

        var commands = new[]
        {
            """{"tp":"validate_comp","data":"/canvas/commonRoot/Jetty(Clone)","data2":"RectTransform"}""",
            """{"tp":"validate_comp","data":"/canvas/nothing[3]/[x]","data2":"Image"}""", "{broken", """{"tp":null}""",
            """{"tp":"search_item","data":"%"}""", """{"tp":"search_item","data":"灯"}""", """{"tp":"search_item","data":"' or '1'='1"}""", """{"tp":"search_hero","data":"鼓"}""",
            """{"tp":"add_item_back","data":"x"}""", """{"tp":"add_item_back","data":"9"}""", """{"tp":"gm","data":"//lamp 7"}""",
        };
        byte[] bytes = [.. commands.SelectMany(TestController.Frame)];
        foreach (var part in bytes.Chunk(piece)) controller.Write(part);

        controller.Hear("add_item_back");
        Pass(0.1);
        Assert.Equal(["true", "false", "8:50% 灯油", "7:灯油|8:50% 灯油", "", "70:鼓丫"],
            controller.Heard().Select(answer => TestController.KindOf(answer) == "validate_comp" ? answer["result"]!.ToString() : (string)answer["data"]!));
        Assert.Equal(["//lamp 7"], sent);
    }

    [Fact]
    public void A_press_that_was_recorded_presses_the_same_button_when_it_is_played_back()
    {
        var pressed = "";
        for (var i = 0; i < 2; i++)
        {
            var number = i;
            var button = Put<Button>("row/btn", 100, 200 + 200 * i);
            button.Object.Add<Image>();
            button.Clicked.Add(() => pressed += number);
        }
        Runner.Ticks(2);
        Connect();

        Click(120, 410);
        var click = controller.Hear("click");
        Assert.Equal(("/canvas/commonRoot/Jetty(Clone)/row$btn[1]", "(-80.0, 40.0)"), ((string)click["data"]!, (string)click["data2"]!));
        // Who slides off has not clicked.
        Press(120, 410);
        Release(600, 1000);
        var agent = SceneObject.Find("/Root")!.Get<WeTestManager>()!;
        agent.ClickItemOffset(agent.FindByPath((string)click["data"]!)!, -80, 40);
        Pass(0.3);
        Assert.Equal("11", pressed);
        Assert.Equal(["click"], controller.Heard().Select(TestController.KindOf));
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
        controller.Send("mode", "select", "UiText");
        Pass(0.3);
        for (var i = 0; i < 4; i++) Click(150, 250);
        Assert.Equal(["top!", "middle!", "low!", "top!"], Enumerable.Range(0, 4).Select(_ => (string)controller.Hear("select")["data2"]!));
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
        Assert.Throws<InvalidOperationException>(() => agent.DoLuaFile("return true"));
        using var line = new zub.test.TestClient();
        Assert.False(line.start("127.0.0.1", (uint)controller.Port));
        Assert.NotEmpty(line.getLastError());
    }

    private static void UseClock(TimeProvider source)
    {
        TimerManager2.Clock.Source = source;
        TimerManager2.Clock.BeginTick();
        TimerManager2.Reset();
    }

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

    /// <summary>Presses the button of the agent's bar.</summary>
    private void Connect()
    {
        controller.Answer(() => Click(375, 25));
        Pass(0.1);
    }

    private T Put<T>(string name, float x, float y) where T : Component
    {
        var part = Panel.Put<T>(panel, x, y, 200, 100);
        part.Name = name;
        return part;
    }

    private void Click(int x, int y)
    {
        Press(x, y);
        Release(x, y);
        Pass(0.15);
    }

    private void Press(int x, int y)
    {
        Injector.SetCursor(x, y);
        Pass(0.02);
        Injector.Mouse(2, 0, 0, 0);
        Pass(0.02);
    }

    private void Release(int x, int y)
    {
        Injector.SetCursor(x, y);
        Pass(0.02);
        Injector.Mouse(4, 0, 0, 0);
        Pass(0.02);
    }

    private void Pass(double seconds)
    {
        for (var passed = 0.0; passed < seconds; passed += 0.02)
        {
            clock.Pass(20);
            Runner.Tick(0.02f);
            TimerManager2.Tick();
            Thread.Sleep(1);
        }
    }
}
