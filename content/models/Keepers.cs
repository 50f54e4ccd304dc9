/*
 * Builds the twenty-four player figures from code: six makers, each run for four dresses. When the
 * class is first used, All walks the table of makers, calls each with a name and a dress index,
 * and adds the sky colour for its portraits; Get only searches that finished array. A maker picks
 * its colours by dress, starts a new Clay, lets Coat, Arms and Head lay the shared body, and then
 * adds what sets its silhouette apart. Positions given straight to a bone are those of the resting
 * body, while pieces hung on a variable such as head are placed from there.
 */
using System.Numerics;
using Content.Art;
using SkiaSharp;
using static Content.Models.Figure;

namespace Content.Models;

/// <summary>The keepers of the player: six figures, each with a silhouette of its own, in four dresses.</summary>
internal static class Keepers
{
    /// <summary>
    /// Static fields are set from top to bottom, and All already runs the makers, which read these
    /// colours. Moved below All, they would still be empty when the figures are built; the table of
    /// figures must stay above it for the same reason.
    /// </summary>
    private static readonly SKColor wood = new(0x8A, 0x54, 0x36), darkWood = new(0x5C, 0x36, 0x2A), leather = new(0x6B, 0x46, 0x38);

    /// <summary>Each figure with what its portraits stand out from, and with its numbers, one for each dress.</summary>
    private static readonly (Func<string, int, Figure> Make, SKColor Sky, int[] Numbers)[] figures =
    [
        (Hat, new(0xF2, 0xA6, 0x5A), [1, 7, 13, 19]),
        (Cloak, new(0x4E, 0xB8, 0xC4), [2, 8, 14, 20]),
        (Lantern, new(0xE8, 0x86, 0x92), [3, 9, 15, 21]),
        (Hammer, new(0x5F, 0xB8, 0x98), [4, 10, 16, 22]),
        (Kite, new(0x5E, 0x92, 0xDC), [5, 11, 17, 23]),
        (Drum, new(0x8E, 0x7C, 0xD8), [6, 12, 18, 24]),
    ];

    /// <summary>
    /// Index pairs each number with its position in Numbers, and that position is the dress: 14 is
    /// third in the row of Cloak, so it is Cloak in dress 2. Sorting by number then mixes the
    /// figures, so that All[13] is keeper_14.
    /// </summary>
    public static readonly Figure[] All =
    [
        .. from figure in figures
        from dress in figure.Numbers.Index()
        orderby dress.Item
        select figure.Make(NameOf(dress.Item), dress.Index) with { Sky = figure.Sky },
    ];

    /// <param name="number">As tables name it, for instance 8 for keeper_08.</param>
    public static Figure Get(int number) => Array.Find(All, figure => figure.Name == NameOf(number)) ?? throw new InvalidOperationException($"there is no keeper {number}");

    /// <summary>
    /// Both All and Get take names from here, so they cannot drift apart. A number outside 1 to 24
    /// still gets a name, but no figure bears it, and Get throws.
    /// </summary>
    private static string NameOf(int number) => FormattableString.Invariant($"keeper_{number:00}");

