using System.Text.Json;
using Engine;
using Server.shop;

namespace Server.players;

/// <summary>All players, kept in one readable file that is replaced as a whole at each change.</summary>
internal sealed class PlayerFile
{
    private static readonly JsonSerializerOptions layout = new() { WriteIndented = true, Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly string path;
    private readonly List<Player> players;

    public PlayerFile(string path)
    {
        this.path = path;
        players = File.Exists(path) ? JsonSerializer.Deserialize<List<Player>>(File.ReadAllText(path), layout)! : [];
    }

    public IReadOnlyList<Player> Of(string account, string zone) => players.FindAll(player => player.Account == account && player.Zone == zone);

    public IEnumerable<Player> In(string zone) => players.Where(player => player.Zone == zone);

    public bool IsTaken(string name) => players.Exists(player => player.Name == name);

    public Player? Find(uint id) => players.Find(player => player.Id == id);

    /// <param name="account">Null for any.</param>
    public (Player Player, Order Order)? FindOrder(string? account, string number)
    {
        foreach (var player in players)
        {
            if ((account == null || player.Account == account) && player.Orders.FirstOrDefault(order => order.Number == number) is { } order) return (player, order);
        }
        return null;
    }

    public void Add(string account, string zone, string name, uint sex, uint face)
    {
        players.Add(new((uint)players.Count + 1, account, zone, name, sex, face, Level: 1));
        Save();
    }

    /// <summary>Puts a changed player in the place of the earlier state.</summary>
    public void Replace(Player player)
    {
        players[players.FindIndex(earlier => earlier.Id == player.Id)] = player;
        Save();
    }

    private void Save() => WholeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(players, layout));
}
