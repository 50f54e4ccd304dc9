using System.Numerics;
using Builder;
using Content.Art;
using Engine;
using SkiaSharp;

namespace Content.Effects;

/// <summary>
/// An effect while it is put together: layers of particles and bodies below one object. Its zero point is the bone or the
/// ground that it belongs to.
/// </summary>
internal sealed class EffectDraft(PackageDraft package, string name)
{
    public SceneObject Root { get; } = SceneObject.Template(name);

    /// <summary>All that is drawn.</summary>
    public IReadOnlyList<Renderer> Parts => Root.GetAllDown<Renderer>(inactive: true);

    /// <summary>Particles that come all at once.</summary>
    public ParticleSystem Burst(string mark, int count, float size, Vector2 life, SKColor colour, SKColor? other = null)
    {
        var system = Layer(mark, size, life, colour, other);
        (system.Loops, system.Rate, system.Bursts) = (false, 0, [new ParticleBurst { Count = count }]);
        system.Shape = ParticleShape.Sphere;
        return system;
    }

    /// <summary>Particles that come one after the other for as long as the effect is shown.</summary>
    public ParticleSystem Stream(string mark, float rate, float size, Vector2 life, SKColor colour, SKColor? other = null)
    {
        var system = Layer(mark, size, life, colour, other);
        system.Rate = rate;
        return system;
    }

    /// <summary>One flat ring on the ground that widens and fades.</summary>
    public ParticleSystem Wave(float size, float seconds, SKColor colour, float delay = 0)
    {
        var wave = Burst("ring", 1, size, new Vector2(seconds), colour);
        (wave.Shape, wave.Lies, wave.Delay) = (ParticleShape.Point, true, delay);
        wave.SizeOverLife = new Curve(new CurveKey(0, 0.2f, 0, 2.2f), new CurveKey(1, 1));
        wave.Transform.LocalPosition = new Vector3(0, 0.06f, 0);
        return wave;
    }

    public MeshRenderer Body(string mesh, string material) => package.Shape(mesh, Root, "fx_" + mesh, "fx_" + material).Get<MeshRenderer>()!;

    /// <summary>Lets a body grow out of nothing whenever the effect begins.</summary>
    public void Opens(SceneObject body, float seconds)
    {
        var size = new Curve(new CurveKey(0, 0, 0, 2.5f / seconds), new CurveKey(seconds, 1));
        package.Motion("opens", new AnimatorGraph
        {
            Clips = [new() { Name = "opens", Length = seconds, Tracks = [new() { Field = "scale", Curves = [size, size, size] }] }],
            Layers = [new() { Name = "Base", States = [new() { Name = "opens", Clip = "opens" }] }],
        });
        body.Add<Animator>().Graph = package.Get<AnimatorGraph>("opens");
    }

    /// <summary>A line between two units; the battle places its ends.</summary>
    public void Line(float width, SKColor colour)
    {
        var line = SceneObject.Template("line", Root).Add<LineRenderer>();
        var material = colour == Palette.WarmWhite ? "band" : "ray";
        (line.Width, line.SharedAll) = (width, [package.Get<Material>("fx_" + material)]);
    }

    private ParticleSystem Layer(string mark, float size, Vector2 life, SKColor colour, SKColor? other)
    {
        var system = SceneObject.Template(mark, Root).Add<ParticleSystem>();
        system.SharedAll = [package.Get<Material>("fx_" + mark)];
        (system.StartSize, system.StartScale, system.Life) = (size, new Vector2(0.7f, 1.2f), life);
        (system.StartColor, system.OtherColor) = (colour.ToUi(), other?.ToUi());
        system.ColorOverLife =
        [
            new ColorKey { Color = new Color(1, 1, 1, 0) },
            new ColorKey { Time = 0.12f, Color = Color.White },
            new ColorKey { Time = 0.5f, Color = new Color(1, 1, 1, 0.8f) },
            new ColorKey { Time = 1, Color = new Color(1, 1, 1, 0) },
        ];
        return system;
    }
}
