using Engine;

namespace uiext;

/// <summary>
/// A text that keeps gaps for pictures, which are its only children. They get their places between layout and drawing, so
/// that they never lag behind the text; those that have not arrived, or whose gap was cut off, are not shown.
/// </summary>
public abstract class PicturedText : UiText
{
    private protected abstract IReadOnlyList<IInlinePicture> Pictures { get; }

    public override void LayoutDone()
    {
        var pictures = Pictures;
        if (pictures.Count == 0) return;
        LayOut();
        for (var i = 0; i < pictures.Count; i++)
        {
            var picture = pictures[i];
            if (!picture.img.Alive()) continue;
            picture.Placed = picture.img.Sprite;
            var gap = picture.Placed.Alive() ? RoomOf(picture) : null;
            picture.img.Enabled = gap != null;
            if (gap is { } box) Place(i, box);
        }
    }

    private protected virtual Rect? RoomOf(IInlinePicture picture) => TextPlaces.Gap(this, picture.Tag);

    private protected abstract void Place(int i, Rect gap);

    /// <summary>Finds places for pictures that have arrived since.</summary>
    protected override void EachFrame()
    {
        var pictures = Pictures;
        for (var i = 0; i < pictures.Count; i++)
        {
            if (pictures[i].img is { } image && image.Alive() && image.Sprite != pictures[i].Placed) MarkMesh();
        }
    }
}
