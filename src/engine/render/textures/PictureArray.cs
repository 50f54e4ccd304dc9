using System.Collections.Concurrent;
using System.Numerics;

namespace Engine;

/// <summary>
/// The one texture that holds all glyphs and all smaller pictures of the interface, so that a canvas needs few
/// draw calls. Its layers are added when the room runs out, and freed room is used again.
/// </summary>
internal static partial class PictureArray
{
    public const int LayerSize = 2048;

    /// <summary>Pictures wider or higher than this keep a texture and draw calls of their own.</summary>
    public const int LargestPicture = 1024;

    /// <summary>Every layer has a white square of this size at its bottom left.</summary>
    public const int WhiteSize = 4;

    /// <summary>Pixels around each picture that repeat its edge, so that blending never fetches a neighbour.</summary>
    private const int Border = 1;

    private static readonly List<PictureLayer> layers = [];
    private static readonly ConcurrentQueue<(PicturePlace Place, int Round)> unused = new();

    /// <summary>The place of a whole layer, for coordinates that already run over one.</summary>
    public static Vector4 WholeLayer => new(0, 0, 1, 1);

    /// <summary>A white picture, for graphics without a texture.</summary>
    public static PicturePlace White => new(0, 1, 1, WhiteSize - 2, WhiteSize - 2);

    /// <summary>Grows whenever places of glyphs were forgotten.</summary>
    public static int GlyphVersion { get; private set; }

    /// <summary>Grows whenever pictures were destroyed that canvases may still show: others can take their places.</summary>
    public static int PictureVersion { get; private set; }

    /// <summary>Counts how often everything was forgotten.</summary>
    public static int Round { get; private set; }

    public static int LayerCount => layers.Count;

    /// <summary>Takes room for a picture; null when it is too large for the array.</summary>
    public static PicturePlace? Reserve(int width, int height, PictureUse use)
    {
        if (width > LargestPicture || height > LargestPicture) return null;
        FreeUnused();
        for (var i = 0; i < layers.Count; i++)
        {
            if (layers[i].Use == use && TryReserve(i, width, height) is { } place) return place;
        }
        layers.Add(new PictureLayer(use));
        return TryReserve(layers.Count - 1, width, height);
    }

    public static void Free(in PicturePlace place) => layers[place.Layer].Rooms.Free(place.X - Border, place.Y - Border);

    /// <summary>Forgets everything of one use at once.</summary>
    public static void Clear(PictureUse use)
    {
        foreach (var layer in layers)
        {
            if (layer.Use == use) layer.Clear();
        }
        if (use == PictureUse.Glyphs) GlyphVersion++;
    }

    /// <summary>Forgets all places, for another start of the engine.</summary>
    public static void Reset()
    {
        layers.Clear();
        Round++;
        GlyphVersion++;
    }

    /// <summary>
    /// The place of a texture, which is put into the array the first time; null for render textures and for pictures
    /// that are too large or must not be smoothed.
    /// </summary>
    public static PicturePlace? PlaceOf(Texture texture)
    {
        if (!texture.Smooth) return null;
        if (texture.Room is { Lives: true } room) return room.Place;
        if (texture is RenderTexture || Reserve(texture.Width, texture.Height, PictureUse.Pictures) is not { } place) return null;

        texture.Room = new PictureRoom(place, Round);
        if (Gpu.Gl != null) Upload(place, texture.Pixels);
        texture.DropPixels();
        return place;
    }

    /// <summary>Gives back the place of a destroyed picture.</summary>
    internal static void Lose(in PicturePlace place, int round)
    {
        PictureVersion++;
        FreeLater(place, round);
    }

    /// <summary>Any thread.</summary>
    internal static void FreeLater(in PicturePlace place, int round) => unused.Enqueue((place, round));

    private static PicturePlace? TryReserve(int layer, int width, int height) =>
        layers[layer].Rooms.TryTake(width + 2 * Border, height + 2 * Border, out var x, out var y)
            ? new PicturePlace(layer, x + Border, y + Border, width, height)
            : null;

    private static void FreeUnused()
    {
        while (unused.TryDequeue(out var each))
        {
            if (each.Round == Round) Free(each.Place);
        }
    }
}
