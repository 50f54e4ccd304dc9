namespace Engine;

/// <summary>Holds a place in the <see cref="PictureArray"/> for a texture, and gives it back when nobody needs it any more.</summary>
internal sealed class PictureRoom(PicturePlace place, int round)
{
    ~PictureRoom() => PictureArray.FreeLater(place, round);

    public PicturePlace Place => place;

    /// <summary>False after the array has forgotten everything.</summary>
    public bool Lives => round == PictureArray.Round;

    public void Free()
    {
        GC.SuppressFinalize(this);
        PictureArray.Lose(place, round);
    }
}