    /// <summary>The fisher under a straw hat wider than she is high.</summary>
    private static Figure Hat(string name, int dress)
    {
        // The position in each list is the dress, so colours that belong together stand at the
        // same position: dress 1 joins robe 0x5C9E4E to band 0x3C6FA8.
        var (robe, band) = (Pick(dress, 0x2FA7A0, 0x5C9E4E, 0xD9698A, 0x5878C8), Pick(dress, 0xFF6B5E, 0x3C6FA8, 0x7A4FB0, 0xF08A3C));
        var (skin, hair) = (Pick(dress, 0xFFD9B8, 0xE8AE82, 0xB07452, 0xFFD9B8), Pick(dress, 0x4A2C2A, 0x2B2030, 0x2B2030, 0xC86A3A));
        SKColor straw = new(0xF4, 0xC8, 0x6A);
        var clay = new Clay();
        Coat(clay, robe, Palette.WarmWhite, leather);
        Arms(clay, robe, skin);
        clay.On(Bone.Spine).At(0, 0.44f, 0).Lathe(band, 14, (0.252f, 0), (0.25f, 0.05f));
        var head = clay.On(Bone.Head).At(0, 1, 0);
        Head(head, skin);
        head.At(0, 0, -0.08f).Lathe(hair, 14, (0.2f, -0.29f), (0.32f, -0.2f), (0.395f, -0.02f), (0.37f, 0.18f));
        foreach (var side in (float[])[-1, 1])
        {
            // Each braid is two overlapping balls of hair; the band sits halfway, as -0.355 is the
            // mean of -0.28 and -0.43, and bulges out of the notch between them.
            head.At(side * 0.32f, -0.28f, 0.1f).Ball(hair, 0.1f, 8);
            head.At(side * 0.33f, -0.43f, 0.12f).Ball(hair, 0.08f, 8);
            head.At(side * 0.325f, -0.355f, 0.11f).Ball(band, 0.068f, 6);
        }
        // The whole hat hangs on this one tilted place, so brim, band and crown lean together.
        var hat = head.At(0, 0.17f, -0.05f).Turned(x: -13);
        // The brim needs an underside of its own, because a triangle shows from one side only;
        // Portraits, for one, drops those that face away.
        hat.Lathe(straw.Towards(wood, 0.35f), 16, (0.3f, -0.02f), (0.77f, -0.05f));
        hat.Lathe(straw, 16, (0.79f, -0.05f), (0.77f, -0.01f), (0.6f, 0.06f), (0.42f, 0.15f));
        // The band overlaps its neighbours: it runs from 0.14 to 0.21, while the brim ends at 0.15
        // and the crown begins at 0.2, so no gap opens.
        hat.Lathe(band, 16, (0.425f, 0.14f), (0.36f, 0.21f));
        hat.Lathe(straw, 16, (0.36f, 0.2f), (0.28f, 0.29f), (0.15f, 0.37f), (0, 0.41f));
        return new(name, clay, 1, "rod");
    }

    /// <summary>The night watch: closed, his cloak is the sea; open, it shows the stars that he keeps for others.</summary>
    private static Figure Cloak(string name, int dress)
    {
        var (outside, robe) = (Pick(dress, 0x3D74C4, 0x9A4FB4, 0xD8574E, 0x2F9A8C), Pick(dress, 0xEDE6F6, 0x5A5EA4, 0x4C4F8E, 0xF0DDB4));
        var (skin, hair) = (Pick(dress, 0xB07452, 0xFFD9B8, 0xE8AE82, 0x8C5844), Pick(dress, 0x2B2030, 0xD8D4E4, 0x6B3B26, 0x2B2030));
        SKColor night = new(0x27, 0x22, 0x58);
        var clay = new Clay();
        Coat(clay, robe, Palette.Gold, night);
        Arms(clay, outside, skin);
        var head = clay.On(Bone.Head).At(0, 1.02f, 0);
        Head(head, skin);
        head.At(0, 0.07f, -0.05f).Sized(1.1f, 1, 1.06f).Lathe(hair, 14, (0.335f, 0.04f), (0.335f, 0.14f), (0.24f, 0.27f), (0, 0.35f));
        head.At(0, -0.06f, -0.1f).Sized(1.1f, 1, 1).Lathe(hair, 14, (0.27f, -0.06f), (0.33f, 0.04f), (0.34f, 0.16f));
        clay.On(Bone.Crest).At(0.02f, 1.32f, 0.02f).Turned(x: 20, z: -30).Lathe(hair, 8, (0.1f, -0.04f), (0.06f, 0.1f), (0, 0.2f));
        clay.On(Bone.Spine).At(0, 0.68f, 0.14f).Ball(Shining(Palette.Gold), 0.06f, 10);
        // The cloth hangs on the tail bone and the collar below on the spine, so the cloak can
        // swing while the collar stays with the body.
        var cloak = clay.On(Bone.Tail).At(0, 0.74f, 0);
        Drape(cloak, outside, night, (0.2f, 0.04f), (0.39f, -0.13f), (0.54f, -0.34f), (0.7f, -0.59f));
        // Here the two colours change places, so the collar shows the lining where the cloak shows
        // its outer colour.
        Drape(clay.On(Bone.Spine).At(0, 0.74f, 0), night, outside, (0.55f, 0.36f), (0.22f, -0.03f));
        // The fixed seed starts anew for each dress, so all four share one pattern of stars.
        // Height, angle and size are drawn in that order; another order or an extra draw moves the
        // stars.
        var stars = new Random(17);
        for (var i = 0; i < 17; i++)
        {
            // Sides alternate between -1 and 1, and heights fall between -0.2 and -0.56.
            var (height, side) = (-0.2f - 0.36f * stars.NextSingle(), i % 2 * 2 - 1);
            // The angle is counted from straight ahead. It starts at 0.84, beyond the 0.62 where
            // Drape begins its cloth, so no star floats in the opening.
            var (sin, cos) = MathF.SinCos(0.84f + 0.5f * stars.NextSingle());
            // Follows the slope of the cloak: at height -0.56 this gives 0.68, and the cloth
            // between its last two rings is about as wide there. If the rings change, this line
            // must follow.
            var radius = 0.3f - height * 0.68f;
            cloak.At(side * sin * radius, height, cos * radius).Ball(Shining(Palette.Gold), 0.018f + 0.016f * stars.NextSingle(), 4);
        }
        return new(name, clay, 1.04f, "sickle");
    }

