/*
 * Registers the chat's emoji as pictures, each a stack of strokes in which later ones cover
 * earlier ones. The table is built once: Face and Rage put a head under the given parts, while
 * things are plain lists of strokes. Fill and Line only record an outline, a colour and the way to
 * paint it; Draw turns these records into paths. Add numbers the rows, so a row's place in the
 * table decides its picture's name.
 */
using System.Globalization;
using Builder;
using SkiaSharp;

namespace Content.Art;

/// <summary>The 27 emoji of the chat: lantern-bright faces, and things of the island. Outlines lie in a box of 72 units.</summary>
internal static class Emoji
{
    /// <summary>
    /// Outline units and picture pixels are the same and Draw does not scale, so a larger value
    /// alone would leave the drawings in the upper left corner.
    /// </summary>
    private const int Size = 72;

    /// <summary>
    /// Each constant is complete path data that begins with an absolute M, so two can be joined
    /// into one outline, as the hearts are.
    /// </summary>
    private const string Eyes = "M25 29 L25 33 M47 29 L47 33", Arches = "M19 33 Q25 25 31 33 M41 33 Q47 25 53 33", Smile = "M23 44 Q36 57 49 44";
    private const string Grin = "M21 42 L51 42 Q50 59 36 59 Q22 59 21 42 Z", Frown = "M25 54 Q36 43 47 54", Flat = "M26 50 L46 50";
    private const string LeftHeart = "M24 38 Q13 30 17 24 Q21 20 24 25 Q27 20 31 24 Q35 30 24 38 Z", RightHeart = "M48 38 Q37 30 41 24 Q45 20 48 25 Q51 20 55 24 Q59 30 48 38 Z";

    /// <summary>
    /// These must stand above the table: static fields are set from top to bottom, and Line reads
    /// ink while the table is built. Below it, ink would still be fully transparent.
    /// </summary>
    private static readonly SKColor ink = Palette.Ink, red = new(0xE8, 0x4A, 0x4F), water = new(0x3F, 0xA9, 0xF5), blush = new SKColor(0xFF, 0x6B, 0x5E).Fade(0.55f), white = SKColors.White;

