namespace zub.game;

/// <summary>The client's single session with its servers.</summary>
public sealed partial class ServerHandler
{
    /// <summary>Sub-commands by command group that native code handles and the codecs therefore decode.</summary>
    public static readonly IReadOnlyDictionary<uint, uint[]> curUseCmdDic = new Dictionary<uint, uint[]>
    {
        [1] = [4, 3, 6, 11],
        [3] = [5],
        [37] = [4, 8, 10, 16],
        [40] = [2, 17],
        [24] = [1],
        [49] = [2],
    };
}
