using Engine;
using zub.util;

namespace Builder;

/// <summary>What a package was made from, and what came out. While that holds, the package is kept.</summary>
/// <param name="Code">Hash of the code that makes it.</param>
/// <param name="Sources">The files and folders that it read, with their hashes.</param>
/// <param name="Packages">The packages that it uses, with their checksums.</param>
/// <param name="Files">The file names by which the client asks for its assets.</param>
/// <param name="Warnings">What to tell again each time, until it is mended.</param>
/// <param name="Needs">What it names elsewhere, which may go while the package stays.</param>
internal sealed record Recipe(
    string Code, SortedDictionary<string, string> Sources, SortedDictionary<string, string> Packages, List<string> Files, List<string> Warnings, List<Need> Needs, string Checksum)
{
    public static string ChecksumOf(string package) => CommonUtil.Md5File(package);

    public static Recipe? Read(string path)
    {
        try
        {
            return File.Exists(path) ? PackageJson.Read<Recipe>(File.ReadAllBytes(path)) : null;
        }
        catch (System.Text.Json.JsonException)
        {
            // Left by a build that was stopped, or by an earlier form of the builder.
            return null;
        }
    }

    public void Write(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, PackageJson.Write(this));
    }
}
