using System.Numerics;
using Builder;
using Content.Art;
using Content.Island;
using Content.Models;
using Engine;
using zub.Story;
using static Content.Stories.StoryDraft;

namespace Content.Stories;

/// <summary>
/// The first thing that a new keeper sees, told on the home island: the dark comes for its lamps, and a light answers. The
/// animator moves camera and creatures, the timeline does the rest; both begin when the story is shown.
/// </summary>
internal static class FirstLight
{
    /// <summary>When each shot begins, in seconds.</summary>
    private const float Sea = 0, Shore = 7.4f, Dark = 14.4f, Light = 20.8f, Tower = 21.8f, Promise = 28, Over = 33.2f;

    /// <summary>How bright the picture still is when the dark is there, and how much of its colour lies over it.</summary>
    private const float Gloom = 0.72f, Tint = 0.24f;

    /// <summary>What content/lua/Jaxo/ctrl/story/StoryCtrl.lua does at these moments.</summary>
    private const int LampUp = 1, End = 2, DarkFades = 3;

    /// <summary>Each language has its lines from this row of PangBaiConfig on.</summary>
    private static readonly (string Language, int FirstLine)[] languages = [("中文", 101), ("English", 201)];

    private static readonly (float Start, float End)[] lines =
    [
        (Sea + 0.9f, Shore - 0.3f), (Shore + 0.4f, Shore + 3.4f), (Shore + 3.4f, Dark - 0.2f), (Dark + 1.4f, Light - 0.5f), (Light + 1.7f, Promise - 0.3f), (Promise + 0.4f, Over),
    ];

    private static readonly Vector3 lampRoom = Ground.Hill + new Vector3(0, 6.1f, -1.7f);

    public static void AddTo(PackageDraft package)
    {
        var story = new StoryDraft(package, "first_light");
        story.Enter(Keepers.Get(8).ComposeArmed(package), "Watch", new(-0.3f, 0, -3.9f), 192);
        story.Enter(Keepers.Get(9).ComposeArmed(package), "Child", new(-1.75f, 0, -4.1f), 164);
        Rise(Creatures.All[5], "Mist", 1.7f, 184);
        Rise(Creatures.All[0], "Moth", 1, 174);
        Rise(Creatures.All[2], "Jelly", 1.25f, 190);
        story.Shine("Flash", 1, Palette.Gold.Fade(0.9f), lampRoom);
        story.Shine("Ray", 1, Palette.WarmWhite.Fade(0.5f), lampRoom);
        AddWays(story);
        story.Move(Over + 2);
        story.Play(
            Track(At(Sea, Over + 60, new PlayableMainCamera())),
            Track(
                At(Dark, 2, new PlayableBrightness { init_brightness = 1, brightness = Gloom }),
                At(Dark + 2, Light - Dark - 2, new PlayableBrightness { init_brightness = Gloom, brightness = Gloom }),
                At(Light, 0.5f, new PlayableBrightness { init_brightness = Gloom, brightness = 1 })),
            Track(
                At(Dark, 2, Veil(0, Tint)),
                At(Dark + 2, Light - Dark - 2, Veil(Tint, Tint)),
                At(Light, 0.5f, Veil(Tint, 0))),
            // Camera and actors tremble together: the island shakes behind them.
            Track(At(Dark + 0.6f, 2.6f, new PlayableShake { target = "everything", posStrength = new(0.1f, 0.14f, 0), rotStrength = Vector3.Zero, posVibrato = 9, rotVibrato = 1 })),
            Track(At(Light, 1.2f, new PlayableTimeScale { mCurve = new Curve(new CurveKey(0, 0.4f), new CurveKey(1, 1)) })),
            Track(
                At(Dark, Light - Dark, new PlayableAudio { Clip = package.Get<AudioClip>("dark_comes") }),
                At(Light, Promise - Light, new PlayableAudio { Clip = package.Get<AudioClip>("light_answers") })),
            Track(Call(Shore + 3.6f, LampUp), Call(Light + 0.15f, DarkFades), Call(Promise + 0.4f, LampUp), Call(Over, End)));
        foreach (var (language, firstLine) in languages) story.Speak(language, firstLine, lines);
        story.Write();

        static PlayableBloodPanel Veil(float start, float end) => new() { Color = new(0.12f, 0.05f, 0.34f, 1), Start = start, End = end };

        // The sea throws no shadow of what stands in it.
        void Rise(Figure creature, string name, float size, float turn)
        {
            var body = creature.Compose(package);
            story.Enter(body, name, new(0, -9, 0), turn);
            body.Transform.LocalScale = new(size);
            body.GetDown<SkinnedRenderer>(true)!.SharedAll = [package.Get<Material>("story_dark")];
        }
    }

    private static void AddWays(StoryDraft story)
    {
        story.Way("Camera")
            .Glide(Sea, Shore, new(0.9f, 6.4f, -35), new(0.5f, 5.2f, -27.5f), new(7, 0, 0), new(5, 0, 0))
            .Glide(Shore, Dark, new(-1, 1.9f, -12.2f), new(-1, 1.7f, -11.2f), new(6, 0, 0), new(5.5f, 0, 0))
            .Glide(Dark, Tower, new(0.3f, 2.2f, -25.5f), new(0.3f, 1.9f, -24), new(4, 0, 0), new(2.5f, 0, 0))
            .Glide(Tower, Promise, new(0.9f, 5.2f, -15), new(0.6f, 6.8f, -17), new(-7, 0, 0), new(-3, 0, 0))
            .Glide(Promise, Over + 2, new(-1, 1.6f, -11.2f), new(-1, 1.5f, -10.4f), new(5.5f, 0, 0), new(5, 0, 0));
        Emerge(story.Way("Mist"), 0.5f, new(0.3f, -1.7f, -13.5f));
        Emerge(story.Way("Moth"), 1.3f, new(-0.92f, 1.3f, -11));
        Emerge(story.Way("Jelly"), 2, new(1.85f, 0.9f, -11));
        Grow(story.Way("Flash"), 6, 6);
        Grow(story.Way("Ray"), 24, 0.4f);
    }

    /// <summary>Comes out of the sea and waits there until the light has driven it away.</summary>
    private static void Emerge(Way creature, float delay, Vector3 place)
    {
        const float deep = -7;
        creature.Along("position",
            new Curve(new CurveKey(0, place.X)),
            new Curve(new CurveKey(Dark + delay, deep), new CurveKey(Dark + delay + 2.2f, place.Y), new CurveKey(Tower - Way.Cut, place.Y + 0.15f), new CurveKey(Tower, deep)),
            new Curve(new CurveKey(0, place.Z)));
    }

    /// <summary>Bursts open when the light answers, and goes on as a soft glow.</summary>
    private static void Grow(Way glow, float width, float height)
    {
        glow.Along("scale", Burst(width), Burst(height), Burst(1));

        Curve Burst(float size) => new(new CurveKey(Light, 0), new CurveKey(Light + 0.35f, size), new CurveKey(Light + 1, size * 0.45f), new CurveKey(Promise, size * 0.4f), new CurveKey(Promise + Way.Cut, 0));
    }
}