    /// <summary>The child with the lantern that hangs higher than she can reach.</summary>
    private static Figure Lantern(string name, int dress)
    {
        var (robe, hood) = (Pick(dress, 0x4A63B8, 0x2F8F7C, 0xB0508C, 0xE0803C), Pick(dress, 0x374B98, 0x22705F, 0x8C3A70, 0xB85C28));
        var fair = Pick(dress, 0xFFD9B8, 0xB07452, 0xFFD9B8, 0xE8AE82);
        var clay = new Clay();
        Coat(clay, robe, Palette.Gold, Palette.WarmWhite.Towards(robe, 0.3f));
        Arms(clay, robe, fair);
        // The lower button comes further forward, to 0.236 instead of 0.2, as the coat widens
        // downwards.
        foreach (var height in (float[])[0.62f, 0.5f]) clay.On(Bone.Spine).At(0, height, 0.2f + (0.62f - height) * 0.3f).Ball(Palette.Gold, 0.032f, 4);
        var head = clay.On(Bone.Head).At(0, 1, 0);
        Head(head, fair);
        // Joined to head and crest, the hood can follow both bones.
        var cap = clay.Joins(Bone.Head, Bone.Crest).At(0, 1.02f, -0.06f).Turned(x: -24);
        cap.Lathe(hood, 16, (0.33f, -0.2f), (0.395f, -0.06f), (0.41f, 0.06f), (0.35f, 0.22f), (0.2f, 0.38f), (0.1f, 0.5f), (0, 0.64f));
        // Placed in the tilted frame of the hood, at the height of its last point, so the ball
        // stays on the tip.
        cap.At(0, 0.64f, 0).Ball(Palette.Gold, 0.06f, 8);
        return new(name, clay, 0.92f, "lantern");
    }

