/*
 * Lets a test drive the real client services and scripts frame by frame. The constructor changes
 * process-wide state (socket key, timer clock, a link to the scripts), opens the tables and calls
 * Start, which builds the context, the scripts and the runners. After that the test moves the
 * client on with Frame, Until and Pass, which all end in the private Frame. End followed by Start
 * imitates a restart, and Dispose calls End before it puts the shared state back. Because that
 * state is shared, a second client must not be made before the first is disposed.
 */
using Client.Tests.config;
using Client.Tests.core;
using Engine;
using Teskor;
using zub;
using zub.config;
using zub.game;
using zub.game.model;
using zub.net;
using zub.ui.view;
using zub.util;
using zub.view;

namespace Client.Tests.net;

/// <summary>
/// A client without a window: the real services, the sample's scripts and tables. Its frames run as fast as they can,
/// while its timers see as much time pass as the test wants, and none while a connection is being opened.
/// </summary>
internal sealed class SessionClient : IDisposable
{
    public const string Key = "harbour key";

    private const int UsualFrameMs = 33, LongFrameMs = 250;

    private readonly Headless frames = new();
    /// <summary>
    /// Item 1001 has two charge rows, at 600 and at 1, so a test can ask for price 1 and see from
    /// 'oil' that this price did not choose the product. Item 1002 has no charge row.
    /// </summary>
    private readonly SampleDatabase tables = new(
        "insert into Name1Config(name) values('小')", "insert into Name2Config(name) values('灯')",
        "insert into NoticeConfig(eventTypeId, promptContent) values(50, '别处登录'), (51, '请离开'), (52, '维护中'), (53, '人满'), (54, '已关闭')",
        "insert into ItemConfig(id, name, desc) values(1001, '灯油', '一桶灯油'), (1002, '风筝', '')",
        "insert into SupermarketChargeConfig(id, objId, price, diamond, googleID, appleID) values(1, 1001, 600, 60, 'oil', 'oil'), (2, 1001, 1, 1, 'late', 'late')");
    private readonly StepClock clock = new();
    private readonly string socketKeyBefore = GameConfig.key;

    public SessionClient(string account, string session)
    {
        clock.DriveTimers();
        GameConfig.key = Key;
        ConfigAsset.Instance.Open(tables.Path);
        // Throws if the link already exists, so Dispose has to delete it before another client is
        // made.
        Directory.CreateSymbolicLink(OwnScripts, Path.GetFullPath("../../content/lua", Folders.Packaged));
        foreach (var value in (string[])["SdkUid", "SdkchannelUid", "SdkbiUid"]) frames.Activity.Answers[value] = account;
        frames.Activity.Answers["SdkTokenId"] = session;
        frames.Activity.Answers["SdkExtraInfo"] = "channel=test";
        Start();
    }

    /// <summary>Where a script author's own scripts lie.</summary>
    private static string OwnScripts => Folders.Data + "/lua";

    public HostRecorder Activity => frames.Activity;

    public ServerHandler Session { get; private set; } = null!;

    public LuaState Scripts { get; private set; } = null!;

    /// <summary>Whether the server has told the scripts everything about the player.</summary>
    public bool IsInGame => Scripts.Get("Player.entered") is true;

    /// <summary>The texts of the open message boxes.</summary>
    public string[] Boxes => [.. OpenBoxes.Select(box => box.contentText.text)];

    private static IEnumerable<ConfirmDialogBox> OpenBoxes
    {
        get
        {
            // Without a common root the list stays empty. Boxes that are no longer alive are
            // filtered out, so a closed one does not count as open.
            var boxes = new List<ConfirmDialogBox>();
            UGUIUtil.AddCommonRoot()?.Object.GetAllDown(boxes);
            return boxes.Where(box => box.Alive());
        }
    }

