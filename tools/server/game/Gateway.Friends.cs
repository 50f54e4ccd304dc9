/*
 * Keeps friendship as ids on both players: Friends holds the settled ones, Asking those who wait
 * for this player's answer. Handlers that change something build new copies of the players, store
 * them with players.Replace and then send the result to the one who asked. That result starts as
 * Refused and becomes 0 only once the checks have passed. A request leads to Befriend at once if
 * the other is an islander or has asked already; otherwise it waits in Asking until
 * AnswerFriendship settles it.
 */
using ProtoCmd;
using Server.players;

namespace Server.game;

/// <summary>Friendships among the players of a zone and with the islanders, who say yes to everybody.</summary>
internal sealed partial class Gateway
{
    private const int MostStrangers = 20;

    /// <summary>How a player may answer who asks for their friendship.</summary>
    private const uint Accepts = 0;

    private void ShowFriends(GameConnection connection, Player role, stFriendListLoad request)
    {
        var answer = new stFriendListLoadResult();
        answer.info.AddRange(Known(role.Friends).Select(friend => new t_FriendInfo { parentfield = AboutOf(friend) }));
        // Counted after Known has left out the missing, not from role.Friends: five ids of which
        // one is gone give 4.
        answer.size = (uint)answer.info.Count;
        connection.Send(answer);
    }

    private void ShowAsking(GameConnection connection, Player role, stFriendRequestListLoad request)
    {
        var answer = new stFriendRequestListLoadResult { type = request.type };
        answer.info.AddRange(Known(role.Asking).Select(AboutOf));
        answer.size = (uint)answer.info.Count;
        connection.Send(answer);
    }

    /// <summary>Those whom the player could ask; who plays now comes first.</summary>
    private void ShowStrangers(GameConnection connection, Player role, stFriendRecommendR request)
    {
        // The sort puts true before false and keeps the stored order among equals; islanders are
        // appended after it, so the limit below cuts them off first.
        var all = players.In(role.Zone).OrderByDescending(other => ConnectionOf(other) != null).Concat(Islander.All.Select(islander => islander.Who));
        var answer = new stFriendRecommendS();
        // Those who already ask this player are left out here, since ShowAsking lists them.
        answer.userinfo.AddRange(all.Where(other => MayMeet(role, other) && !role.Asking.Contains(other.Id)).Take(MostStrangers).Select(AboutOf));
        answer.size = (uint)answer.userinfo.Count;
        connection.Send(answer);
    }

    /// <summary>
    /// Two requests that cross make a friendship: if A has asked B and B now asks A, A is found in
    /// B's Asking and nobody needs to answer. Asking the same player twice gives 0 again, but adds
    /// no second entry and sends no second notice.
    /// </summary>
    private void AskForFriendship(GameConnection connection, Player role, stFriendRequest request)
    {
        var answer = new stFriendRequestResult { sourceid = role.Id, targetid = request.targetid, result = Refused };
        if (Anybody(request.targetid) is { } other && MayMeet(role, other))
        {
            answer.result = 0;
            if (Islander.Find(other.Id) != null || role.Asking.Contains(other.Id)) Befriend(role, other);
            else if (!other.Asking.Contains(role.Id))
            {
                other = other with { Asking = [.. other.Asking, role.Id] };
                players.Replace(other);
                ConnectionOf(other)?.Send(new stFriendRequestNotify { num = (uint)other.Asking.Count });
            }
        }
        connection.Send(answer);
    }

    private void AnswerFriendship(GameConnection connection, Player role, stFriendAdd request)
    {
        var answer = new stFriendAddResult { sourceid = role.Id, userID = request.userID, addType = request.addType, result = Refused };
        // Only somebody who has asked can be accepted or turned down, so a client cannot make a
        // friend by sending any id it likes.
        if (role.Asking.Contains(request.userID) && Anybody(request.userID) is { } other)
        {
            answer.result = 0;
            if (request.addType == Accepts) Befriend(role, other);
            else players.Replace(role with { Asking = Without(role.Asking, other) });
        }
        connection.Send(answer);
    }

    private void EndFriendship(GameConnection connection, Player role, stFriendDel request)
    {
        var answer = new stFriendDelResult { friendID = request.friendID, result = Refused };
        if (role.Friends.Contains(request.friendID) && Anybody(request.friendID) is { } other)
        {
            answer.result = 0;
            // Both sides are stored in one call, so that neither keeps a friend who has lost them.
            players.Replace(Parted(role, other), Parted(other, role));
            ConnectionOf(other)?.Send(new stFriendDelNotify { delFriendID = role.Id });
        }
        connection.Send(answer);
    }

    /// <summary>
    /// Expects two players who are not friends yet, as Joined appends the id without looking for
    /// it. It also clears Asking on both sides, so no request outlives the friendship. Both are
    /// stored before either is told.
    /// </summary>
    private void Befriend(Player one, Player other)
    {
        players.Replace(Joined(one, other), Joined(other, one));
        Tell(one, other);
        Tell(other, one);

        static Player Joined(Player player, Player friend) => player with { Friends = [.. player.Friends, friend.Id], Asking = Without(player.Asking, friend) };

        void Tell(Player player, Player friend) => ConnectionOf(player)?.Send(new stFriendAddNofity { friendInfo = new t_FriendInfo { parentfield = AboutOf(friend) } });
    }

    /// <summary>What they told each other goes with the friendship.</summary>
    private static Player Parted(Player player, Player friend) =>
        player with { Friends = Without(player.Friends, friend), Whispers = [.. player.Whispers.Where(whisper => whisper.With != friend.Id)] };

    /// <summary>Those who are still there: somebody may have taken the others out of the file.</summary>
    private IEnumerable<Player> Known(IEnumerable<uint> ids) => ids.Select(Anybody).OfType<Player>();

    /// <summary>
    /// Stored players come first, then the islanders; null means that the id belongs to neither.
    /// </summary>
    private Player? Anybody(uint id) => players.Find(id) ?? Islander.Find(id)?.Who;

    /// <summary>
    /// Tells whether one may ask the other: not oneself, not a friend, and from the same zone
    /// unless the other is an islander. Only role's own list is searched, which suffices while
    /// friendships are stored on both sides.
    /// </summary>
    private static bool MayMeet(Player role, Player other) =>
        other.Id != role.Id && !role.Friends.Contains(other.Id) && (other.Zone == role.Zone || Islander.Find(other.Id) != null);

    /// <summary>
    /// Builds a new list and leaves the given one as it was; an id that is not in it changes
    /// nothing.
    /// </summary>
    private static IReadOnlyList<uint> Without(IReadOnlyList<uint> ids, Player player) => [.. ids.Where(id => id != player.Id)];

    private static t_FriendBaseInfo AboutOf(Player player) => new() { id = player.Id, name = player.Name, zone = player.Zone, level = player.Level, face = player.Face };
}
