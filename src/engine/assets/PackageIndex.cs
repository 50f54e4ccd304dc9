namespace Engine;

/// <summary>The entry "package.json": what a package is called, what it needs and which assets lie in which entries.</summary>
internal sealed record PackageIndex(int Format, string Tree, string Name, string[] Dependencies, PackagedAsset[] Assets)
{
    public const string Entry = "package.json";
    public const int CurrentFormat = 1;

    public static PackageIndex Parse(byte[] json)
    {
        var index = PackageJson.Read<PackageIndex>(json);
        return index.Format == CurrentFormat ? index : throw new InvalidDataException($"format {index.Format} instead of {CurrentFormat}");
    }
}