    /// <summary>Builds everything that a restart builds anew.</summary>
    public void Start()
    {
        var root = new SceneObject("gameroot");
        // End destroys gameroot but not /Root/UIRoot, so after a restart the old one is found and
        // kept.
        if (SceneObject.Find("/Root/UIRoot") == null) new SceneObject("UIRoot").Transform.SetParent(new SceneObject("Root").Transform, keepWorld: false);
        var context = new MyContext(root, true);
        context.Start();
        InitConfig.IsDebug = InitConfig.UseLuaUi = LuaUtil.DEBUG_LUA = true;
        Scripts = root.Add<LuaManager>().luaState!;
        // Loaded first because the chunk below already uses ConfigAsset, Jaxo_Models and
        // Messenger.
        foreach (var module in (string[])["service/ConfigAsset", "jaxoGlobe", "service/CmdHandler", "Jaxo/model/Jaxo_Models"]) Scripts.Require(module);
        Scripts.DoString($"""
            ConfigAsset.Open('{tables.Path}')
            Jaxo_Models.Init()
            Messenger.AddListener("end.of.init.user.data", function() Player.entered = true end)
            Messenger.AddListener("server.reconnecting", function() Player.entered = false end)
            """);
        context.Get<UIController>();
        Session = context.Get<ServerHandler>();
        root.Add<Timer2Runner>();
        root.Add<CmdRunner>().serverHandler = Session;
    }

    /// <summary>What a restart of the game ends, in its order.</summary>
    public void End()
    {
        // DISPOSE has to go out while its listeners are still registered; after Cleanup nobody
        // would hear it.
        Messenger.Broadcast(ServerHandler.DISPOSE);
        Messenger.Cleanup();
        LuaMessenger.Cleanup();
        Life.Destroy(SceneObject.Find("gameroot"));
        TimerManager2.Reset();
        LuaManager.Instance?.Close();
        Runner.Tick();
    }

    /// <summary>Answers the one open message box.</summary>
    public void PressOk() => OpenBoxes.Single().OnContinueBtn();

    /// <summary>
    /// Returns as soon as the script has run. The login itself goes on in the frames that follow,
    /// so a test has to wait with Until.
    /// </summary>
    public void LogIn(int port) => Scripts.DoString($"Account.Enter {{ zid = 1, ip = '127.0.0.1', port = {port} }}");

    public void Frame() => Frame(UsualFrameMs);

    public void Until(Func<bool> happened) => Patience.Until(happened, Frame);

    /// <summary>Runs frames until the timers have seen this time pass.</summary>
    public void Pass(double seconds)
    {
        // Long spans take coarser steps to save real time: 60 seconds are 240 frames of 250 ms,
        // while 2 seconds are 61 frames of 33 ms and overshoot by 13 ms.
        var frameMs = seconds > 10 ? LongFrameMs : UsualFrameMs;
        for (var passed = 0.0; passed < seconds * 1000; passed += frameMs) Frame(frameMs);
    }

    public void Dispose()
    {
        End();
        // Gives the socket manager about 100 ms of further updates after End, before the shared
        // state is reset.
        for (var i = 0; i < 20; i++, Thread.Sleep(5)) WebSocketManager.Instance.Update();
        (InitConfig.IsDebug, LuaUtil.DEBUG_LUA) = (false, false);
        Context.First = null;
        GameConfig.key = socketKeyBefore;
        StepClock.ReleaseTimers();
        // Removes the link itself, not the scripts it points to.
        Directory.Delete(OwnScripts);
        tables.Dispose();
        frames.Dispose();
    }

    private void Frame(int milliseconds)
    {
        // Timers run much faster here than real time, so a timeout could expire during an ordinary
        // handshake if frames went on meanwhile.
        Patience.Until(static () => !WebSocketManager.Instance.IsConnecting);
        clock.Pass(milliseconds);
        Runner.Tick(milliseconds / 1000f);
        // Leaves the servers and sockets on other threads a moment to work between two frames.
        Thread.Sleep(1);
    }
}
