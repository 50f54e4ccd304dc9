/*
 * Models six creatures out of balls, rods, lathed forms and flat plates, and holds them as
 * finished figures. A builder starts one lump of clay, picks the bone or pair of bones that
 * carries a form, then moves, turns and scales the place where it goes. The handles these calls
 * return add to that same lump, so their results can be dropped and the lump alone goes into the
 * figure. Positions are in the space of the whole body: x to the right, y up from the ground, z
 * ahead. Eyes and TwoHalves add forms that several creatures share.
 */
using System.Numerics;
using Content.Art;
using SkiaSharp;
using static Content.Models.Figure;

namespace Content.Models;

/// <summary>The six creatures of the dark: each in a colour of its own, with a glow that gives it away.</summary>
internal static class Creatures
{
    /// <summary>
    /// The colours must stay above All: static fields are set in the order they are written, and
    /// the builders that fill All read them. Below it they would still be transparent black when
    /// the clay takes them.
    /// </summary>
    private static readonly SKColor abyss = new(0x22, 0x1D, 0x44), bone = new(0xE4, 0xDC, 0xF0);
    /// <summary>
    /// Shining sets alpha to 128, and that alone tells a glowing colour from a plain one: the
    /// crab's spikes have the tint of ember without its glow.
    /// </summary>
    private static readonly SKColor ember = Shining(Palette.Coral), spark = Shining(new(0xFF, 0xD8, 0x74)), algae = Shining(new(0x6C, 0xF0, 0xDC));

    public static readonly Figure[] All = [Moth("dark_01"), Crab("dark_02"), Jelly("dark_03"), Angler("dark_04"), Crow("dark_05"), Mist("dark_06")];

    /// <summary>Flies to every lamp and puts it out.</summary>
    private static Figure Moth(string name)
    {
        SKColor dark = new(0x7A, 0x2E, 0x6E), light = new(0xB8, 0x4E, 0x9C);
        var clay = new Clay();
        clay.On(Bone.Spine).At(0, 0.62f, 0).Sized(1, 1.15f, 1).Ball(light, 0.3f, 14);
        // Lathe pairs are a radius and a height, listed upwards. With the offset of 0.42 the tip
        // at -0.34 hangs 0.08 above the ground, and the top at 0.16 ends inside the chest.
        clay.Joins(Bone.Pelvis, Bone.Spine).At(0, 0.42f, -0.04f).Lathe(dark, 12, (0, -0.34f), (0.1f, -0.28f), (0.2f, -0.18f), (0.27f, -0.05f), (0.24f, 0.16f));
        clay.On(Bone.Spine).At(0, 0.8f, 0).Lathe(bone, 14, (0.27f, 0), (0.37f, 0.05f), (0.36f, 0.11f), (0.26f, 0.17f));
        clay.On(Bone.Head).At(0, 1.12f, 0.02f).Ball(dark, 0.31f, 14);
        Eyes(clay.On(Bone.Head).At(0, 1.14f, 0.02f), ember, 0.16f, 0.26f, 0.1f);
        foreach (var side in (float[])[-1, 1])
        {
            // The root lies inside the head, 0.26 from the centre of a ball of radius 0.31, and
            // the tip is the very point where the knob sits, so the two must be moved together.
            clay.On(Bone.Crest).Rod(dark, 0.025f, new(side * 0.1f, 1.36f, 0.06f), new(side * 0.34f, 1.74f, 0.16f));
            clay.On(Bone.Crest).At(side * 0.34f, 1.74f, 0.16f).Ball(ember, 0.06f, 8);
        }
        Wing(Bone.LeftArm, -1);
        Wing(Bone.RightArm, 1);
        return new(name, clay);

        // The outlines are written for the right wing, and a scale of -1 on x mirrors them for the
        // left. The offset before that scale needs its own side factor; what is placed through
        // shape is mirrored already.
        void Wing(Bone arm, int side)
        {
            var shape = clay.HeldBy(arm).At(side * 0.2f, 0.76f, -0.14f).Sized(side, 1, 1);
            shape.Plate(light, 0.05f, (0, -0.04f), (0.1f, 0.4f), (0.72f, 0.82f), (0.98f, 0.56f), (0.8f, 0.08f));
            shape.Plate(dark, 0.05f, (0, 0.02f), (0.72f, 0.02f), (0.74f, -0.3f), (0.42f, -0.52f), (0.08f, -0.3f));
            shape.At(0.64f, 0.46f, 0).Sized(1, 1, 0.3f).Ball(abyss, 0.19f, 12);
            // Smaller than the dark spot but thicker: its half depth is 0.9 * 0.1 = 0.09 against
            // 0.3 * 0.19 = 0.057, so it breaks through on both faces.
            shape.At(0.64f, 0.46f, 0).Sized(1, 1, 0.9f).Ball(ember, 0.1f, 10);
        }
    }

