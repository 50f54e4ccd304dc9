namespace Engine;

/// <summary>A graphic that a <see cref="ClipMask"/> above it cuts off.</summary>
public class ClippedGraphic : Graphic;
