/*
 * Models a sheep from balls and rods on the same bones as the other figures, built once when the
 * class is first used.
 */
using Content.Art;
using SkiaSharp;
using static Content.Models.Figure;

namespace Content.Models;

/// <summary>What a spell turns units into: a small sheep with a lantern for a bell. The client knows its name.</summary>
internal static class Sheep
{
    private static readonly SKColor wool = new(0xFF, 0xF3, 0xDE), face = new(0x5B, 0x46, 0x5E), eye = Shining(SKColors.White);

    /// <summary>
    /// Runs Body at once, so the colours must stay above it.
    /// </summary>
    public static Figure Figure { get; } = new("w_yang_skin", Body()) { HasHands = false };

    private static Clay Body()
    {
        var clay = new Clay();
        var fleece = clay.On(Bone.Spine);
        fleece.At(0, 0.56f, -0.05f).Sized(1, 0.9f, 1.2f).Ball(wool, 0.36f, 14);
        for (var i = 0; i < 14; i++)
        {
            // A step of 2.4 radians, near the golden angle, scatters the tufts without lining them
            // up, while their heights cycle through -0.16, 0 and 0.16.
            var (turn, height) = (i * 2.4f, (i % 3 - 1) * 0.16f);
            fleece.At(MathF.Sin(turn) * 0.3f, 0.6f + height, MathF.Cos(turn) * 0.34f - 0.05f).Ball(wool, 0.15f, 8);
        }
        foreach (var side in (float[])[-1, 1])
        {
            // The right side lies towards x. Front and back leg of a side share one thigh, so they
            // swing together.
            var legs = clay.HeldBy(side > 0 ? Bone.RightThigh : Bone.LeftThigh);
            foreach (var z in (float[])[-0.24f, 0.16f]) legs.Rod(face, 0.055f, new(side * 0.17f, 0, z), new(side * 0.17f, 0.4f, z));
            clay.On(Bone.Head).At(side * 0.26f, 0.86f, 0.36f).Sized(1.5f, 0.6f, 0.7f).Ball(face, 0.09f, 8);
            clay.On(Bone.Head).At(side * 0.1f, 0.88f, 0.64f).Ball(eye, 0.045f, 8);
        }
        clay.On(Bone.Head).At(0, 0.82f, 0.46f).Sized(0.9f, 1, 1.1f).Ball(face, 0.2f, 12);
        clay.On(Bone.Head).At(0, 1, 0.38f).Ball(wool, 0.16f, 8);
        clay.On(Bone.Spine).At(0, 0.5f, 0.5f).Ball(Shining(Palette.Gold), 0.085f, 10);
        return clay;
    }
}