    /// <summary>The smith: broad and bearded, with a hammer as large as his patience.</summary>
    private static Figure Hammer(string name, int dress)
    {
        var (shirt, hair) = (Pick(dress, 0x8C5FC4, 0x3F86C8, 0x4E9A58, 0xC85050), Pick(dress, 0xE86A36, 0x3A2A30, 0xE6E0EC, 0x8A4A28));
        var tan = Pick(dress, 0xE8AE82, 0x8C5844, 0xFFD9B8, 0xB07452);
        var clay = new Clay();
        Coat(clay, shirt, darkWood, leather, 1.28f);
        // The apron is a full ring moved 0.055 towards the front, which brings it out before the
        // body and draws it in behind.
        clay.Joins(Bone.Pelvis, Bone.Spine).At(0, 0, 0.055f).Lathe(wood, 12, (0.355f, 0.25f), (0.31f, 0.38f), (0.28f, 0.47f), (0.235f, 0.6f));
        Arms(clay, shirt, tan, 1.3f);
        var head = clay.On(Bone.Head).At(0, 1, 0.02f);
        Head(head, tan);
        head.At(0, 0.05f, -0.07f).Lathe(hair, 14, (0.3f, -0.24f), (0.385f, -0.06f), (0.39f, 0.1f), (0.28f, 0.29f), (0, 0.37f));
        // This starts from the bone and not from head, so its height is counted from the ground:
        // 1.41 is just under the top of the hair, 1 + 0.05 + 0.37.
        clay.On(Bone.Crest).At(0, 1.41f, -0.1f).Ball(hair, 0.14f, 10);
        head.At(0, -0.34f, 0.17f).Turned(x: -6).Sized(1, 1, 0.72f).Lathe(hair, 12, (0.02f, -0.2f), (0.13f, -0.1f), (0.21f, 0.04f), (0.24f, 0.15f), (0.14f, 0.2f));
        head.At(0, 0.02f, -0.04f).Turned(x: -12).Lathe(Palette.Gold, 14, (0.4f, 0.1f), (0.39f, 0.17f));
        return new(name, clay, 1.08f, "hammer");
    }

    /// <summary>The youngest, who reads the wind from a kite.</summary>
    private static Figure Kite(string name, int dress)
    {
        var (hem, scarf) = (Pick(dress, 0x4F9BE0, 0xE0685A, 0x7A5FC4, 0x2F9A8C), Pick(dress, 0x4ECDC4, 0xFFC857, 0xFF8FA0, 0xF08A3C));
        var (tan, hair) = (Pick(dress, 0xE8AE82, 0xFFD9B8, 0x8C5844, 0xFFD9B8), Pick(dress, 0x5A342C, 0xC86A3A, 0x2B2030, 0x4A2C2A));
        SKColor shirt = new(0xF6, 0xF0, 0xDE);
        var clay = new Clay();
        Coat(clay, shirt, hem, hem);
        Arms(clay, shirt, tan);
        clay.On(Bone.Spine).At(0, 0.68f, 0).Lathe(scarf, 12, (0.18f, 0), (0.225f, 0.05f), (0.17f, 0.11f));
        // Turning by side spreads the two ends outwards, and their uneven lower corners keep them
        // from looking like one board. They hang on the tail bone, so they can flutter apart from
        // the ring around the neck.
        foreach (var side in (float[])[-1, 1]) clay.On(Bone.Tail).At(side * 0.07f, 0.7f, -0.16f).Turned(x: 24, z: side * 9).Plate(scarf, 0.04f, (-0.07f, -0.42f), (-0.05f, 0), (0.05f, 0), (0.07f, -0.38f));
        var head = clay.On(Bone.Head).At(0, 1.02f, 0);
        Head(head, tan);
        head.At(0, 0.05f, -0.06f).Lathe(hair, 14, (0.3f, -0.22f), (0.38f, -0.06f), (0.385f, 0.1f), (0.27f, 0.29f), (0, 0.38f));
        foreach (var side in (float[])[-1, 1])
        {
            head.At(side * 0.36f, 0.24f, -0.06f).Ball(hair, 0.15f, 8);
            head.At(side * 0.28f, 0.19f, -0.04f).Ball(scarf, 0.1f, 6);
        }
        return new(name, clay, 0.92f, "kite");
    }

