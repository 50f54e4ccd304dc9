using ProtoCmd;
using Server.players;

namespace Server.game;

/// <summary>How far out at sea a player has lit the towers.</summary>
internal sealed partial class Gateway
{
    private const uint Isles = 1;

    private static void SendVoyage(GameConnection connection, Player role) =>
        connection.Send(new stSendMissionDataCmdS2C { size = 1, chapters = { VoyageOf(role) } });

    /// <summary>The battle is the client's; here counts that no isle is left out.</summary>
    private void LightIsle(GameConnection connection, Player role, stGotoNextMissionCmdCSC request)
    {
        if (request.missionid != role.LitIsles + 1) return;
        role = role with { LitIsles = request.missionid };
        players.Replace(role);
        connection.Send(new stUpdateMissionCmdS2C { chapter = VoyageOf(role) });
    }

    private static stChapterInfo VoyageOf(Player role) => new() { chapterType = Isles, missionid = role.LitIsles };
}
