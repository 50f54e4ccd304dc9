using zub.game.evt;
using zub.net;
using zub.ui.view;
using zub.util;

namespace zub.game;

/// <summary>
/// The way back after a lost connection: a new login after a pause, which grows when several fail. A player who had not
/// entered the game yet is asked to log in anew after the third; one who plays is brought back however long it takes.
/// </summary>
public sealed partial class ServerHandler
{
    private const uint RECONNECT_TIME_MIN = 3000;
    private const uint RECONNECT_TIME_MAX = 10_000;
    private const int QuickAttempts = 2;
    private const int AttemptsBeforeGame = 3;

    /// <summary>On the way back each step gets this long: connecting, the login's answer, the gateway's.</summary>
    private const int StepMs = 15_000;

    /// <summary>Attempts since a connection was opened last.</summary>
    private int reconnectCnt;

    /// <summary>From the first attempt until a gateway has let the player in. What fails meanwhile is tried again.</summary>
    private bool isReturning;

    internal static string LoginErrorText => InitConfig.loginErrorTips is { Length: > 0 } text ? text : "无法连接服务器，请重新登录";

    /// <summary>Leaves connections that close alone, until the next start.</summary>
    public void StayAway()
    {
        disableReconnect = true;
        isReturning = false;
        CancelRetry();
    }

    public void DoReconnect()
    {
        LoggerHelper.Error("DoReconnect", false);
        Messenger.Tell(RECONNECTING);
        CloseGateway();
        if (disableReconnect || bKickout) return;
        reconnectCnt++;
        isReturning = true;
        if (reconnectCnt <= AttemptsBeforeGame || _isEnterGame) start();
        else ReturnLoginPanel();
    }

    public void ReturnLoginPanel()
    {
        reconnectCnt = 0;
        isReturning = false;
        CancelRetry();
        Messenger.Tell(UIEventType.HIDE_LUA_DIALOG, "denglujiemian/zub_ReconnectView");
        MessageBox.ShowOK(LoginErrorText, null);
    }

    public void onEnterTimeout()
    {
        if (enterSuccess) return;
        LoggerHelper.Error("onEnterTimeout", true);
        DoReconnect();
    }

    /// <summary>The scripts deal with a first login that fails.</summary>
    private void onLoginClosed(object? sender, CloseEventArgs args)
    {
        if (sender == m_loginSocket && isReturning) RetryLater();
    }

    private void onGatewayClosed(object? sender, CloseEventArgs args)
    {
        if (sender != m_gatewaySocket) return;
        OpenGatewaySocket = false;
        RetryLater();
    }

    private void RetryLater()
    {
        if (disableReconnect || bKickout) return;
        TimerManager2.AddTimer(reconnectCnt <= QuickAttempts ? RECONNECT_TIME_MIN : RECONNECT_TIME_MAX, 0, DoReconnect);
    }

    /// <summary>A server that accepts the connection and then says nothing counts as away.</summary>
    private void AwaitNextStep()
    {
        if (isReturning) TimerManager2.AddTimer(StepMs, 0, DoReconnect);
    }

    private void CancelRetry()
    {
        TimerManager2.DelTimer(onEnterTimeout);
        TimerManager2.DelTimer(DoReconnect);
    }
}