    /// <summary>
    /// Add new rows at the end, since one put in between renames all that follow. Within a row, a
    /// mouth must come before its teeth or it would hide them.
    /// </summary>
    private static readonly Stroke[][] all =
    [
        Face(Line(Eyes), Line(Smile)),
        Face(Line(Arches), Fill(Grin, ink), Fill("M25 43 L47 43 L46 48 L26 48 Z", white)),
        Face(Line(Arches), Fill(Grin, ink), Fill("M25 43 L47 43 L46 48 L26 48 Z", white), Fill("M13 34 Q4 46 11 49 Q19 48 13 34 Z M59 34 Q53 48 61 49 Q68 46 59 34 Z", water)),
        Face(Fill(LeftHeart + RightHeart, red), Line(Smile)),
        Face(Line("M25 29 L25 33 M41 32 L53 30"), Line(Smile)),
        Face(Line(Arches), Line("M23 44 L49 44"), Fill("M31 45 L45 45 L45 53 Q38 62 31 53 Z", red)),
        Face(Fill("M12 25 L60 25 L58 36 Q49 42 41 35 L38 29 L34 29 L31 35 Q23 42 14 36 Z", Palette.DeepNight), Line("M28 49 Q38 53 47 45")),
        Face(Line("M20 23 Q25 19 30 22 M42 22 Q47 19 52 23"), Line("M25 31 L25 34 M47 31 L47 34"), Fill("M36 43 a7 8 0 1 0 0.1 0 Z", ink)),
        Face(Line(Eyes), Line(Frown)),
        Face(Line("M20 30 L30 32 M52 30 L42 32"), Line(Frown), Fill("M20 35 L28 35 L27 56 Q23 61 19 56 Z M44 35 L52 35 L53 56 Q49 61 45 56 Z", water)),
        Rage(Line("M18 24 L30 30 M54 24 L42 30"), Line("M26 35 L26 36 M46 35 L46 36"), Line(Frown)),
        Face(Line("M19 33 L30 33 M42 33 L53 33"), Fill("M33 46 a5 5 0 1 0 0.1 0 Z", ink), Line("M52 6 L64 6 L53 17 L65 17", Palette.SeaGreen)),
        Face(Line(Arches), Line("M29 47 Q36 52 43 47"), Fill("M17 38 a6 4.5 0 1 0 0.1 0 Z M55 38 a6 4.5 0 1 0 0.1 0 Z", blush)),
        Face(Line(Eyes), Line("M23 50 L28 46 L34 50 L40 46 L46 50"), Fill("M59 9 Q50 24 59 26 Q68 24 59 9 Z", water)),
        Face(Line("M20 27 L29 36 M29 27 L20 36 M43 27 L52 36 M52 27 L43 36"), Line("M24 50 Q30 44 36 50 Q42 56 48 50")),
        Face(Line("M19 22 L30 25 M42 21 Q48 17 54 21"), Line("M26 32 L26 35 M48 29 L48 32"), Line(Flat)),
        Face(Line("M25 29 L25 33 M42 31 Q47 27 52 31"), Line("M34 43 Q41 45 35 48 Q41 51 34 54"), Fill("M59 50 Q48 43 51 37 Q55 33 59 38 Q63 33 67 37 Q70 43 59 50 Z", red)),
        Face(Fill(Star(24, 30, 9) + Star(48, 30, 9), red), Fill(Grin, ink), Fill("M25 43 L47 43 L46 48 L26 48 Z", white)),
        [Fill("M36 65 Q4 42 8 23 Q12 8 26 11 Q33 13 36 21 Q39 13 46 11 Q60 8 64 23 Q68 42 36 65 Z", red), Line("M18 27 Q18 19 25 18", white)],
        [Fill("M8 34 L20 34 L20 63 L8 63 Z", Palette.SeaGreen), Fill("M23 35 L34 22 L35 8 Q45 6 45 18 L43 29 L60 29 Q66 31 64 37 Q66 42 62 45 Q63 51 59 53 Q60 61 53 62 L31 62 L23 58 Z", Palette.Gold), Line("M50 38 L62 38 M49 46 L60 46 M48 54 L57 54", Palette.Amber)],
        [Line("M36 4 L36 12 M36 58 L36 68", Palette.Amber), Fill("M22 12 L50 12 L50 17 L22 17 Z M22 54 L50 54 L50 59 L22 59 Z", Palette.Amber), Fill("M22 17 L50 17 Q66 35 50 54 L22 54 Q6 35 22 17 Z", red), Fill("M36 24 Q46 35 43 42 Q36 50 29 42 Q26 35 36 24 Z", Palette.Gold)],
        [Fill("M6 36 Q24 12 48 32 L66 18 L62 36 L66 54 L48 40 Q24 60 6 36 Z", Palette.SeaGreen), Fill("M20 30 a4 4 0 1 0 0.1 0 Z", Palette.DeepNight), Line("M31 27 Q37 36 31 45", white)],
        [Fill("M34 6 L34 44 L10 44 Z", white), Fill("M39 14 L60 44 L39 44 Z", Palette.Gold), Fill("M6 48 L66 48 L56 64 L16 64 Z", new SKColor(0xB5, 0x6B, 0x3A))],
        [Fill("M42 6 Q10 10 10 38 Q12 66 42 66 Q56 66 64 54 Q36 56 32 34 Q30 18 42 6 Z", Palette.Gold), Fill(Star(54, 22, 9), Palette.WarmWhite)],
        [Fill(Star(36, 39, 33), Palette.Gold), Line("M29 35 L29 38 M43 35 L43 38 M30 46 Q36 50 42 46")],
        [Fill("M4 62 Q8 16 40 14 Q62 14 64 32 Q56 26 49 32 Q42 40 52 50 L68 54 L68 62 Z", water), Line("M16 52 Q20 26 40 23", white)],
        [Fill("M10 30 L62 30 L62 64 L10 64 Z", red), Fill("M6 20 L66 20 L66 32 L6 32 Z", red.Towards(white, 0.2f)), Fill("M31 20 L41 20 L41 64 L31 64 Z", Palette.Gold), Line("M36 19 Q14 16 21 7 Q29 3 36 19 Q43 3 51 7 Q58 16 36 19", Palette.Gold)],
    ];

