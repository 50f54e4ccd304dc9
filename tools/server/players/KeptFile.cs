using System.Text.Json;

namespace Server.players;

/// <summary>Reads what the server has kept. A developer may have changed it by hand.</summary>
internal static class KeptFile
{
    /// <summary>Nothing yet where there is no file. A damaged one is left for its owner to mend.</summary>
    public static T Read<T>(string path) where T : new()
    {
        if (!File.Exists(path)) return new();
        try
        {
            return JsonSerializer.Deserialize<T>(File.ReadAllText(path)) ?? new();
        }
        catch (JsonException mistake)
        {
            throw new InvalidDataException($"{path} is damaged: {mistake.Message}");
        }
    }
}
