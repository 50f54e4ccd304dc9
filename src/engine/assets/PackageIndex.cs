using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>The entry "package.json": what a package is called, what it needs and which assets lie in which entries.</summary>
internal sealed record PackageIndex(int Format, string Tree, string Name, string[] Dependencies, PackagedAsset[] Assets)
{
    public const string Entry = "package.json";
    public const int CurrentFormat = 1;

    /// <summary>Readable and the same on every machine.</summary>
    public static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        WriteIndented = true,
        NewLine = "\n",
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static PackageIndex Parse(byte[] json)
    {
        var index = JsonSerializer.Deserialize<PackageIndex>(json, Options) ?? throw new InvalidDataException("an empty index");
        if (index.Format != CurrentFormat) throw new InvalidDataException($"format {index.Format} instead of {CurrentFormat}");
        return index;
    }

    public byte[] ToJson() => JsonSerializer.SerializeToUtf8Bytes(this, Options);
}

/// <summary>One asset of a package; several may lie in one entry, as the sprites of an atlas do.</summary>
/// <param name="Rectangle">x, y, width, height from the bottom left.</param>
/// <param name="Border">left, bottom, right, top.</param>
internal sealed record PackagedAsset(string Name, string Type, string Entry, string? Class = null, float[]? Rectangle = null, float[]? Border = null);