    public static void Add(PackageDraft package)
    {
        // Names count from 1 with two digits: the first row becomes emoji01obj0, the last
        // emoji27obj0.
        for (var i = 0; i < all.Length; i++)
        {
            // The closure needs its own copy. All passes of a for loop share one i, so a closure
            // reading all[i] after the loop would find 27, past the end.
            var strokes = all[i];
            package.Picture(string.Create(CultureInfo.InvariantCulture, $"emoji{i + 1:00}obj0"), () => Draw(strokes));
        }
    }

    private static byte[] Draw(Stroke[] strokes) => Picture.Draw(Size, Size, canvas =>
    {
        foreach (var stroke in strokes)
        {
            using var path = SKPath.ParseSvgPathData(stroke.Outline);
            // Round caps add 2.25 at either end: an eye from 29 to 33 becomes 8.5 high, and a line
            // one unit long shows as a dot. Fills ignore the stroke settings.
            using var paint = new SKPaint
            {
                IsAntialias = true,
                Color = stroke.Colour,
                Style = stroke.IsLine ? SKPaintStyle.Stroke : SKPaintStyle.Fill,
                StrokeWidth = 4.5f,
                StrokeCap = SKStrokeCap.Round,
                StrokeJoin = SKStrokeJoin.Round,
            };
            canvas.DrawPath(path, paint);
        }
    });

    /// <summary>
    /// The amber disc reaches from 6 to 70; the golden one covers all but a ring 2.5 wide, and the
    /// parts lie on top.
    /// </summary>
    private static Stroke[] Face(params Stroke[] parts) => [Fill(Disc(32), Palette.Amber), Fill(Disc(29.5f), Palette.Gold), .. parts];

    private static Stroke[] Rage(params Stroke[] parts) => [Fill(Disc(32), red), Fill(Disc(29.5f), Palette.Coral), .. parts];

    private static Stroke Fill(string outline, SKColor colour) => new(outline, colour, false);

    /// <summary>
    /// A static colour cannot be a default value in C#, so null stands for ink.
    /// </summary>
    private static Stroke Line(string outline, SKColor? colour = null) => new(outline, colour ?? ink, true);

    /// <summary>
    /// The arc starts at the top and ends 0.1 beside its start, because an arc whose ends coincide
    /// is not drawn. Radius 32 starts at 36 6 and has its middle near 36 38. Invariant text keeps
    /// the decimal point, as a comma would split 29.5 into two numbers.
    /// </summary>
    private static string Disc(float radius) => FormattableString.Invariant($"M36 {38 - radius} a{radius} {radius} 0 1 0 0.1 0 Z");

    private static string Star(float x, float y, float radius)
    {
        const int points = 5;
        // Ten corners, 36 degrees apart and clockwise from straight up: points at even places,
        // notches at half the reach at odd ones. Star(24, 30, 9) begins at 24 21 and goes on to
        // 26.65 26.36.
        var corners = Enumerable.Range(0, 2 * points).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / points);
            var reach = i % 2 == 0 ? radius : radius * 0.5f;
            return FormattableString.Invariant($"{x + sin * reach:0.##} {y - cos * reach:0.##}");
        });
        return "M" + string.Join(" L", corners) + " Z";
    }

    private readonly record struct Stroke(string Outline, SKColor Colour, bool IsLine);
}
