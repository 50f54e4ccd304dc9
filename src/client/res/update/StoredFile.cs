/*
 * Content is first written to a neighbour named path + ".new" and then moved over the target, so a
 * failure before the move leaves the target's earlier content untouched.
 */
using CommonLib.zlib;

namespace zub.res;

/// <summary>Files that are there whole or not at all, whenever the process ends.</summary>
internal static class StoredFile
{
    public static void Write(string path, byte[] bytes)
    {
        // In the target's own folder, so that the move is a rename and not a copy between volumes.
        var temp = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(temp, bytes);
        File.Move(temp, path, true);
    }

    public static void Unpack(string packed, string path)
    {
        var temp = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            ZlibUtil.Decompress(packed, temp);
        }
        catch
        {
            // Removes what a broken stream left half unpacked.
            File.Delete(temp);
            throw;
        }
        File.Move(temp, path, true);
    }
}
