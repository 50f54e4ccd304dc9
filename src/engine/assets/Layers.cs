using System.Text.Json;

namespace Engine;

/// <summary>The names of the layers that objects lie on. They are data of the game, the packaged resource "layers".</summary>
public static class Layers
{
    private static Dictionary<string, int>? numbers;

    /// <summary>0, the usual layer, for unknown names.</summary>
    public static int Number(string name) => (numbers ??= Read()).GetValueOrDefault(name);

    private static Dictionary<string, int> Read()
    {
        var names = JsonSerializer.Deserialize<Dictionary<int, string>>(BuiltIn.Load<TextAsset>("layers")?.Text ?? "{}")!;
        return names.ToDictionary(layer => layer.Value, layer => layer.Key);
    }
}
