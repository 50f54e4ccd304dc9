/*
 * Shows a player's keepers, sells levels for oil and pays out the oil that gathers with time.
 * Which keepers there are comes from the tables; the player stores only levels and the time of the
 * last harvest. Both purchases and harvests pass through Change, which stores the new level or
 * time in the same step as the oil.
 */
using ProtoCmd;
using Server.players;

namespace Server.game;

/// <summary>The keepers of a player, and the oil that makes them stronger.</summary>
internal sealed partial class Gateway
{
    private void SendKeepers(GameConnection connection, Player role)
    {
        var list = new stHeroListUserCmd { size = (uint)tables.Keepers.Count, endl = 1 };
        list.data.AddRange(tables.Keepers.Keys.Select(id => KeeperOf(role, id)));
        connection.Send(list);
    }

    private void RaiseKeeper(GameConnection connection, Player role, stHeroAddExpByUseItemUserCmd request)
    {
        if (!tables.Keepers.TryGetValue(request.heroUID, out var keeper)) return;
        var level = LevelOf(role, request.heroUID);
        // With a LevelPrice of 100, going from level 3 to 4 costs 300.
        var price = level * tables.LevelPrice;
        var answer = new stHeroAddExpByUseItemResultUserCmd { heroUID = request.heroUID, levelUp = 1 };
        if (level >= keeper.maxlevel || role.Oil < price)
        {
            answer.result = Refused;
            connection.Send(answer);
            return;
        }
        // The level is raised in a copy that is not stored yet; Change below stores it together
        // with the payment, so neither can happen without the other.
        role = role with { KeeperLevels = new Dictionary<uint, uint>(role.KeeperLevels) { [request.heroUID] = level + 1 } };
        Change(connection, role, new Thing(Oil, -(int)price));
        connection.Send(new stHeroChangeUserCmd { data = KeeperOf(role, request.heroUID) });
        connection.Send(answer);
    }

    private void SendHarvest(GameConnection connection, Player role) =>
        connection.Send(new stExploreInfoCmd { HangTime = (uint)(DateTime.UtcNow - role.HarvestedAt).TotalSeconds, GoldAdd = (uint)tables.OilPerMinute });

    private void TakeHarvest(GameConnection connection, Player role, stExploreAwardCmd request)
    {
        var now = DateTime.UtcNow;
        // At 2 oil a minute, 75 seconds gather 2.5: the player gets 2, and HarvestedAt is set 15
        // seconds before now for the remaining half. At the limit the number is whole, so the time
        // restarts at now and the surplus is lost.
        var gathered = Math.Min(tables.MostOil, (now - role.HarvestedAt).TotalMinutes * tables.OilPerMinute);
        var amount = (int)gathered;
        var answer = new stExploreAwardResultCmd { tp = request.tp };
        // Who presses twice on a slow line has taken all already.
        if (amount > 0)
        {
            // What is less than a drop stays, or who comes often would lose by it.
            role = role with { HarvestedAt = now.AddMinutes((amount - gathered) / tables.OilPerMinute) };
            // The returned player replaces the old one, because SendHarvest below reads the new
            // HarvestedAt.
            role = Change(connection, role, new Thing(Oil, amount));
            answer.drop.Add(new t_Drop { tp = Oil, count = (uint)amount });
            answer.size = 1;
        }
        connection.Send(answer);
        SendHarvest(connection, role);
    }

    /// <summary>
    /// The id must be in the tables, or the lookup throws; callers take it from there or check it
    /// first.
    /// </summary>
    private t_Hero KeeperOf(Player role, uint id) => new() { id = id, level = LevelOf(role, id), starLevel = (uint)tables.Keepers[id].initialstar };

    /// <summary>
    /// A keeper without an entry has never been raised and counts as level 1.
    /// </summary>
    private static uint LevelOf(Player role, uint id) => role.KeeperLevels.GetValueOrDefault(id, 1u);
}
