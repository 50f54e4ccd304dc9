namespace Engine;

/// <summary>One asset of a package; several may lie in one entry, as the sprites of an atlas do.</summary>
/// <param name="Rectangle">x, y, width, height from the bottom left.</param>
/// <param name="Border">left, bottom, right, top.</param>
internal sealed record PackagedAsset(string Name, string Type, string Entry, string? Class = null, float[]? Rectangle = null, float[]? Border = null);
