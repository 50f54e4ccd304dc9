using System.Text;
using ProtoCmd;
using Server.players;

namespace Server.game;

/// <summary>Checks who plays and sends them on to the gateway.</summary>
internal sealed class LoginServer : Requests
{
    private readonly Sessions accounts;
    private readonly Logins logins;
    private readonly Func<int> gatewayPort;

    public LoginServer(Sessions accounts, Logins logins, Func<int> gatewayPort)
    {
        this.accounts = accounts;
        this.logins = logins;
        this.gatewayPort = gatewayPort;
        On<stMobileLoginUserCmd>(LogIn);
    }

    /// <summary>A code of <see cref="LOGINRESULT"/> with which every login is refused.</summary>
    public int? Refusal { get; set; }

    private void LogIn(GameConnection connection, stMobileLoginUserCmd request)
    {
        var values = Read(request.str ?? []);
        var account = values.GetValueOrDefault("Uin", "");
        var isKnown = account != "" && accounts.IsOpen(account, values.GetValueOrDefault("SessionId", ""));
        if (Refusal != null || !isKnown)
        {
            connection.Send(new stServerReturnLoginFailedCmd { byReturnCode = (uint)(Refusal ?? LOGINRESULT.LOGIN_RETURN_VERIFY_ERROR) });
            return;
        }
        var login = logins.Grant(account, values.GetValueOrDefault("Zone", ""));
        connection.Send(new stServerReturnLoginSuccessCmd
        {
            accName = login.Account,
            zone = login.Zone,
            loginTempID = login.Id,
            key = login.Key,
            wdPort = (uint)gatewayPort(),
        });
    }

    /// <summary>Reads "key=value" pairs joined by "&amp;". The first of equal keys counts, so no value can replace one before it.</summary>
    private static Dictionary<string, string> Read(byte[] text)
    {
        Dictionary<string, string> values = [];
        foreach (var pair in Encoding.UTF8.GetString(text).Split('&'))
        {
            var parts = pair.Split('=', 2);
            if (parts.Length == 2) values.TryAdd(parts[0], parts[1]);
        }
        return values;
    }
}
