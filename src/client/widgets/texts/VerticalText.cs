using System.Numerics;
using Engine;

namespace zub.ui.ext;

/// <summary>
/// Writes in columns from top to bottom. It lays lines out that are as long as the text is high, and then moves each
/// character to its place.
/// </summary>
[Stored("zub.ui.ext.VerticalText")]
public sealed class VerticalText : UiText
{
    /// <summary>The first column is the right one.</summary>
    [Stored] public bool isRightToLeft { get; set => Change(ref field, value); }

    /// <summary>Each character is turned by <see cref="rotateAngle"/>.</summary>
    [Stored] public bool isWordsRotate { get; set => Change(ref field, value); }

    /// <summary>Degrees, anticlockwise.</summary>
    [Stored] public float rotateAngle { get; set => Change(ref field, value); } = -90;

    [Stored] public bool needBestFit { get; set; }

    /// <summary>Characters stand upright in any case.</summary>
    [Stored] public bool anyModeNoRotate { get; set => Change(ref field, value); }

    public override float preferredWidth => Measuring.PreferredHeight(DrawnText, SettingsFor(new Vector2(PixelRect().Height, 0))) / PixelsPerUnit;

    public override float preferredHeight => Measuring.PreferredWidth(DrawnText, SettingsFor(Vector2.Zero)) / PixelsPerUnit;

    public void DoBestFit() => BestFit = needBestFit;

    public override void LayOut()
    {
        var (size, pivot) = (OwnRect.Rect.Size, OwnRect.pivot);
        Shown.Generate(DrawnText, SettingsFor(new Vector2(size.Y, size.X)) with
        {
            Pivot = new Vector2(1 - pivot.Y, isRightToLeft ? pivot.X : 1 - pivot.X),
        });
    }

    public Vector3 AnticlockwiseRotate(Vector3 origin, Vector3 centerPos)
    {
        var (sin, cos) = MathF.SinCos(rotateAngle * MathF.PI / 180);
        var way = origin - centerPos;
        return new Vector3(centerPos.X + way.X * cos - way.Y * sin, centerPos.Y + way.X * sin + way.Y * cos, origin.Z);
    }

    protected override void WhenCreated() => DoBestFit();

    protected override void FillMesh(UiMesh mesh)
    {
        if (anyModeNoRotate) isWordsRotate = false;
        base.FillMesh(mesh);
        foreach (var each in Shown.Chars)
        {
            if (each.Quad < 0) continue;
            var line = Shown.Lines[each.Line];
            var first = 4 * each.Quad;
            var centre = new Vector3(each.X + each.Advance / 2, line.Top - line.Height / 2, 0) / PixelsPerUnit;
            var column = new Vector3(isRightToLeft ? centre.Y : -centre.Y, -centre.X, 0);
            var way = WholePixels(column - centre);
            for (var i = first; i < first + 4; i++)
            {
                var place = mesh[i].Position + way;
                mesh[i] = mesh[i] with { Position = isWordsRotate ? AnticlockwiseRotate(place, centre + way) : place };
            }
        }
    }

    /// <summary>Letters that stand between two pixels look blurred.</summary>
    private Vector3 WholePixels(Vector3 way) => new(MathF.Round(way.X * PixelsPerUnit) / PixelsPerUnit, MathF.Round(way.Y * PixelsPerUnit) / PixelsPerUnit, 0);

    private void Change<T>(ref T stored, T value)
    {
        stored = value;
        MarkMesh();
    }
}
