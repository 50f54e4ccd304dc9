/*
 * Takes a connection from login to play, and routes game commands to their answers. Enter checks
 * the granted login and lists the roles, CreateRole adds one if there is none, and SelectRole sets
 * connection.Role and sends the starting state. Only then do handlers registered through OnPlayer
 * run, each with the role as the player file holds it at that moment. Answers share the player
 * file and the table of present connections without locking, because the base class runs them one
 * at a time; Pay and CloseOrder take the same lock themselves.
 */
using System.Globalization;
using ProtoCmd;
using Server.players;
using zub.game.wordfilter;

namespace Server.game;

/// <summary>Lets granted logins in, keeps their roles and starts the game for them.</summary>
internal sealed partial class Gateway : Requests
{
    /// <summary>In Latin letters; a Chinese character takes the room of two.</summary>
    private const int LongestName = 14;

    /// <summary>The client has pictures of these; others would see none.</summary>
    private const uint Faces = 6;

    private readonly Logins logins;
    private readonly PlayerFile players;
    private readonly GameTables tables;
    private readonly WordFilter badWords = new();
    /// <summary>
    /// One connection for each account and zone. Enter writes it, and WhenLeft removes it.
    /// </summary>
    private readonly Dictionary<(string Account, string Zone), GameConnection> present = [];
    /// <summary>
    /// Set once, when the gateway is built, and sent to the client as the server's opening time.
    /// </summary>
    private readonly uint openedAt = Now;

    /// <summary>
    /// Commands under On are heard before a role is chosen, so those that need a login check it
    /// themselves. Each command type may be registered once; a second registration throws.
    /// </summary>
    public Gateway(Logins logins, PlayerFile players, GameTables tables)
    {
        this.logins = logins;
        this.players = players;
        this.tables = tables;
        On<stPasswdLogonUserCmd>(Enter);
        On<stCreateSelectUserCmd>(CreateRole);
        On<stLoginSelectUserCmd>(SelectRole);
        OnPlayer<stNewUserGuideStatisticsUserCmd>(RememberGuide);
        OnPlayer<stMobileChargeBeginUserCmd>(OpenOrder);
        OnPlayer<stHeroAddExpByUseItemUserCmd>(RaiseKeeper);
        OnPlayer<stExploreAwardCmd>(TakeHarvest);
        OnPlayer<stGotoNextMissionCmdCSC>(LightIsle);
        OnPlayer<stItemUseUserCmd>(UseThing);
        OnPlayer<stOpenMailUserCmd>(OpenLetter);
        OnPlayer<stGetAccessoryMailUserCmd>(TakeGifts);
        On<stShopLoad>(ShowGoods);
        OnPlayer<stShopBuy>(SellGoods);
        OnPlayer<stChannelChatUserCmd>(Say);
        OnPlayer<stGetPrivateChatDataUserCmd>(ShowWhispers);
        OnPlayer<stFriendListLoad>(ShowFriends);
        OnPlayer<stFriendRequestListLoad>(ShowAsking);
        OnPlayer<stFriendRecommendR>(ShowStrangers);
        OnPlayer<stFriendRequest>(AskForFriendship);
        OnPlayer<stFriendAdd>(AnswerFriendship);
        OnPlayer<stFriendDel>(EndFriendship);
        // Does nothing on purpose: without an entry, each ping would be logged as a command with
        // no answer.
        On<stPingTimeTimerUserCmd>((_, _) => { });
        badWords.LoadDict(["黑暗", "灭灯", "傻瓜", "笨蛋", "管理员", "系统"]);
    }

    private static uint Now => (uint)DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    protected override void WhenLeft(GameConnection connection)
    {
        // The entry may already belong to a newer connection of the same account and zone, which
        // must stay; hence the comparison before removing.
        if (connection.Login is { } login && present.GetValueOrDefault((login.Account, login.Zone)) == connection) present.Remove((login.Account, login.Zone));
    }

    /// <summary>Answers those who play; others are not heard.</summary>
    private void OnPlayer<T>(Action<GameConnection, Player, T> answer) where T : Message, new() => On<T>((connection, request) =>
    {
        // Role is 0 until one is selected, and ids start at 1, so nobody is found and the request
        // is dropped. Looking the role up anew for each request keeps a handler from writing back
        // an outdated state.
        if (players.Find(connection.Role) is { } role) answer(connection, role, request);
    });

    /// <summary>
    /// Null also when the account is connected but has not selected this role, so nothing meant for
    /// it reaches the role list screen.
    /// </summary>
    private GameConnection? ConnectionOf(Player player) =>
        present.GetValueOrDefault((player.Account, player.Zone)) is { } connection && connection.Role == player.Id ? connection : null;

