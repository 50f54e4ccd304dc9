using ProtoCmd;
using Server.players;

namespace Server.game;

/// <summary>What players own: it comes, is used, and goes. Oil is money, and counts as a thing where something is gained.</summary>
internal sealed partial class Gateway
{
    private const uint Oil = 2;
    private const int Keepsake = 2;

    private static void SendThings(GameConnection connection, Player role)
    {
        var list = new stItemListUserCmd { size = (uint)role.Things.Count };
        list.items.AddRange(role.Things.Select(thing => new t_Item { id = thing.Key, num = thing.Value }));
        connection.Send(list);
    }

    private void UseThing(GameConnection connection, Player role, stItemUseUserCmd request)
    {
        var answer = new stItemUseResultUserCmd { rpcSeq = request.rpcSeq, itemID = request.itemID, itemCount = request.itemCount, result = Refused };
        if (request.itemCount is > 0 and <= MostAtOnce && role.Things.GetValueOrDefault(request.itemID) >= request.itemCount && Inside(request.itemID, (int)request.itemCount) is { Length: > 0 } inside)
        {
            Give(connection, role, [new Thing(request.itemID, -(int)request.itemCount), .. inside]);
            answer.result = 0;
        }
        connection.Send(answer);
    }

    /// <summary>What comes out when things are used: oil, and keepsakes as chance has it.</summary>
    private Thing[] Inside(uint id, int count)
    {
        if (!tables.Things.TryGetValue(id, out var thing)) return [];
        var keepsakes = tables.Things.Values.Where(other => other.typeid == Keepsake).Select(other => (uint)other.id).ToArray();
        var found = Random.Shared.GetItems(keepsakes, thing.param(2) * count).CountBy(keepsake => keepsake).Select(keepsake => new Thing(keepsake.Key, keepsake.Value));
        return thing.param(1) > 0 ? [.. found, new Thing(Oil, thing.param(1) * count)] : [.. found];
    }

    /// <summary>The same as <see cref="Change"/>, and lets the player see what they have gained.</summary>
    private void Give(GameConnection? connection, Player role, params Thing[] things)
    {
        Change(connection, role, things);
        var gains = new stUserDropCommonCmd();
        gains.drop.AddRange(things.Where(thing => thing.Count > 0).Select(thing => new t_Drop { tp = thing.Id == Oil ? Oil : 0, id = thing.Id, count = (uint)thing.Count }));
        gains.size = (uint)gains.drop.Count;
        connection?.Send(gains);
    }

    /// <summary>Stores the player with more or less of something, together with whatever else has changed, and tells them.</summary>
    private Player Change(GameConnection? connection, Player role, params Thing[] things)
    {
        var owned = new Dictionary<uint, uint>(role.Things);
        var changed = new stItemCountChangeUserCmd();
        foreach (var (id, count) in things.Where(thing => thing.Id != Oil))
        {
            var left = (uint)(owned.GetValueOrDefault(id) + count);
            if (left > 0) owned[id] = left;
            else owned.Remove(id);
            changed.items.Add(new t_Item { id = id, num = left });
        }
        var oil = things.Where(thing => thing.Id == Oil).Sum(thing => thing.Count);
        role = role with { Things = owned, Oil = role.Oil + oil };
        players.Replace(role);

        changed.size = (uint)changed.items.Count;
        if (changed.size > 0) connection?.Send(changed);
        if (oil != 0) connection?.Send(new stMoneyChangePropertyUserCmd { moneyType = Oil, changeCount = oil, finalCount = role.Oil });
        return role;
    }
}
