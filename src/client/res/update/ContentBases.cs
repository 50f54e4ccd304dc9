using zub.game.model;
using static zub.res.VerData;

namespace zub.res;

/// <summary>The three addresses that published files come from.</summary>
public static class ContentBases
{
    /// <summary>The address for a remote location; null for a local one.</summary>
    public static string? Of(ResPos pos) => pos switch
    {
        ResPos.REMOTE_RES => GameConfig.resBaseUrl,
        ResPos.REMOTE_DATA => GameConfig.dataBaseUrl,
        ResPos.REMOTE_DB => GameConfig.dbBaseUrl,
        _ => null,
    };
}