    /// <summary>Snips the ropes of boats.</summary>
    private static Figure Crab(string name)
    {
        SKColor dark = new(0x7E, 0x22, 0x2C), light = new(0xC8, 0x3A, 0x3E);
        var clay = new Clay();
        var shell = clay.On(Bone.Spine);
        TwoHalves(shell.At(0, 0.42f, 0).Sized(1.5f, 0.74f, 1.1f), light, abyss, 0.46f, -14);
        // The square of i bends the row into an arch: the middle spike sits at 0.7, the outermost
        // at 0.7 - 0.035 * 4 = 0.56, leaning outwards by 28 degrees.
        for (var i = -2; i <= 2; i++) shell.At(i * 0.24f, 0.7f - 0.035f * i * i, -0.06f).Turned(z: -i * 14).Lathe(Palette.Coral, 5, (0.085f, -0.04f), (0, 0.24f));
        foreach (var side in (float[])[-1, 1])
        {
            clay.On(Bone.Head).Rod(dark, 0.03f, new(side * 0.17f, 0.66f, 0.32f), new(side * 0.2f, 0.98f, 0.42f));
            clay.On(Bone.Head).At(side * 0.2f, 1.02f, 0.42f).Ball(spark, 0.11f, 10);
            clay.On(Bone.Head).At(side * 0.2f, 1.02f, 0.515f).Sized(0.5f, 1, 0.4f).Ball(abyss, 0.06f, 8);
            var legs = clay.HeldBy(side > 0 ? Bone.RightThigh : Bone.LeftThigh);
            for (var leg = 0; leg < 3; leg++)
            {
                // Knees are 0.26 apart and hips 0.2, so the legs fan out: hips at z 0.16, -0.04
                // and -0.24, knees at 0.24, -0.02 and -0.28. The shin drops 0.42 from a knee at
                // 0.42, which sets the foot on the ground.
                var knee = new Vector3(side * 0.88f, 0.42f, 0.24f - leg * 0.26f);
                legs.Rod(dark, 0.05f, new(side * 0.5f, 0.36f, 0.16f - leg * 0.2f), knee);
                legs.Rod(dark, 0.035f, knee, knee + new Vector3(side * 0.12f, -0.42f, 0));
            }
        }
        Claw(Bone.LeftArm, -1, 1);
        Claw(Bone.RightArm, 1, 1.3f);
        return new(name, clay);

        void Claw(Bone arm, int side, float size)
        {
            var claw = clay.HeldBy(arm).At(side * 0.56f, 0.44f, 0.26f);
            claw.Rod(dark, 0.07f, new(side * -0.4f, 0.18f, -0.26f), default); // from the joint, inside the shell until a blow lifts the arm
            claw.Rod(dark, 0.07f, default, new(side * 0.24f, 0.16f, 0.22f));
            // Size scales the hand about its own centre and leaves the rods alone. The end of the
            // forearm lies within the palm even at size 1, which hides the joint.
            var hand = claw.At(side * 0.28f, 0.26f, 0.26f).Sized(side * size, size, size);
            hand.Sized(0.9f, 1, 0.6f).Ball(Palette.Coral, 0.2f, 12);
            hand.Plate(Palette.Coral, 0.14f, (-0.02f, 0.1f), (0.02f, 0.46f), (0.22f, 0.3f), (0.2f, 0.06f));
            hand.Plate(light, 0.14f, (-0.17f, 0.06f), (-0.2f, 0.28f), (-0.08f, 0.42f), (-0.06f, 0.1f));
        }
    }