    private void Enter(GameConnection connection, stPasswdLogonUserCmd request)
    {
        // Id, account, zone and key must all match the latest grant; an older key for the same
        // account and zone fails.
        if (logins.Find(request.loginTempID, request.pstrName, request.zone, request.pstrPassword) is not { } login)
        {
            connection.Send(new stGateReturnLoginFailedCmd { byReturnCode = LOGINRESULT.LOGIN_RETURN_PASSWORDERROR });
            return;
        }
        // A repeated login on the same connection must not close that connection.
        if (present.TryGetValue((login.Account, login.Zone), out var earlier) && earlier != connection)
        {
            // The reason has to go out before the connection closes.
            earlier.Send(new stKickOutUserCmd { reason = enumKickOutReason.KICK_REPEATLOGIN });
            earlier.Close();
            (earlier.Login, earlier.Role) = (null, 0); // whatever it still says counts no more
        }
        present[(login.Account, login.Zone)] = connection;
        connection.Login = login;
        SendRoles(connection, login);
    }

    private void SendRoles(GameConnection connection, Login login)
    {
        var roles = players.Of(login.Account, login.Zone);
        if (roles.Count == 0)
        {
            // Having no role is reported as a failed login, but connection.Login stays set, so
            // CreateRole can follow on this connection.
            connection.Send(new stGateReturnLoginFailedCmd { byReturnCode = LOGINRESULT.LOGIN_RETURN_USERDATANOEXIST });
            return;
        }
        var list = new stUserInfoUserCmd { size = (uint)roles.Count };
        list.charInfo.AddRange(roles.Select(role => new SelectUserInfo
        {
            id = role.Id, zone = role.Zone, name = role.Name, level = role.Level, sex = role.Sex, face = role.Face,
        }));
        connection.Send(list);
    }

    private void CreateRole(GameConnection connection, stCreateSelectUserCmd request)
    {
        if (connection.Login is not { } login) return;
        // Whoever asks again has not heard the first answer.
        if (players.Of(login.Account, login.Zone).Count > 0)
        {
            SendRoles(connection, login);
            return;
        }
        var name = OneLine(request.strUserName);
        // The first failing test decides, and 0 means the name is free. Seven Chinese characters
        // make 14 and just fit; one more Latin letter makes 15 and is refused. Islanders are not
        // in the player file, so their names are compared separately.
        var refusal =
            name.Length == 0 || name.Sum(letter => char.IsAscii(letter) ? 1 : 2) > LongestName || badWords.contain(name) ? LOGINRESULT.LOGIN_RETURN_INVALIDNAME :
            players.IsTaken(name) || Islander.All.Any(islander => islander.Who.Name == name) ? LOGINRESULT.LOGIN_RETURN_CHARNAMEREPEAT : 0;
        if (refusal != 0)
        {
            connection.Send(new stGateReturnLoginFailedCmd { byReturnCode = (uint)refusal });
            return;
        }
        // Face 0 becomes 1 and face 9 becomes 6, rather than the request being refused.
        players.Add(login.Account, login.Zone, name, request.sex, Math.Clamp(request.face, 1, Faces));
        SendRoles(connection, login);
    }

    private void SelectRole(GameConnection connection, stLoginSelectUserCmd request)
    {
        if (connection.Login is not { } login) return;
        // Searching only this login's own roles keeps a client from selecting somebody else's by
        // number.
        if (players.Of(login.Account, login.Zone).FirstOrDefault(role => role.Id == request.charNo) is not { } role) return;
        // From here on OnPlayer lets this connection's commands through, and ConnectionOf finds it
        // for this role.
        connection.Role = role.Id;
        connection.Send(new stGameTimeTimerUserCmd { qwGameTime = Now });
        connection.Send(new stServerInfoS2C { openServerTime = openedAt });
        connection.Send(DataOf(role));
        SendKeepers(connection, role);
        SendThings(connection, role);
        SendLetters(connection, role.Letters);
        SendHarvest(connection, role);
        SendMissed(connection, role);
        SendVoyage(connection, role);
        // Has to stay last, as it tells the client that the starting data is complete.
        connection.Send(new stEndOfInitDataDataUserCmd());
    }

    /// <summary>What others read of a player. The client's fields hold one line; whoever speaks without them gets no more.</summary>
    private static string OneLine(string text) => string.Concat(text.Select(static sign => char.IsControl(sign) || char.IsWhiteSpace(sign) ? ' ' : sign)).Trim();

    /// <summary>
    /// The step is stored as sent, so it can also go back.
    /// </summary>
    private void RememberGuide(GameConnection connection, Player role, stNewUserGuideStatisticsUserCmd request) =>
        players.Replace(role with { GuideStep = request.id });

    /// <summary>
    /// The position in moneys matters: the first is always 0 and the second is the oil. The guide
    /// step travels as text.
    /// </summary>
    private static stMainUserDataUserCmd DataOf(Player role) => new()
    {
        data = new()
        {
            id = role.Id, name = role.Name, zone = role.Zone, level = role.Level, sex = role.Sex, face = role.Face, moneys = { 0, role.Oil },
            guideStep = role.GuideStep.ToString(CultureInfo.InvariantCulture),
        },
    };
}
