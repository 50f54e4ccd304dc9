using CommonLib.zlib;
using zub.res;
using zub.util;
using static zub.res.VerData;

namespace Builder.Publishing;

/// <summary>A file that players get, under the path that the client knows it by.</summary>
/// <param name="Path">For instance "main/ui/login.qpk", "lua/service/UIController.lua" or "data/data.db".</param>
public sealed record PublishedFile(string Path, ResType Kind, byte[] Content)
{
    /// <summary>The content as the content bases serve it; its checksum is that of these bytes.</summary>
    public byte[] Published { get; } = ArePacked(Kind) ? ZlibUtil.Compress(Content)! : Content;

    /// <summary>The content as it comes with the application; null for what is fetched when it is needed.</summary>
    public byte[]? Packaged => Kind switch
    {
        ResType.MODEL_DOWN or ResType.UI_DOWN => null,
        ResType.DATA or ResType.DATA_UPDATE => Published,
        _ => Content,
    };

    public string StoredName => VerData.StoredName(Id);

    /// <summary>The line that the version lists hold for it.</summary>
    public string Record => field ??= $"{Id},{CommonUtil.Md5Sum(Published)},{Published.Length},{(int)Kind}";

    private string Id => CommonUtil.Md5Sum(Path);
}
