using System.Numerics;
using Builder;
using Content.Art;
using Content.Island;
using Content.Screens.Stories;
using Engine;
using SkiaSharp;
using zub.config;
using zub.Story;

namespace Content.Stories;

/// <summary>
/// A story while it is put together: an eye, actors, an animator that moves them, and a timeline with all that happens.
/// Animator and timeline begin when the story is shown.
/// </summary>
internal sealed class StoryDraft
{
    /// <summary>In which bubbles come and go.</summary>
    private const float FadeSeconds = 0.25f;

    private readonly PackageDraft package;
    private readonly string name;
    private readonly SceneObject root;
    private readonly List<Way> ways = [];
    private readonly HashSet<string> spoken = [];

    /// <param name="name">The package's name, by which scripts open the story.</param>
    public StoryDraft(PackageDraft package, string name)
    {
        (this.package, this.name, root) = (package, name, SceneObject.Template(name));
        package.Materials("content/stories/materials");
        var eye = SceneObject.Template("Camera", root);
        var camera = eye.Add<Camera>();
        (camera.FieldOfView, camera.Near, camera.Far, camera.Background, camera.Depth) = (46, 0.5f, 260, Palette.Night.ToUi(), 0.5f);
        camera.CullingMask = SceneLayers.OfWorld;
        eye.Add<AudioSource>();
    }

    public static TimelineTrack Track(params TimelineClip[] clips) => new() { Clips = clips };

    public static TimelineClip At(float start, float seconds, ClipAsset clip) => new() { Start = start, Duration = seconds, Clip = clip };

    /// <summary>The scripts do something at this moment, which they know by its number.</summary>
    public static TimelineClip Call(float at, int moment) => At(at, 0.1f, new PlayableFunFrame { callBackIndex = moment });

    /// <param name="part">The name by which ways move it, "Camera" for the eye.</param>
    public void Enter(SceneObject actor, string part, Vector3 place, float turn)
    {
        actor.Name = part;
        actor.Transform.SetParent(root.Transform);
        (actor.Transform.LocalPosition, actor.Transform.LocalEuler) = (place, new(0, turn, 0));
    }

    /// <summary>A light that is not seen until a way gives it a size.</summary>
    public void Shine(string part, float size, SKColor colour, Vector3 place)
    {
        var mesh = $"{name}_{part.ToLowerInvariant()}";
        var spots = new Spots();
        spots.Halo(default, size, colour);
        package.Mesh(mesh, spots.ToMesh());
        var glow = package.Shape(part, root, mesh, "story_glow");
        (glow.Transform.LocalPosition, glow.Transform.LocalScale) = (place, Vector3.Zero);
    }

    /// <summary>A new way, which moves a part that is there.</summary>
    /// <param name="part">An actor or a light by its name, or "Camera".</param>
    public Way Way(string part)
    {
        if (root.Transform.Find(part) == null) throw new InvalidOperationException($"the story has no \"{part}\" yet");
        var way = new Way(part);
        ways.Add(way);
        return way;
    }

    /// <summary>Puts all ways into an animator.</summary>
    public void Move(float length) => Animate(root, "ways", length, [.. ways.SelectMany(way => way.Tracks)]);

    /// <summary>Everything but ways and talk. Clips know the whole story as "everything".</summary>
    public void Play(params TimelineTrack[] tracks)
    {
        var player = root.Add<TimelinePlayer>();
        (player.PlaysAtOnce, player.Bindings, player.Tracks) = (true, [new() { Name = "everything", Target = root.Transform }], tracks);
        foreach (var shake in tracks.SelectMany(track => track.Clips).Select(clip => clip.Clip).OfType<PlayableShake>())
        {
            if (player.Resolve<Transform>(shake.target) == null) throw new InvalidOperationException($"the story has no \"{shake.target}\" to shake, only \"everything\"");
        }
    }

    /// <summary>The lines of one language have a timeline of their own. The scripts show the one that the player reads.</summary>
    /// <param name="firstLine">The row of PangBaiConfig that holds the first line; the others follow it.</param>
    /// <param name="lines">Between two without a pause the bubble stays.</param>
    public void Speak(string language, int firstLine, (float Start, float End)[] lines)
    {
        package.Need("language", language);
        spoken.Add(language);
        package.Need("template", TalkBubble.Name);
        var speech = SceneObject.Template(language, root);
        TalkBubble.ComposeRoot().Transform.SetParent(speech.Transform);
        Animate(speech, $"lines_{firstLine}", lines[^1].End, new ClipTrack
        {
            Path = TalkBubble.Root + "/UIRoot",
            Component = typeof(CanvasGroup).FullName!,
            Field = nameof(CanvasGroup.Alpha),
            Curves = [Fades(lines)],
        });
        var player = speech.Add<TimelinePlayer>();
        player.PlaysAtOnce = true;
        player.Tracks =
        [
            Track([.. lines.Select((line, i) => At(line.Start, line.End - line.Start, new PlayableTalk
            {
                TalkId = firstLine + i,
                SizeDelta = new(TalkBubble.Width, TalkBubble.Height),
                MessageStyle = new FontStyle { Size = 30, FontColor = Palette.WarmWhite.ToUi(), Alignment = 3 },
            }))]),
        ];
        for (var i = 0; i < player.Tracks[0].Clips.Length; i++) package.Need(nameof(PangBaiConfig), $"{firstLine + i}");
        speech.SetActive(false);
    }

    public void Write()
    {
        if (spoken.Count > 0)
        {
            foreach (var silent in package.Words.LanguageNames.Except(spoken)) package.Need("speech in", silent);
        }
        package.Template(root);
    }

    /// <summary>How solid the bubbles are at each moment.</summary>
    private static Curve Fades((float Start, float End)[] lines)
    {
        var keys = new List<CurveKey>();
        foreach (var (start, end) in lines)
        {
            if (keys.Count > 0 && keys[^1].Time == start) keys.RemoveRange(keys.Count - 2, 2);
            else keys.AddRange([new(start, 0), new(start + FadeSeconds, 1)]);
            keys.AddRange([new(end - FadeSeconds, 1), new(end, 0)]);
        }
        return new Curve([.. keys]);
    }

    private void Animate(SceneObject what, string motion, float length, params ClipTrack[] tracks)
    {
        package.Motion($"{name}_{motion}", new AnimatorGraph
        {
            Clips = [new() { Name = name, Length = length, Tracks = [.. tracks] }],
            Layers = [new() { Name = "Base", States = [new() { Name = name, Clip = name }] }],
        });
        what.Add<Animator>().Graph = package.Get<AnimatorGraph>($"{name}_{motion}");
    }
}
