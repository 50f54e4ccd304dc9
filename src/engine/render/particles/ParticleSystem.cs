using System.Numerics;

namespace Engine;

/// <summary>
/// Bears small flat pictures that fly, change and fade: sparks, smoke, light. Each activation begins it anew, and switching
/// it off takes everything away. A pair of numbers says from where to where chance may choose.
/// </summary>
public sealed partial class ParticleSystem : Renderer
{
    private bool isStopped;
    private bool isPaused;
    private bool isByHand;

    /// <summary>How fast it lives: 1 is usual, 0 freezes it.</summary>
    [Stored] public float Speed { get; set; } = 1;

    /// <summary>In units, for the particles that are born from now on.</summary>
    [Stored] public float StartSize { get; set; } = 1;

    /// <summary>So much of its tree's growth is in <see cref="StartSize"/> already: particles grow with the rest of it.</summary>
    public float GrownBy { get; set; } = 1;

    /// <summary>As long as that many live, none is born.</summary>
    [Stored] public int MaxParticles { get; set; } = 1000;

    /// <summary>Shows one tile of the sheet all the time, chosen by its share of the sheet.</summary>
    public float? SheetAt { get; set; }

    /// <summary>Seconds of one round.</summary>
    [Stored] public float Duration { get; set; } = 1;

    [Stored] public float Delay { get; set; }

    [Stored] public bool Loops { get; set; } = true;

    /// <summary>Births a second, besides the bursts.</summary>
    [Stored] public float Rate { get; set; } = 10;

    [Stored] public ParticleBurst[] Bursts { get; set; } = [];

    /// <summary>Whether particles stay where they are when the object moves on.</summary>
    [Stored] public bool InWorld { get; set; }

    /// <summary>How much faster they fall with every second.</summary>
    [Stored] public float Gravity { get; set; }

    /// <summary>In seconds.</summary>
    [Stored] public Vector2 Life { get; set; } = Vector2.One;

    [Stored] public Vector2 StartSpeed { get; set; }

    /// <summary>Factor for <see cref="StartSize"/>.</summary>
    [Stored] public Vector2 StartScale { get; set; } = Vector2.One;

    /// <summary>In degrees.</summary>
    [Stored] public Vector2 StartTurn { get; set; }

    /// <summary>In degrees a second.</summary>
    [Stored] public Vector2 Spin { get; set; }

    [Stored] public Color StartColor { get; set; } = new(1, 1, 1, 1);

    /// <summary>With it, each particle gets a colour between the two.</summary>
    [Stored] public Color? OtherColor { get; set; }

    [Stored] public ParticleShape Shape { get; set; }

    /// <summary>Of the ball or disc.</summary>
    [Stored] public float Radius { get; set; }

    /// <summary>How far the cone opens, in degrees from upright.</summary>
    [Stored] public float Angle { get; set; } = 25;

    [Stored] public Vector3 Box { get; set; } = Vector3.One;

    /// <summary>Factor for the size from birth (0) to death (1).</summary>
    [Stored] public Curve? SizeOverLife { get; set; }

    /// <summary>Factor for the colour from birth (0) to death (1), in order of time.</summary>
    [Stored] public ColorKey[] ColorOverLife { get; set; } = [];

    /// <summary>Width of a particle as a share of its height.</summary>
    [Stored] public float Width { get; set; } = 1;

    /// <summary>Whether particles lie on the ground of the object instead of facing the camera.</summary>
    [Stored] public bool Lies { get; set; }

    [Stored] public int SheetColumns { get; set; } = 1;

    [Stored] public int SheetRows { get; set; } = 1;

    /// <summary>How often a particle's life goes through the sheet.</summary>
    [Stored] public float SheetRounds { get; set; } = 1;

    /// <summary>Equal seeds give equal particles; 0 takes one of its own.</summary>
    [Stored] public int Seed { get; set; }

    private protected override Material[] Plain => PlainMaterials.Sprites;

    private bool HasEnded => count == 0 && (isStopped || !Loops && time >= Duration);

    /// <summary>Goes on after a pause, or begins again after the end.</summary>
    public void Play(bool children = true) => Tell(children, static system =>
    {
        system.isByHand = false;
        if (system.isPaused) system.isPaused = false;
        else if (system.isStopped || system.HasEnded) system.Begin();
    });

    public void Pause(bool children = true) => Tell(children, static system => system.isPaused = true);

    /// <summary>Bears no more particles; those that live go on.</summary>
    public void Stop(bool children = true) => Tell(children, static system => system.isStopped = true);

    /// <summary>Takes all living particles away.</summary>
    public void Clear(bool children = true) => Tell(children, static system => system.Forget());

    /// <summary>Moves it by hand; from then on its own time stands still until it is played or activated again.</summary>
    public void Advance(float seconds)
    {
        isByHand = true;
        Move(seconds * Speed);
    }

    /// <summary>Bears some particles at once.</summary>
    public void Emit(int n)
    {
        for (var i = 0; i < n; i++) Bear(0, 0);
        Arrange();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        isPaused = isByHand = false;
        Forget();
        Begin();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        Forget();
    }

    protected override void WhenDestroyed() => geometry.Dispose();

    private protected override void EachEmission()
    {
        if (!isPaused && !isByHand) Move(Clock.Step * Speed);
    }

    private void Tell(bool children, Action<ParticleSystem> call)
    {
        if (!children)
        {
            call(this);
            return;
        }
        var systems = ListPool<ParticleSystem>.Take();
        Object.GetAllDown(systems);
        foreach (var system in systems) call(system);
        ListPool<ParticleSystem>.Return(systems);
    }
}
