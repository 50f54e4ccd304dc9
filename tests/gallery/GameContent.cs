using CommonLib.zlib;
using zub.res;

namespace Gallery;

/// <summary>What the builder has made of the sample game, as scenes and tests open it without a running game.</summary>
public static class GameContent
{
    /// <summary>Its packages under their own names, one folder a tree.</summary>
    public static string Folder => Path.GetFullPath("../content", Folders.Packaged);

    /// <param name="package">Its tree and its name there, for instance "res/fx/common".</param>
    /// <returns>Null where the game has no such package.</returns>
    public static Package? Open(string package) => Package.Open($"{Folder}/{package}.qpk");

    public static T Load<T>(string package, string asset) where T : EngineObject => (T)Open(package)!.Load(asset, typeof(T))!;

    /// <summary>Opens the game's tables for as long as the scene lasts.</summary>
    public static void OpenTables()
    {
        var path = Folders.Data + "/tables.db";
        // Somebody may still read the one before: it goes, and is not written over.
        File.Delete(path);
        File.WriteAllBytes(path, ZlibUtil.Decompress(File.ReadAllBytes($"{Folders.Packaged}/{VerData.StoredName(DownResThread.dbhash)}"))!);
        OwnTables.Open(path);
    }
}
