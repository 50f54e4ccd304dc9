/*
 * Runs a Gateway without a network and checks what PlayerFile holds after repeated logins, a
 * failed write, quick harvests, long talks and a changed file. Enter takes a player through login,
 * creation and choice; Ask hands over one request in the form in which commands arrive. Start
 * builds players and gateway anew from the same file, so calling it again acts as a restart of the
 * server, while the logins live on.
 */
using System.Diagnostics.CodeAnalysis;
using System.Net.WebSockets;
using System.Text.Json.Nodes;
using ProtoCmd;
using Server.game;
using Server.players;

namespace Client.Tests.net;

/// <summary>What the development server keeps of its players, whatever clients, disks and people do to it.</summary>
public sealed class GatewayTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("players").FullName;
    private readonly Logins logins = new();
    private PlayerFile players;
    private Gateway gateway;

    public GatewayTests() => Start();

    private string PathOfPlayers => Path.Combine(folder, "players.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_line_whose_player_has_come_in_elsewhere_can_do_nothing_more()
    {
        // Both lines belong to player 1. The second entry takes the player away from the first,
        // whose award then leaves the oil at 200; on the later line the same request adds 20.
        var (earlier, later) = (Enter("ada"), Enter("ada"));
        Ask(earlier, new stExploreAwardCmd());
        Assert.Equal(200, players.Find(1)!.Oil);
        Ask(later, new stExploreAwardCmd());
        Assert.Equal(220, players.Find(1)!.Oil);
    }

    [Fact]
    public void What_a_full_disk_does_not_take_has_not_happened()
    {
        var line = Enter("ada");
        // A folder of that name makes the write fail. The award must then be neither counted nor
        // used up, so that the repeated request still brings its 20.
        Directory.CreateDirectory(PathOfPlayers + ".new"); // where the next state is written
        Ask(line, new stExploreAwardCmd());
        Assert.Equal(200, players.Find(1)!.Oil);
        Directory.Delete(PathOfPlayers + ".new");
        Ask(line, new stExploreAwardCmd());
        Assert.Equal(220, players.Find(1)!.Oil);
    }

    [Fact]
    public void Who_takes_the_oil_often_gets_no_less_of_it()
    {
        var line = Enter("ada");
        // 11 seconds hold one whole drop and 5 seconds of the next. HarvestedAt must move on by 6
        // seconds and not up to now, or those 5 would be lost; the last check allows a tenth of a
        // second less.
        players.Replace(players.Find(1)! with { HarvestedAt = DateTime.UtcNow.AddSeconds(-11) }); // a drop takes six
        Ask(line, new stExploreAwardCmd());
        Assert.Equal(201, players.Find(1)!.Oil);
        Assert.True(players.Find(1)!.HarvestedAt < DateTime.UtcNow.AddSeconds(-4.9));
    }

    [Fact]
    public void Islanders_do_not_repeat_themselves_however_long_the_talk_is()
    {
        var line = Enter("ada");
        Ask(line, new stFriendRequest { targetid = Islander.FirstId });
        for (var i = 0; i < 120; i++) Ask(line, new stChannelChatUserCmd { dwType = enumChatType.CHAT_TYPE_PRIVATE, dwToID = Islander.FirstId, pstrChat = "?" });
        // The player's own words are filtered out, and then each answer is compared with the one
        // after it.
        var answers = players.Find(1)!.Whispers.Where(whisper => !whisper.IsOwn).Select(whisper => whisper.Words).ToArray();
        Assert.All(answers.Zip(answers.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Fact]
    public void A_new_player_gets_nobody_s_number_also_after_one_was_taken_out_of_the_file()
    {
        foreach (var account in (string[])["ada", "bo", "cai"]) Enter(account);
        var all = JsonNode.Parse(File.ReadAllText(PathOfPlayers))!.AsArray();
        // Takes out number 1 and leaves 2 and 3. Counting the players would give the new one 3,
        // which is taken; it has to be 4.
        all.RemoveAt(0);
        File.WriteAllText(PathOfPlayers, all.ToJsonString());
        Start();
        Enter("dan");
        Assert.Equal([2u, 3u, 4u], players.In("1").Select(player => player.Id));
    }

    [MemberNotNull(nameof(players), nameof(gateway))]
    private void Start()
    {
        players = new PlayerFile(PathOfPlayers);
        // 10 a minute is one drop in six seconds, the figure the harvest test counts with.
        gateway = new Gateway(logins, players, new GameTables { OilPerMinute = 10, MostOil = 200 });
    }

    /// <summary>The line of a player who is in the game, and gets a keeper if there is none.</summary>
    private GameConnection Enter(string account)
    {
        // The socket has an empty stream beneath it, because requests go to the gateway directly.
        var line = new GameConnection(WebSocket.CreateFromStream(Stream.Null, new WebSocketCreationOptions()), SessionClient.Key, new Faults());
        var login = logins.Grant(account, "1");
        Ask(line, new stPasswdLogonUserCmd { loginTempID = login.Id, pstrName = account, zone = "1", pstrPassword = login.Key });
        Ask(line, new stCreateSelectUserCmd { strUserName = account });
        // The number is known once the player has been created, so this has to come last. For an
        // account that has a player, its first one is chosen again.
        Ask(line, new stLoginSelectUserCmd { charNo = players.Of(account, "1")[0].Id });
        return line;
    }

    private void Ask(GameConnection line, Message request) =>
        gateway.Answer(line, new ByteCmd { cmdVal = request.cmdVal, paramVal = request.paramVal, data = MessageCodec.Encode(request) });
}
