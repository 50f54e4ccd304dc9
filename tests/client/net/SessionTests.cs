using System.Text;
using Engine;
using ProtoCmd;
using Server.game;
using zub;
using zub.game;
using zub.util;

namespace Client.Tests.net;

/// <summary>The client's session against the development servers, over real connections.</summary>
[Collection("engine")]
public sealed class SessionTests : IAsyncLifetime
{
    private const double Hasty = 500;

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("server");
    private readonly GameServers servers;
    private readonly string session;
    private readonly SessionClient client;

    public SessionTests()
    {
        servers = new(SessionClient.Key, folder.FullName);
        session = servers.Accounts.Open("Ada");
        client = new("Ada", session);
    }

    public async ValueTask InitializeAsync() => await servers.Start(0, 0);

    public async ValueTask DisposeAsync()
    {
        client.Dispose();
        await servers.DisposeAsync();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_new_player_gets_a_role_and_enters_the_game()
    {
        EnterGame();

        Assert.Equal("小灯", client.Scripts.Get("Player.data.name"));
        Assert.Equal((0, 1), (servers.Login.Clients, servers.Gateway.Clients));
    }

    private void EnterGame()
    {
        client.LogIn(servers.Login.Port);
        client.Until(() => client.IsInGame);
    }
}