    /// <summary>Drifts ashore in the fog and hums until all who hear it sleep.</summary>
    private static Figure Jelly(string name)
    {
        SKColor dark = new(0x1C, 0x6E, 0x8C), light = new(0x2C, 0xA2, 0xB8);
        var clay = new Clay();
        var bell = clay.On(Bone.Head);
        bell.At(0, 0.95f, 0).Lathe(light, 18, (0.5f, -0.02f), (0.6f, 0.06f), (0.59f, 0.2f), (0.53f, 0.36f), (0.38f, 0.54f), (0.2f, 0.63f), (0, 0.66f));
        bell.At(0, 0.95f, 0).Lathe(algae, 18, (0.56f, -0.07f), (0.625f, 0), (0.61f, 0.07f));
        Eyes(bell.At(0, 1.2f, 0.1f), spark, 0.17f, 0.44f, 0.085f);
        for (var i = 0; i < 6; i++) bell.At(MathF.Cos(i) * 0.33f, 1.46f + 0.03f * (i % 2), MathF.Sin(i) * 0.33f).Ball(algae, 0.045f, 8);
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / 7);
            var place = new Vector3(cos * 0.34f, 0, sin * 0.34f);
            // Those in front reach out, the others tread the water.
            var isRight = cos > 0;
            // The bound of -0.1 leaves a margin for the first arm, whose sine is 0 and which
            // counts as front. Arms 0 and 1 go to the right arm, 2 and 3 to the left arm, 4 and 5
            // to the left thigh, 6 to the right thigh.
            var arms = clay.HeldBy(sin > -0.1f ? isRight ? Bone.RightArm : Bone.LeftArm : isRight ? Bone.RightThigh : Bone.LeftThigh).At(0, 0.92f, 0);
            for (var joint = 0; joint < 4; joint++)
            {
                // Four steps of 0.2 lead from 0.92 down to 0.12, so the tips float above the
                // ground. The sine keeps the distance from the axis between 0.27 and 0.41, and
                // adding i shifts the wave so that the arms curl differently.
                var next = new Vector3(cos * (0.34f + 0.07f * MathF.Sin(joint * 2.2f + i)), -0.2f * (joint + 1), sin * (0.34f + 0.07f * MathF.Sin(joint * 2.2f + i)));
                arms.Rod(joint % 2 == 0 ? light : dark, 0.07f - joint * 0.012f, next, place, 5);
                // The next piece starts where this one ended, which keeps the arm unbroken; after
                // the loop the same point carries the glowing tip.
                place = next;
            }
            arms.At(place.X, place.Y, place.Z).Ball(algae, 0.045f, 8);
        }
        return new(name, clay);
    }

    /// <summary>Carries a stolen light and swallows who follows it.</summary>
    private static Figure Angler(string name)
    {
        SKColor skin = new(0x3E, 0x7A, 0x3C), belly = new(0x8C, 0xB8, 0x4E);
        var clay = new Clay();
        var body = clay.On(Bone.Spine).At(0, 0.7f, 0);
        // The tilt and scale apply to this handle alone. The body handle stays upright, so mouth,
        // teeth and eyes are placed in an untilted frame.
        TwoHalves(body.Turned(x: 12).Sized(1.05f, 1, 1), skin, belly, 0.56f, -16);
        body.At(0, -0.1f, 0.36f).Sized(1.5f, 0.62f, 1).Ball(abyss, 0.28f, 14);
        for (var i = -3; i <= 3; i++)
        {
            // Squares of i bend the row round the mouth: at i = 3 a tooth sits 0.144 further back
            // and 0.072 lower than the middle one.
            body.At(i * 0.105f, 0.06f - 0.008f * i * i, 0.61f - 0.016f * i * i).Turned(x: 180).Lathe(bone, 4, (0.05f, 0), (0, 0.15f));
            // Even steps give three lower teeth, at -2, 0 and 2. In the middle the upper tip ends
            // at -0.09 and the lower one at -0.13, so a gap of 0.04 stays open.
            if (i % 2 == 0) body.At(i * 0.105f, -0.28f + 0.01f * i * i, 0.58f - 0.016f * i * i).Lathe(bone, 4, (0.05f, 0), (0, 0.15f));
        }
        Eyes(body.At(0, 0.27f, 0), spark, 0.25f, 0.46f, 0.11f);
        foreach (var side in (float[])[-1, 1])
        {
            // Mirroring on x reverses turns about y and z, so both angles carry the side factor;
            // without it the fins would not match.
            clay.HeldBy(side > 0 ? Bone.RightArm : Bone.LeftArm).At(side * 0.55f, 0.66f, -0.1f).Turned(y: side * 40, z: -side * 12).Sized(side, 1, 1).Plate(belly, 0.05f, (0, -0.12f), (0, 0.14f), (0.34f, 0.26f), (0.4f, -0.08f));
            clay.HeldBy(side > 0 ? Bone.RightFoot : Bone.LeftFoot).At(side * 0.2f, 0.07f, 0.12f).Sized(1, 0.6f, 1.5f).Ball(belly, 0.14f, 10);
        }
        clay.On(Bone.Tail).At(0, 0.8f, -0.52f).Turned(y: 90).Plate(belly, 0.05f, (0, -0.1f), (0, 0.12f), (0.36f, 0.4f), (0.36f, -0.32f));
        var lure = clay.On(Bone.Crest).At(0, 1.2f, 0.06f);
        lure.Rod(skin, 0.035f, default, new(0, 0.36f, 0.1f));
        // Starts where the first rod ends, and ends 0.117 from the centre of the light, inside its
        // radius of 0.14.
        lure.Rod(skin, 0.03f, new(0, 0.36f, 0.1f), new(0, 0.46f, 0.4f));
        lure.At(0, 0.36f, 0.46f).Ball(spark, 0.14f, 12);
        return new(name, clay);
    }

    /// <summary>Steals what shines, candles first.</summary>
    private static Figure Crow(string name)
    {
        SKColor dark = new(0x2E, 0x28, 0x4C), light = new(0x5C, 0x52, 0x8A);
        var clay = new Clay();
        clay.Joins(Bone.Pelvis, Bone.Spine).At(0, 0.2f, 0).Lathe(dark, 14, (0.16f, 0), (0.3f, 0.07f), (0.38f, 0.2f), (0.385f, 0.38f), (0.32f, 0.56f), (0.2f, 0.74f));
        clay.On(Bone.Spine).At(0, 0.42f, 0.14f).Sized(0.9f, 1.2f, 1).Ball(light, 0.28f, 14);
        clay.On(Bone.Head).At(0, 1.08f, 0.02f).Ball(dark, 0.34f, 16);
        for (var i = -1; i <= 1; i++) clay.On(Bone.Crest).At(i * 0.1f, 1.36f, -0.06f).Turned(x: -24, z: -i * 26).Lathe(dark, 5, (0.08f, -0.04f), (0, 0.32f));
        // A quarter turn would point the beak straight ahead; the 6 degrees beyond it tip the beak
        // slightly down.
        clay.On(Bone.Head).At(0, 1.03f, 0.3f).Turned(x: 96).Lathe(Palette.Gold, 6, (0.14f, 0), (0.09f, 0.2f), (0, 0.46f));
        Eyes(clay.On(Bone.Head).At(0, 1.14f, 0.02f), ember, 0.17f, 0.27f, 0.09f);
        foreach (var side in (float[])[-1, 1])
        {
            clay.HeldBy(side > 0 ? Bone.RightCalf : Bone.LeftCalf).Rod(Palette.Gold, 0.03f, new(side * 0.13f, 0.02f, 0.02f), new(side * 0.13f, 0.26f, 0));
            clay.HeldBy(side > 0 ? Bone.RightFoot : Bone.LeftFoot).At(side * 0.13f, 0, 0.08f).Box(Palette.Gold, 0.14f, 0.04f, 0.24f);
        }
        // It begins at its joint, deep in the body, so that no motion parts them.
        clay.On(Bone.Tail).At(0, 0.64f, -0.12f).Turned(x: 52).Plate(abyss, 0.06f, (-0.07f, 0), (0.07f, 0), (0.2f, -0.84f), (-0.2f, -0.84f));
        Wing(Bone.LeftArm, -1);
        Wing(Bone.RightArm, 1);
        return new(name, clay);

        void Wing(Bone arm, int side)
        {
            var shape = clay.HeldBy(arm).At(side * 0.28f, 0.78f, -0.04f).Sized(side, 1, 1);
            // The feathers fan from 30 over 6 and -18 to -42 degrees. Each lies 0.03 behind the
            // one before, because overlapping plates at one depth would have faces in the same
            // plane.
            for (var feather = 0; feather < 4; feather++)
                shape.At(0, -0.02f * feather, -0.03f * feather).Turned(z: 30 - feather * 24).Plate(feather % 2 == 0 ? light : dark, 0.05f, (0, -0.1f), (0, 0.1f), (0.62f, 0.12f), (0.78f, 0), (0.62f, -0.1f));
        }
    }

    /// <summary>The fog itself, when nobody has looked at it for too long.</summary>
    private static Figure Mist(string name)
    {
        SKColor pale = new(0xD6, 0xDA, 0xF4), grey = new(0xA2, 0xA8, 0xD8);
        var clay = new Clay();
        // Ends at height 0.5, while the pale form that follows begins at 0.42. Both are tied to
        // the spine as well, and the overlap helps to keep the waist closed when the body bends.
        clay.Joins(Bone.Pelvis, Bone.Spine).Lathe(grey, 14, (0.2f, 0.1f), (0.46f, 0.2f), (0.47f, 0.34f), (0.42f, 0.5f));
        clay.Joins(Bone.Spine, Bone.Head).Lathe(pale, 16, (0.44f, 0.42f), (0.4f, 0.62f), (0.41f, 0.8f), (0.46f, 1.02f), (0.46f, 1.2f), (0.4f, 1.4f), (0.3f, 1.55f), (0.17f, 1.65f), (0, 1.69f));
        var head = clay.On(Bone.Head);
        // Reaches z 0.33 + 0.6 * 0.29 = 0.504, beyond the hood's radius of 0.46, so the dark face
        // shows in front of it.
        head.At(0, 1.13f, 0.33f).Sized(0.92f, 1, 0.6f).Ball(abyss, 0.29f, 18);
        Eyes(head.At(0, 1.17f, 0.18f), algae, 0.125f, 0.3f, 0.075f);
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / 7);
            // Turned upside down, a tip of length 0.2 from height 0.2 just meets the ground.
            clay.HeldBy(cos > 0 ? Bone.RightThigh : Bone.LeftThigh).At(cos * 0.38f, 0.2f, sin * 0.38f).Turned(x: 180).Lathe(grey, 5, (0.14f, -0.08f), (0, 0.2f));
        }
        Arm(Bone.LeftArm, -1);
        Arm(Bone.RightArm, 1);
        return new(name, clay);

        // This handle is not mirrored, so x offsets carry the side themselves. The fingers spread
        // evenly to both sides of the palm and need no mirroring.
        void Arm(Bone bone, int side)
        {
            var arm = clay.HeldBy(bone).At(side * 0.38f, 0.84f, 0.04f);
            arm.Rod(pale, 0.12f, default, new(side * 0.26f, 0.06f, 0.26f), 7);
            arm.At(side * 0.26f, 0.06f, 0.26f).Ball(pale, 0.16f, 12);
            for (var finger = -1; finger <= 1; finger++) arm.At(side * 0.26f + finger * 0.09f, 0.02f, 0.36f).Turned(x: 130, z: -finger * 16).Lathe(grey, 5, (0.055f, 0), (0, 0.2f));
        }
    }

    /// <summary>A ball of two colours that meet at an angle above its middle.</summary>
    private static void TwoHalves(Clay clay, SKColor above, SKColor below, float radius, float degrees)
    {
        // Both arcs include their ends, so the lower half stops on the same ring where the upper
        // one starts. For a radius of 0.56 and -16 degrees that seam lies 0.154 below the middle.
        clay.Lathe(below, 18, Arc(-90, degrees)).Lathe(above, 18, Arc(degrees, 90));

        (float, float)[] Arc(float from, float to) => [.. Enumerable.Range(0, 7).Select(i =>
        {
            var (sin, cos) = MathF.SinCos((from + (to - from) * i / 6) * Engine.MathX.Degree);
            // Rounding can bring the cosine at 90 degrees slightly below zero; the limit keeps the
            // pole on the axis.
            return (MathF.Max(0, cos * radius), sin * radius);
        })];
    }

    /// <summary>Two shining eyes in front of a head's middle.</summary>
    private static void Eyes(Clay head, SKColor colour, float aside, float ahead, float size)
    {
        foreach (var side in (float[])[-1, 1])
        {
            head.At(side * aside, 0, ahead).Turned(z: side * 16).Sized(1, 0.8f, 0.5f).Ball(colour, size, 12);
            // The pupil must stand out from the eye: it reaches 0.42 + 0.25 = 0.67 sizes ahead,
            // the eyeball 0.5. Half as wide as it is high, it looks like an upright slit.
            head.At(side * aside, -0.01f, ahead + size * 0.42f).Sized(0.5f, 1, 0.5f).Ball(abyss, size * 0.5f, 6);
        }
    }
}
