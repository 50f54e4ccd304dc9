using System.Globalization;
using Engine;
using Qelix;
using zub;
using zub.test;
using zub.ui.view;
using zub.util;

/// <summary>
/// The test agent: a controller outside plays the game through it, and hears what a tester presses. It lives on "/Root" of
/// debug clients and calls the controller when somebody presses its button. In a client for players it does nothing.
/// </summary>
[LuaClass("WeTestManager")]
[Stored("WeTestManager")]
public sealed partial class WeTestManager : Component, IPointerObserver
{
    private const string AddressKey = "TEST_SERVER_IP", PortKey = "TEST_SERVER_PORT";
    private const int LongestField = 25;

    /// <summary>So high that the screens' buttons at the top stay free.</summary>
    private const int BarTop = 2;

    /// <summary>Null until a line was opened.</summary>
    private TestClient? client;
    private string serverIP = "";
    private string serverPort = "";
    private string errorInfo = "";

    /// <summary>The bar for the connection stays away for the rest of the run.</summary>
    private bool hide;

    /// <summary>Whether a controller hears what is sent.</summary>
    private bool IsHeard => client is { connected: true };

    protected override void WhenCreated()
    {
        if (!InitConfig.IsDebug)
        {
            Enabled = false;
            return;
        }
        (serverIP, serverPort) = (Settings.Text(AddressKey, "127.0.0.1"), Settings.Text(PortKey, "9001"));
        Messenger.MarkAsPermanent(LoggerHelper.SHOW_STATUS);
        Messenger.AddListener<string>(LoggerHelper.SHOW_STATUS, NoteStatus);
    }

    /// <summary>Scripts can enable it in a client for players too, whose hasty presses would count from then on.</summary>
    protected override void WhenEnabled()
    {
        if (InitConfig.IsDebug) EventSystem.Current?.Observer = this;
    }

    protected override void WhenDisabled()
    {
        if (EventSystem.Current is { } events && events.Observer == this) events.Observer = null;
    }

    protected override void EachFrame()
    {
        // Without a controller nobody could end the selecting.
        if (client is { connected: false }) clickMode = ClickMode.NORMAL;
        TakeCommand();
        if (clickMode == ClickMode.SELECT) SelectByPress();
    }

    protected override void WhenGui()
    {
        if (hide || IsHeard) return;
        if (Gui.Button("隐藏", new Rect(10, BarTop, 50, 30))) hide = true;
        serverIP = Gui.TextField(serverIP, LongestField, new Rect(120, BarTop, 150, 30));
        serverPort = Gui.TextField(serverPort, LongestField, new Rect(290, BarTop, 50, 30));
        if (Gui.Button("连接", new Rect(350, BarTop, 50, 30)) && uint.TryParse(serverPort, CultureInfo.InvariantCulture, out var port)) Connect(port);
        if (errorInfo.Length > 0) Gui.Label(errorInfo, new Rect(350, 60, 150, 60), DebugStyles.Lines);
    }

    protected override void WhenDestroyed()
    {
        Messenger.RemoveListener<string>(LoggerHelper.SHOW_STATUS, NoteStatus);
        TimerManager2.DelTimer(FindChanges);
        TimerManager2.DelTimer(FollowChanges);
        client?.Dispose();
    }

    private void Connect(uint port)
    {
        client?.Dispose();
        client = new TestClient();
        if (client.start(serverIP, port))
        {
            errorInfo = "";
            Settings.Set(AddressKey, serverIP);
            Settings.Set(PortKey, serverPort);
            return;
        }
        errorInfo = client.getLastError();
        client = null;
    }

    private void Send(ClientData message) => client?.sendMsg(Json(message));
}
