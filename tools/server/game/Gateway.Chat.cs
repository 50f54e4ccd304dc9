using ProtoCmd;
using Server.players;

namespace Server.game;

/// <summary>Hands what a player says to all who play in the same zone, the speaker too, or to one friend alone.</summary>
internal sealed partial class Gateway
{
    /// <summary>A hundred signs in the client's field; an emoji among them takes three here.</summary>
    private const int LongestWords = 300;

    /// <summary>A tester's command, which only the tester hears of: how strong are the keepers whose numbers follow?</summary>
    private const string CheckKeepers = "//chkeffect ";

    /// <summary>With all friends together.</summary>
    private const int MostWhispers = 200;

    private void Say(GameConnection connection, Player player, stChannelChatUserCmd request)
    {
        var words = OneLine(request.pstrChat);
        if (words.Length is 0 or > LongestWords) return;
        if (words.StartsWith(CheckKeepers, StringComparison.Ordinal))
        {
            connection.Send(Line(enumChatType.CHAT_TYPE_DEBUG, player, Check(player, words)));
            return;
        }
        if (request.dwType == enumChatType.CHAT_TYPE_PRIVATE)
        {
            if (player.Friends.Contains(request.dwToID) && Anybody(request.dwToID) is { } friend) SayAlone(player, friend, words);
            return;
        }
        foreach (var listener in present.Values)
        {
            if (listener.Role == 0 || listener.Login?.Zone != player.Zone) continue;
            listener.Send(Line(enumChatType.CHAT_TYPE_WORLD, player, words));
        }
    }

    private string Check(Player player, string command)
    {
        var named = command.Split('=', '|');
        var keepers = tables.Keepers.Keys.Where(id => named.Contains($"{id}")).Select(id => KeeperOf(player, id));
        return string.Join('\n', keepers.Select(keeper => $"{keeper.id}: level {keeper.level}, stars {keeper.starLevel}"));
    }

    /// <summary>An islander answers at once.</summary>
    private void SayAlone(Player from, Player to, string words)
    {
        players.Replace(
            Keeping(from, new Whisper(to.Id, IsOwn: true, words)),
            Keeping(to, new Whisper(from.Id, IsOwn: false, words) { IsMissed = ConnectionOf(to) == null }));
        foreach (var one in (Player[])[from, to]) ConnectionOf(one)?.Send(LineBetween(from, to, words));
        if (Islander.Find(to.Id) is not { } islander) return;
        var last = players.Find(from.Id)!.Whispers.LastOrDefault(whisper => whisper.With == to.Id && !whisper.IsOwn)?.Words;
        SayAlone(to, from, islander.Answers[(Array.IndexOf(islander.Answers, last) + 1) % islander.Answers.Length]);
    }

    private Player Keeping(Player player, Whisper whisper)
    {
        var role = players.Find(player.Id) ?? player;
        return role with { Whispers = [.. role.Whispers.Append(whisper).TakeLast(MostWhispers)] };
    }

    /// <summary>All that was said with one friend, after the client was told to forget what it knows of it.</summary>
    private void ShowWhispers(GameConnection connection, Player role, stGetPrivateChatDataUserCmd request)
    {
        if (Anybody(request.fromid) is not { } friend) return;
        connection.Send(new stChatClearUserMessageCmd { chatType = enumChatType.CHAT_TYPE_PRIVATE, userId = friend.Id });
        foreach (var whisper in role.Whispers.Where(whisper => whisper.With == friend.Id))
        {
            connection.Send(whisper.IsOwn ? LineBetween(role, friend, whisper.Words) : LineBetween(friend, role, whisper.Words));
        }
        players.Replace(role with { Whispers = [.. role.Whispers.Select(whisper => whisper.With == friend.Id ? whisper with { IsMissed = false } : whisper)] });
    }

    private void SendMissed(GameConnection connection, Player role)
    {
        foreach (var whisper in role.Whispers.Where(whisper => whisper.IsMissed))
        {
            if (Anybody(whisper.With) is { } friend) connection.Send(LineBetween(friend, role, whisper.Words));
        }
    }

    private static stChannelChatUserCmd LineBetween(Player from, Player to, string words)
    {
        var line = Line(enumChatType.CHAT_TYPE_PRIVATE, from, words);
        (line.dwToID, line.toPstrName) = (to.Id, to.Name);
        return line;
    }

    private static stChannelChatUserCmd Line(int channel, Player from, string words) =>
        new() { dwType = (uint)channel, dwFromID = from.Id, pstrName = from.Name, dwFace = from.Face, pstrChat = words };
}
