using Engine;
using zub.game.service;
using zub.util;

namespace Teskor;

/// <summary>Files below the persistent folder.</summary>
public static partial class LuaUtil
{
    private const char NameEnd = ',';

    /// <summary>The pictures of activities that were shown, by the file that lists them.</summary>
    private static readonly List<string> acFileName = [];

    private static string ImageNames => FileUtilNew.GetPersisitPath() + "/Activity/ImageNams.txt";

    /// <summary>Makes a folder and tells its path; empty when that fails.</summary>
    [Lua]
    public static string CreateDir(string dir)
    {
        var path = FileUtilNew.GetPersisitPath() + "/" + dir;
        try
        {
            Directory.CreateDirectory(ScriptFiles.Reach(path, writes: true));
            return path;
        }
        catch (Exception failure)
        {
            LoggerHelper.Error($"create dir error:{path},msg:{failure.Message}", true);
            return "";
        }
    }

    /// <summary>Notes, once, that the picture of an activity was shown.</summary>
    [Lua]
    public static void writeFileInfo(string str)
    {
        ReadImageNames();
        if (acFileName.Contains(str)) return;
        Directory.CreateDirectory(Path.GetDirectoryName(ImageNames)!);
        File.AppendAllText(ImageNames, str + NameEnd);
    }

    /// <summary>Lets the present player see all those pictures again.</summary>
    [Lua]
    public static void readFileInfo()
    {
        ReadImageNames();
        foreach (var name in acFileName) Settings.Set(ImageInfo.HiddenBy(name), 0);
    }

    /// <summary>Where a film lies: below the persistent folder, or among what came with the application.</summary>
    [Lua]
    public static string GetVideoPlayerUrl(string url) => ScriptFiles.Exists(Folders.Data + url) ? Folders.Data + url : Folders.Packaged + url;

    private static void ReadImageNames()
    {
        acFileName.Clear();
        if (File.Exists(ImageNames)) acFileName.AddRange(File.ReadAllText(ImageNames).Split(NameEnd, StringSplitOptions.RemoveEmptyEntries));
    }
}
