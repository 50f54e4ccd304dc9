using System.Numerics;

namespace Engine;

/// <summary>Where a picture lies in the <see cref="PictureArray"/>, in pixels from the layer's bottom left.</summary>
internal readonly record struct PicturePlace(int Layer, int X, int Y, int Width, int Height)
{
    /// <summary>Left, bottom, width and height as shares of the layer, as <see cref="CanvasVertex.Place"/> wants it.</summary>
    public Vector4 Box => new Vector4(X, Y, Width, Height) / PictureArray.LayerSize;
}
