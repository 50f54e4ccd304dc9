/*
 * Recognises references by shape: a JSON object whose "package", "asset" and "type" members are
 * all strings. Parse tests one value, and In walks a whole payload through Collect, which adds to
 * one shared list in document order and keeps duplicates.
 */
using System.Text.Json;

namespace Engine;

/// <summary>How one asset names another in JSON.</summary>
internal readonly record struct AssetReference(string Package, string Asset, string Type)
{
    public static AssetReference? Parse(JsonElement value) =>
        value.ValueKind == JsonValueKind.Object && Text(value, "package") is { } package && Text(value, "asset") is { } asset && Text(value, "type") is { } type
            ? new AssetReference(package, asset, type)
            : null;

    /// <summary>Every reference in a payload; none in texts, pictures and sounds.</summary>
    public static List<AssetReference> In(string entryType, byte[] payload)
    {
        var found = new List<AssetReference>();
        // Only the first byte is looked at, so a picture or sound never reaches the JSON parser. A
        // text may itself begin with a brace, hence the check of its type.
        if (payload is not [(byte)'{', ..] || entryType == nameof(TextAsset)) return found;
        using var json = PackageJson.Parse(payload);
        Collect(json.RootElement, found);
        return found;
    }

    private static void Collect(JsonElement value, List<AssetReference> into)
    {
        // A reference is a leaf: its own members are not searched.
        if (Parse(value) is { } reference)
        {
            into.Add(reference);
        }
        else if (value.ValueKind == JsonValueKind.Object)
        {
            foreach (var member in value.EnumerateObject()) Collect(member.Value, into);
        }
        else if (value.ValueKind == JsonValueKind.Array)
        {
            foreach (var item in value.EnumerateArray()) Collect(item, into);
        }
    }

    private static string? Text(JsonElement value, string name) =>
        value.TryGetProperty(name, out var member) && member.ValueKind == JsonValueKind.String ? member.GetString() : null;
}
