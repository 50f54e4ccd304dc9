using System.Text.Json;
using Engine;
using Server.shop;

namespace Server.players;

/// <summary>All players, kept in one readable file that is replaced as a whole at each change.</summary>
internal sealed class PlayerFile
{
    private static readonly JsonSerializerOptions layout = new() { WriteIndented = true, Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly string path;
    private List<Player> players;

    public PlayerFile(string path)
    {
        this.path = path;
        players = KeptFile.Read<List<Player>>(path);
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
        var id = players.Select(player => player.Id).DefaultIfEmpty().Max() + 1;
        Take([.. players, new(id, account, zone, name, sex, face, Level: 1)]);
    }

    /// <summary>Puts changed players in the places of their earlier states, all of them or none. Who is not in the file stays out.</summary>
    public void Replace(params Player[] changed) => Take([.. players.Select(player => Array.Find(changed, other => other.Id == player.Id) ?? player)]);

    /// <summary>What the disk does not take has not happened.</summary>
    private void Take(List<Player> next)
    {
        WholeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(next, layout));
        players = next;
    }
}
