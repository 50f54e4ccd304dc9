using ProtoCmd;
using Server.players;

namespace Server.game;

/// <summary>Login server and gateway, with the accounts and players that they share.</summary>
internal sealed class GameServers : IAsyncDisposable
{
    private readonly LoginServer loginServer;
    private readonly Gateway gateway;

    /// <param name="key">Cipher key of the frames, the same as the client's.</param>
    /// <param name="folder">Where players and sessions are kept.</param>
    public GameServers(string key, string folder, GameTables tables)
    {
        var logins = new Logins();
        Tables = tables;
        Accounts = new(Path.Combine(folder, "sessions.json"));
        gateway = new(logins, new(Path.Combine(folder, "players.json")), tables);
        Gateway = new(key, gateway);
        loginServer = new(Accounts, logins, () => Gateway.Port);
        Login = new(key, loginServer);
    }

    public GameTables Tables { get; }

    public Sessions Accounts { get; }

    public GameListener Login { get; }

    public GameListener Gateway { get; }

    /// <summary>A code of <see cref="LOGINRESULT"/> with which every login is refused, or null.</summary>
    public int? Refusal { set => loginServer.Refusal = value; }

    /// <summary>Delivers an order that somebody has paid, or gives the reason why not.</summary>
    /// <param name="account">Who must have ordered it, or null for anybody.</param>
    public string? Pay(string? account, string storeId, string amount, string order) => gateway.Pay(account, storeId, amount, order);

    /// <summary>Tells whether an order is paid; if not, it cannot be paid any more.</summary>
    public bool CloseOrder(string account, string order) => gateway.CloseOrder(account, order);

    public async Task Start(int loginPort, int gatewayPort)
    {
        await Gateway.Start(gatewayPort);
        await Login.Start(loginPort);
    }

    public async ValueTask DisposeAsync()
    {
        await Login.DisposeAsync();
        await Gateway.DisposeAsync();
    }
}
