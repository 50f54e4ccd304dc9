/*
 * Starts the session and, whenever a login connection has opened, sends one text of key=value
 * pairs that tell the zone, channel, SDK account and device. ServerHandler raises LOGIN_CONNECTED
 * after a reconnect too, so the login is repeated then without another call of start here.
 */
using System.Text;
using Common;
using Engine;
using ProtoCmd;
using zub.sdk;
using zub.util;

namespace zub.game;

/// <summary>Starts the session and says to the login server who plays.</summary>
public sealed class LoginHandler
{
    [Inject]
    public ServerHandler serverHandler { get; set; } = null!;

    [Inject]
    public IDataRepository dataRepo { get; set; } = null!;

    public void start()
    {
        // Listening begins before the connection does, so that its opening cannot be missed.
        Messenger.AddListener(SocketEventType.LOGIN_CONNECTED, onLoginConnected);
        serverHandler.start();
    }

    public void onLoginConnected()
    {
        var login = dataRepo.paramConfig;
        var sdk = SDKFactory.getInterface;
        // Without an SDK account the ids already in paramConfig stay as they are.
        if (!string.IsNullOrEmpty(sdk.loginUin)) (login.uid, login.biUid) = (sdk.loginSdkchannelUid, sdk.biUid);

        var text = new StringBuilder();
        Join("Zone", login.zone);
        Join("Pf", ChannelConstant.pf);
        Join("Bipf", ChannelConstant.biPf);
        Join("Uin", sdk.loginUin);
        Join("SessionId", sdk.sessionId);
        Join("phone_version", Device.System);
        Join("affiliate", ReportUtil.affiliate);
        Join("udid", ReportUtil.UDID);
        Join("gameId", ChannelConstant.gameId);
        Join("subGameId", ChannelConstant.subGameId);
        var bytes = Encoding.UTF8.GetBytes(text.Append(sdk.extraInfo).ToString());
        serverHandler.onSendCmd(new stMobileLoginUserCmd { str = bytes, size = (ushort)bytes.Length });

        // The text knows no escapes: a value must not be able to end itself and begin another.
        void Join(string key, string? value)
        {
            text.Append(key).Append('=');
            foreach (var letter in value ?? "")
            {
                // A value "a&b=1" is written as "ab=1" and so stays one pair; null leaves the key
                // with nothing after it.
                if (letter != '&' && !char.IsControl(letter)) text.Append(letter);
            }
            text.Append('&');
        }
    }
}
