/*
 * Turns four server messages into events, notices and the next connection step. The inherited
 * process picks the handler by sub-command: success leads on to the gateway, while a refusal or
 * kick-out can show a notice and ask for the socket to be closed. Depending on the trouble and on
 * serverHandler.IsInGame, the player's answer to a notice does nothing, begins a new sign-in or
 * restarts the game. The three failure handlers run inside OrOfferRestart, so an exception in them
 * still leads to a restart notice.
 */
using Common;
using Engine;
using ProtoCmd;
using zub.config;
using zub.evt;
using zub.game.evt;
using zub.sdk;
using zub.util;

namespace zub.game;

/// <summary>Takes the answers of login server and gateway, and the server's order to leave.</summary>
public sealed class LoginUserCmdProcessor : BaseCmdProcessor
{
    /// <summary>Event types of <see cref="NoticeConfig"/>, which hold the texts for the player.</summary>
    private const int RepeatedLogin = 50, SentOut = 51, Maintenance = 52, Full = 53, Closed = 54;

    private const string SessionIsOver = "登录已过期，请重新登录";
    private const string UnknownTrouble = "环境异常,请重新登录！";

    /// <summary>The notice of the last refused login.</summary>
    private SceneObject? obj;

    /// <summary>
    /// The numbers are sub-commands, matched against paramVal. One added here must also stand under
    /// its command group in ServerHandler.curUseCmdDic, or the codec hands the command on only as
    /// raw bytes and not as the typed message that the handler expects.
    /// </summary>
    public LoginUserCmdProcessor()
    {
        addProcessor<stServerReturnLoginSuccessCmd>(4, loginSuccess);
        addProcessor<stServerReturnLoginFailedCmd>(3, cmd => OrOfferRestart(() => loginFailed(cmd)));
        addProcessor<stGateReturnLoginFailedCmd>(6, cmd => OrOfferRestart(() => gateLoginFailed(cmd)));
        addProcessor<stKickOutUserCmd>(11, cmd => OrOfferRestart(() => onKickOut(cmd)));
    }

    /// <summary>
    /// Both properties are null until they are injected, which therefore has to happen before the
    /// first command arrives.
    /// </summary>
    [Inject]
    public IDataRepository dataRepo { get; set; } = null!;

    [Inject]
    public ServerHandler serverHandler { get; set; } = null!;

    public void onRelogin(object? parameter)
    {
        SDKFactory.getInterface.Logout(0);
        Messenger.Tell(UIEventType.SWITCH_ACCOUT, false);
    }

    public void onReloginKickStop(object? parameter) => Messenger.Tell(UIEventType.RESTART_GAME);

    private void loginSuccess(stServerReturnLoginSuccessCmd cmd)
    {
        dataRepo.setAccName(cmd.accName);
        // A port above 65535 throws here instead of wrapping round to another port. The inherited
        // process logs the exception, and the settings and zone below stay unchanged.
        serverHandler.connectGateway(dataRepo.paramConfig.server, checked((ushort)cmd.wdPort), cmd.loginTempID, cmd.accName, cmd.zone, cmd.key);
        LoggerHelper.userid = cmd.accName;
        Settings.Set("USER_ACCNAME", cmd.accName);
        Settings.Set("USER_ZONE", cmd.zone);
        ChannelConstant.zone = cmd.zone;
    }

    private void loginFailed(stServerReturnLoginFailedCmd cmd)
    {
        Messenger.Tell(NetEventType.LOGIN_REFUSED);
        LoggerHelper.Error("login failed:" + cmd.byReturnCode, true);
        switch ((int)cmd.byReturnCode)
        {
            case LOGINRESULT.LOGIN_RETURN_IDINCLOSE: TellRefusal(Notice(Closed)); break;
            case LOGINRESULT.LOGIN_RETURN_GATEWAYNOTAVAILABLE: TellRefusal(Notice(Maintenance)); break;
            case LOGINRESULT.LOGIN_RETURN_NEEDRELOGON: Messenger.Tell(UIEventType.SWITCH_ACCOUT, true); break;
            case LOGINRESULT.LOGIN_RETURN_USERMAX: TellRefusal(Notice(Full)); break;
            case LOGINRESULT.LOGIN_RETURN_VERIFY_ERROR or LOGINRESULT.LOGIN_RETURN_PASSWORDERROR: OfferSignIn(); break;
            // Other codes bring a notice only in game. At the login screen the refusal event, the
            // log entry and the close are the whole answer.
            default:
                if (serverHandler.IsInGame) TellRefusal(ServerHandler.LoginErrorText);
                break;
        }
        Messenger.Tell(NetEventType.TP_CLOSE_SOCKET);
    }