    /// <summary>The drummer, who calls the others when the dark comes near.</summary>
    private static Figure Drum(string name, int dress)
    {
        var (coat, cap) = (Pick(dress, 0xF08A3C, 0x4A7AC8, 0x8C5FC4, 0x3F9A7C), Pick(dress, 0xFF6B5E, 0xFFC857, 0x4ECDC4, 0xE0685A));
        var skin = Pick(dress, 0x8C5844, 0xE8AE82, 0xFFD9B8, 0xB07452);
        var clay = new Clay();
        Coat(clay, coat, Palette.WarmWhite, leather, 1.1f);
        Arms(clay, coat, skin, 1.1f);
        var head = clay.On(Bone.Head).At(0, 1.02f, -0.04f);
        Head(head, skin);
        foreach (var side in (float[])[-1, 1]) head.At(side * 0.09f, -0.13f, 0.34f).Turned(z: side * 24).Sized(1.5f, 0.7f, 0.6f).Ball(Palette.WarmWhite, 0.08f, 8);
        head.At(0, 0.1f, -0.03f).Lathe(cap, 16, (0.385f, 0), (0.4f, 0.1f), (0.32f, 0.22f), (0, 0.28f));
        head.At(0, 0.1f, -0.03f).Lathe(Palette.Gold, 16, (0.41f, -0.02f), (0.42f, 0.06f));
        // The minus sign leans each horn away from the middle; without it they would cross above
        // the cap.
        foreach (var side in (float[])[-1, 1]) head.At(side * 0.3f, 0.2f, -0.05f).Turned(z: -side * 32).Lathe(Palette.WarmWhite, 8, (0.1f, 0), (0.06f, 0.2f), (0, 0.42f));
        // Shell, hoops and skin share this tilted, shrunken frame, so their numbers are those of
        // an upright drum around its own middle.
        var drum = clay.On(Bone.Spine).At(0, 0.42f, 0.36f).Turned(x: 30).Sized(0.82f);
        drum.Lathe(cap, 16, (0.36f, -0.16f), (0.42f, 0), (0.36f, 0.16f));
        drum.Lathe(Palette.Gold, 16, (0.385f, 0.13f), (0.385f, 0.2f));
        drum.Lathe(Palette.Gold, 16, (0.385f, -0.2f), (0.385f, -0.13f));
        drum.Lathe(Palette.WarmWhite, 16, (0.34f, 0.2f), (0.33f, 0.215f));
        return new(name, clay, 1.02f, "drumstick", "drumstick");
    }

    /// <summary>
    /// The colours are written without alpha, and the OR makes them opaque: 0x2FA7A0 becomes
    /// 0xFF2FA7A0. That matters, since Portraits leaves a colour with less alpha unlit. A dress
    /// beyond the list throws, so a fifth number in the table needs a fifth colour in each call.
    /// </summary>
    private static SKColor Pick(int dress, params ReadOnlySpan<uint> colours) => new(0xFF000000 | colours[dress]);

    /// <summary>Cloth around the back, seen from both sides: rings from the top down, open in front.</summary>
    private static void Drape(Clay clay, SKColor outside, SKColor inside, params ReadOnlySpan<(float Radius, float Height)> rings)
    {
        const int folds = 12;
        // Each pair of neighbouring rings makes one band of cloth, so fewer than two rings draw
        // nothing.
        for (var ring = 0; ring + 1 < rings.Length; ring++)
        {
            for (var i = 0; i < folds; i++)
            {
                var (a, b, c, d) = (At(rings[ring + 1], i), At(rings[ring], i), At(rings[ring + 1], i + 1), At(rings[ring], i + 1));
                // The same four corners are laid twice, with two corners swapped the second time.
                // That turns the triangles round, so each side of the cloth has its own colour.
                clay.Triangle(inside, a, b, c);
                clay.Triangle(inside, c, b, d);
                clay.Triangle(outside, a, c, b);
                clay.Triangle(outside, c, d, b);
            }
        }

        static Vector3 At((float Radius, float Height) ring, int fold)
        {
            // Half the gap in radians. Angles start at a quarter turn, which is z, the front; the
            // cloth runs from 0.62 past it round the back to 0.62 before it, leaving about 71
            // degrees open.
            const float opening = 0.62f;
            var (sin, cos) = MathF.SinCos(MathF.PI / 2 + opening + (MathF.Tau - 2 * opening) * fold / folds);
            // Even folds stand out by 4 percent and odd ones sink in by as much: 0.7 becomes 0.728
            // or 0.672. With an even number of folds, both front edges stand out alike.
            var radius = ring.Radius * (1 + (fold % 2 == 0 ? 0.04f : -0.04f));
            return new Vector3(cos * radius, ring.Height, sin * radius);
        }
    }
}
