namespace Engine;

/// <summary>Holds a place in the <see cref="PictureArray"/> for a texture, and gives it back when nobody needs it any more.</summary>
internal sealed class PictureRoom(PicturePlace place, int window)
{
    ~PictureRoom() => PictureArray.FreeLater(place, window);

    public PicturePlace Place => place;

    /// <summary>False after the window, and the array with it, was closed.</summary>
    public bool Lives => window == Gpu.Window;

    public void Free()
    {
        GC.SuppressFinalize(this);
        PictureArray.FreeLater(place, window);
    }
}
