namespace Engine;

/// <summary>What things are drawn with that have no material of their own.</summary>
internal static class PlainMaterials
{
    public static Material[] Sprites { get; } = [Make("Sprites/Default")];

    public static Material Interface { get; } = Make("UI/Default");

    private static Material Make(string shader) => new(Shader.Find(shader) ?? throw new InvalidOperationException($"The program lacks its shader \"{shader}\""));
}
