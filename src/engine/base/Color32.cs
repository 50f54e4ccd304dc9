namespace Engine;

/// <summary>A colour of four bytes, as pictures and vertices hold it.</summary>
public record struct Color32(byte R, byte G, byte B, byte A);
