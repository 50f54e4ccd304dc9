using ProtoCmd;

namespace Server.game;

/// <summary>Hands what a player says to all who play in the same zone, the speaker too.</summary>
internal sealed partial class Gateway
{
    private const int LongestWords = 100;

    private void Say(GameConnection connection, stChannelChatUserCmd request)
    {
        var words = request.pstrChat.Trim();
        if (players.Find(connection.Role) is not { } player || words.Length is 0 or > LongestWords) return;
        foreach (var listener in present.Values)
        {
            if (listener.Role == 0 || listener.Login?.Zone != player.Zone) continue;
            listener.Send(new stChannelChatUserCmd
            {
                dwType = enumChatType.CHAT_TYPE_WORLD, dwFromID = player.Id, pstrName = player.Name, dwFace = player.Face, pstrChat = words,
            });
        }
    }
}