    private void gateLoginFailed(stGateReturnLoginFailedCmd cmd)
    {
        switch ((int)cmd.byReturnCode)
        {
            // Has to stand before the unguarded LOGIN_RETURN_USERMAX, which would also match. In
            // game the notice's answer restarts the game; at the login screen a passing tip is
            // enough, and LOGIN_REFUSED is told as well.
            case LOGINRESULT.LOGIN_RETURN_USERMAX when serverHandler.IsInGame:
                TellRefusal(Notice(Full));
                Messenger.Tell(NetEventType.TP_CLOSE_SOCKET);
                break;
            case LOGINRESULT.LOGIN_RETURN_PASSWORDERROR:
                Messenger.Tell(NetEventType.LOGIN_REFUSED);
                OfferSignIn();
                Messenger.Tell(NetEventType.TP_CLOSE_SOCKET);
                break;
            case LOGINRESULT.LOGIN_RETURN_USERMAX:
                MessageBox.ShowLableTips(Notice(Full));
                Messenger.Tell(NetEventType.LOGIN_REFUSED);
                Messenger.Tell(NetEventType.TP_CLOSE_SOCKET);
                break;
            // A refused name, like the missing character in the next case, shows the role screen
            // and does not ask for the socket to be closed. The flag is false after a refused name
            // and true when there is no character yet.
            case LOGINRESULT.LOGIN_RETURN_CHARNAMEREPEAT or LOGINRESULT.LOGIN_RETURN_INVALIDNAME:
                Messenger.Tell(UILayerEvent.SHOW_CREATEROLE, false);
                break;
            case LOGINRESULT.LOGIN_RETURN_USERDATANOEXIST:
                Messenger.Tell(UILayerEvent.SHOW_CREATEROLE, true);
                Messenger.Tell(SocketEventType.SERVER_CONNECT_SUCCESS);
                break;
        }
    }

    private void onKickOut(stKickOutUserCmd cmd)
    {
        LoggerHelper.Error("be kickout :" + cmd.reason, true);
        Messenger.Tell(UIEventType.HIDE_LUA_DIALOG, "denglujiemian/LoadingRun");
        // Reasons that break out of the switch go on to the close and the KICK_OUT event below it;
        // KICK_HACK returns before both.
        switch ((int)cmd.reason)
        {
            case enumKickOutReason.KICK_REPEATLOGIN: MessageBox.ShowOK(Notice(RepeatedLogin), onRelogin); break;
            case enumKickOutReason.KICK_BYGM: MessageBox.ShowOK(Notice(SentOut), onRelogin); break;
            case enumKickOutReason.KICK_STOP: MessageBox.ShowOK(Notice(Maintenance), onReloginKickStop); break;
            case enumKickOutReason.KICK_HACK: return;
            default: MessageBox.ShowOK(UnknownTrouble, onReloginKickStop); break;
        }
        Messenger.Tell(NetEventType.TP_CLOSE_SOCKET);
        Messenger.Tell(SocketEventType.KICK_OUT);
    }

    /// <summary>Whatever fails while the player is told, for instance a missing text, leaves them a way out.</summary>
    private void OrOfferRestart(Action tell)
    {
        // A missing Notice text, for example, throws in the middle of loginFailed, before its
        // TP_CLOSE_SOCKET is told. The player then gets the fixed text, which needs no table.
        try
        {
            tell();
        }
        catch
        {
            // A client that came back by itself would send out the player's other device in turn.
            serverHandler.StayAway();
            MessageBox.ShowOK(UnknownTrouble, onReloginKickStop);
            // Passed on so that the inherited process logs the error and reports the command as
            // not handled.
            throw;
        }
    }

    /// <summary>At the login screen the player can try again. Who plays has to get there first: their answer restarts the game.</summary>
    private void TellRefusal(string text) => Show(text, serverHandler.IsInGame ? onReloginKickStop : null);

    /// <summary>For a player whom the server no longer knows: the answer to the notice begins a new sign-in.</summary>
    private void OfferSignIn() => Show(SessionIsOver, onRelogin);

    private void Show(string text, Action<object?>? answered)
    {
        Life.Destroy(obj);
        // Cleared before the new notice is made, so that a failure in ShowOK leaves no reference
        // to the destroyed one.
        obj = null;
        obj = MessageBox.ShowOK(text, answered);
    }

    /// <summary>
    /// Takes the text of the first matching row and ignores further rows. No row, or a first row
    /// whose text is null, throws; in the failure handlers OrOfferRestart catches that and shows
    /// its own notice.
    /// </summary>
    private static string Notice(int eventType) =>
        ConfigAsset.Instance.getByField<NoticeConfig>(nameof(NoticeConfig.eventTypeId), eventType) is [{ promptContent: { } text }, ..]
            ? text
            : throw new InvalidDataException($"NoticeConfig has no text for event type {eventType}.");
}
