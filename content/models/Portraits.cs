/*
 * Renders each figure to a small picture without a graphics card. Add registers one picture under
 * each figure's name; Draw paints the background and lays over it what Film returns. Film turns
 * the standing model towards the viewer and passes its triangles through Lit for colour and Fill
 * for pixels, with a depth for each point deciding what is in front. It works at three times the
 * final size, and shrinking smooths the edges.
 */
using System.Numerics;
using Builder;
using Content.Art;
using Engine;
using SkiaSharp;
using Picture = Content.Art.Picture;

namespace Content.Models;

/// <summary>Head and shoulders of each figure, drawn from its own model, for lists and name plates.</summary>
internal static class Portraits
{
    public const int Size = 256;

    /// <summary>Points drawn for each one of the picture, each way, to smooth edges.</summary>
    private const int Fineness = 3;

    private const int Width = Size * Fineness;

    /// <summary>Points for one unit of the model.</summary>
    private const float Scale = Width / 1.56f;

    /// <summary>
    /// Given as the viewer sees it: from the left, from above and, as z grows with distance, from
    /// the viewer's side.
    /// </summary>
    private static readonly Vector3 lightFrom = Vector3.Normalize(new Vector3(-0.45f, 0.8f, -0.55f));

    /// <summary>From the side of the figure towards the viewer, who looks along z.</summary>
    private static readonly Matrix4x4 view = Matrix4x4.CreateRotationY(MathF.PI - 0.3f) * Matrix4x4.CreateRotationX(-0.12f);

    public static void Add(PackageDraft package)
    {
        foreach (var figure in (Figure[])[.. Keepers.All, .. Creatures.All]) package.Picture(figure.Name, () => Draw(figure));
    }

    private static byte[] Draw(Figure figure) => Picture.Draw(Size, Size, canvas =>
    {
        using var frame = new SKRoundRect(new SKRect(0, 0, Size, Size), 48);
        canvas.ClipRoundRect(frame, antialias: true);
        canvas.FillDown(new SKRect(0, 0, Size, Size), 0, figure.Sky.Towards(Palette.Night, 0.62f), figure.Sky.Towards(Palette.WarmWhite, 0.12f));
        canvas.Light(Size / 2, Size * 0.42f, Size * 0.62f, Palette.WarmWhite.Fade(0.34f));
        using var model = Film(figure);
        using var image = SKImage.FromBitmap(model);
        // Nine points shrink into one; the mipmaps average them, where plain linear sampling would
        // skip some and leave jagged edges.
        canvas.DrawImage(image, new SKRect(0, 0, Size, Size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    });

    private static SKBitmap Film(Figure figure)
    {
        var picture = new SKBitmap(new SKImageInfo(Width, Width, SKColorType.Rgba8888, SKAlphaType.Premul));
        picture.Erase(SKColors.Transparent);
        var pixels = picture.GetPixelSpan();
        var depths = new float[Width * Width];
        Array.Fill(depths, float.MaxValue);
        var corners = figure.Standing();
        // The face stays near the middle, but makes room for what the figure carries.
        var (left, right) = (corners.Min(corner => corner.Point.X), corners.Max(corner => corner.Point.X));
        var top = figure.Body.Corners.Max(corner => corner.Point.Y) * figure.Size;
        // Sideways it goes only two fifths of the way to the true middle: edges at -0.4 and 0.9
        // give 0.1, not 0.25. A figure lower than about 1.6 is aimed at 0.65 of its height, so
        // small ones stay in view.
        var middle = new Vector3((left + right) * 0.2f, MathF.Min(1.05f, top * 0.65f), 0);
        for (var i = 0; i < corners.Count; i += 3)
        {
            var a = OnPicture(corners[i].Point - middle);
            var b = OnPicture(corners[i + 1].Point - middle);
            var c = OnPicture(corners[i + 2].Point - middle);
            var front = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            // A negative z faces the viewer. Triangles turned away are left out, and so are those
            // without area, whose normal is not a number and fails the test.
            if (front.Z < 0) Fill(a, b, c, Lit(corners[i].Colour, front), pixels, depths);
        }
        return picture;
    }

    /// <summary>Points from the bottom left, with the distance as z.</summary>
    private static Vector3 OnPicture(Vector3 point) => Vector3.Transform(point, view) * Scale + new Vector3(Width / 2f, Width / 2f, 0);

    private static SKColor Lit(SKColor colour, Vector3 front)
    {
        // Alpha below 255 is a mark here, not transparency: such a colour skips the light and
        // comes back opaque.
        if (colour.Alpha < 255) return colour.WithAlpha(255);
        // Full shadow lies below a dot product of -0.8 and full light above 0.7; the next line
        // eases between them.
        var towards = Math.Clamp((Vector3.Dot(front, lightFrom) * 0.5f + 0.5f - 0.1f) / 0.75f, 0, 1);
        var light = MathX.Lerp(new Vector3(0.44f, 0.46f, 0.64f), new Vector3(1.08f, 1.04f, 0.98f), towards * towards * (3 - 2 * towards));
        return new SKColor(Share(colour.Red, light.X), Share(colour.Green, light.Y), Share(colour.Blue, light.Z));

        // The light goes up to 1.08, so bright parts would overflow a byte without the cap.
        static byte Share(byte part, float light) => (byte)Math.Min(255, part * light);
    }

    private static void Fill(Vector3 a, Vector3 b, Vector3 c, SKColor colour, Span<byte> pixels, float[] depths)
    {
        var low = Vector3.Max(Vector3.Min(a, Vector3.Min(b, c)), Vector3.Zero);
        // Clamped to the picture; for a triangle wholly outside, low passes high and the loops do
        // not run.
        var high = Vector3.Min(Vector3.Max(a, Vector3.Max(b, c)), new Vector3(Width - 1));
        var area = Side(a, b, c.X, c.Y);
        for (var y = (int)low.Y; y <= high.Y; y++)
        {
            for (var x = (int)low.X; x <= high.X; x++)
            {
                // Each weight is 1 at its own corner and 0 on the opposite side. Film lets only
                // triangles with a negative area through, so the division has no zero, and points
                // inside come out positive.
                var (ofC, ofA) = (Side(a, b, x + 0.5f, y + 0.5f) / area, Side(b, c, x + 0.5f, y + 0.5f) / area);
                var ofB = 1 - ofA - ofC;
                if (ofA < 0 || ofB < 0 || ofC < 0) continue;
                var depth = a.Z * ofA + b.Z * ofB + c.Z * ofC;
                // Rows are stored from the top while y counts from the bottom, so y = 0 lands in
                // the last row.
                var at = (Width - 1 - y) * Width + x;
                if (depth >= depths[at]) continue;
                depths[at] = depth;
                (pixels[at * 4], pixels[at * 4 + 1], pixels[at * 4 + 2], pixels[at * 4 + 3]) = (colour.Red, colour.Green, colour.Blue, 255);
            }
        }
    }

    /// <summary>Twice the area of the triangle between two corners and a point; its sign tells the side.</summary>
    private static float Side(Vector3 from, Vector3 to, float x, float y) => (to.X - from.X) * (y - from.Y) - (to.Y - from.Y) * (x - from.X);
}
