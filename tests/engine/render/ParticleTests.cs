/*
 * Plays one particle effect and compares where its particles are, frame by frame. The constructor
 * builds a template, sends it through a package and keeps the system of a copy, so the tests also
 * depend on its settings surviving storage. Film ticks the engine and records the places after
 * each tick; Advance moves the system by a given time without a tick. Exact comparisons between
 * two films rely on the fixed seed.
 */
using System.Numerics;
using Engine.Tests.assets;

namespace Engine.Tests.render;

[Collection("engine")]
public sealed class ParticleTests : PackageFixture
{
    private readonly ParticleSystem system;

    public ParticleTests()
    {
        var root = SceneObject.Template("spark");
        var template = root.Add<ParticleSystem>();
        (template.Seed, template.Duration, template.Rate, template.InWorld) = (7, 0.5f, 40, true);
        (template.Shape, template.Angle, template.Gravity) = (ParticleShape.Cone, 40, 4);
        (template.Life, template.StartSpeed, template.StartScale) = (new Vector2(0.3f, 1), new Vector2(1, 3), new Vector2(0.5f, 1));
        template.Bursts = [new ParticleBurst { Time = 0.1f, Count = 12 }];
        template.OtherColor = new Color(1, 0, 0, 1);
        template.ColorOverLife = [new ColorKey { Color = Color.White }, new ColorKey { Time = 1 }];
        template.SizeOverLife = new Curve(new CurveKey(0, 1), new CurveKey(1, 0));
        var package = Pack("main", "fx.qpk", AssetEntry.Template(root));
        system = ((SceneObject)package.Load("spark", typeof(SceneObject))!).Copy().Get<ParticleSystem>()!;
    }

    [Fact]
    public void An_effect_that_is_shown_again_looks_as_the_first_time()
    {
        var first = Film(30);
        Assert.Contains(first, places => places.Length > 20);
        // These extra ticks let the effect be hidden in the middle of its course, so that a mere
        // continuation would not match the first film.
        Runner.Ticks(8);
        system.Object.SetActive(false);
        Assert.Equal(0, system.Living.Length);
        Runner.Ticks(5);
        system.Object.SetActive(true);

        Assert.Equal(first, Film(30));
    }

    [Fact]
    public void Short_and_long_frames_lead_to_the_same_places()
    {
        system.Bursts = [];
        // One step of 0.94 must end where 94 steps of 0.01 do; the tolerance below allows for
        // rounding in the sums.
        system.Advance(0.94f);
        var once = Places();
        system.Object.SetActive(false);
        system.Object.SetActive(true);
        for (var i = 0; i < 94; i++) system.Advance(0.01f);

        // Zip stops at the shorter list, so the counts have to be compared first.
        Assert.Equal(once.Length, system.Living.Length);
        Assert.All(once.Zip(Places()), pair => Assert.True(Vector3.Distance(pair.First, pair.Second) < 0.001f));
    }

    [Theory]
    [InlineData(1e9f)]
    [InlineData(float.PositiveInfinity)]
    public void A_rate_without_sense_fills_it_at_once(float rate)
    {
        system.Rate = rate;
        // A rate of 1e9 would ask for a hundred million particles in 0.1 seconds; MaxParticles
        // cuts that off.
        system.Advance(0.1f);
        Assert.Equal(system.MaxParticles, system.Living.Length);
    }

    [Fact]
    public void Who_moves_it_by_hand_moves_it_alone()
    {
        Clock.Scale = 1;
        var usual = Film(20, () => system.Advance(1 / 30f));
        system.Object.SetActive(false);
        system.Object.SetActive(true);
        Clock.Scale = 0;
        // With the clock standing still the film is the same as at scale 1, so the ticks add
        // nothing to what Advance does.
        Assert.Equal(usual, Film(20, () => system.Advance(1 / 30f)));

        Clock.Scale = 1;
        // Play hands the system back to the clock, and from then on a plain tick moves it again.
        system.Play();
        Assert.NotEqual(Film(1)[0], Film(1)[0]);
    }

    [Fact]
    public void Speed_0_and_a_pause_freeze_it_until_it_goes_on()
    {
        Runner.Ticks(10);
        system.Speed = 0;
        var frozen = Film(3);
        Assert.Equal(frozen[0], frozen[2]);

        system.Speed = 1;
        system.Pause();
        Assert.Equal(frozen[0], Film(3)[2]);

        system.Play();
        var later = Film(1)[0];
        Assert.NotEqual(frozen[0], later);
        // A restart would also change the places, but it would show fewer particles than the
        // frozen picture.
        Assert.True(later.Length >= frozen[0].Length, "it began anew");
    }

    [Fact]
    public void After_its_end_it_plays_again_and_after_stopping_only_the_living_go_on()
    {
        system.Loops = false;
        // Emission ends after 0.5 seconds and the longest life is 1, so nothing may live beyond
        // 1.5 seconds of effect time.
        Runner.Ticks(60);
        Assert.Equal(0, system.Living.Length);
        system.Play();
        Runner.Ticks(10);
        var living = system.Living.Length;
        Assert.True(living > 10);

        system.Stop();
        Runner.Ticks(5);
        Assert.InRange(system.Living.Length, 1, living);
        Runner.Ticks(60);
        Assert.Equal(0, system.Living.Length);
    }

    [Fact]
    public void A_lower_limit_lets_the_living_go_and_then_holds()
    {
        Runner.Ticks(14);
        var before = system.Living.Length;
        system.MaxParticles = 5;
        Runner.Tick();
        // Still above 5: lowering the limit does not remove those already living.
        Assert.InRange(system.Living.Length, 6, before);
        Runner.Ticks(60);
        // At 40 a second and a mean life of 0.65 about 26 would live, so it is the limit that
        // holds the number at 5.
        Assert.Equal(5, system.Living.Length);
    }

    [Fact]
    public void Particles_stay_behind_along_the_way_of_a_fast_object()
    {
        (system.StartSpeed, system.Gravity, system.Rate, system.Bursts) = (default, 0, 300, []);
        system.Radius = 0;
        Runner.Tick();
        system.Transform.Position = new Vector3(6, 0, 0);
        Runner.Tick();

        var places = Places().Select(place => place.X).Order().ToArray();
        // The births are spread over the 6 units covered in one frame: ten of them would lie 0.6
        // apart, whereas births at the end alone would leave one wide gap.
        Assert.All(Enumerable.Range(1, places.Length - 1), i => Assert.InRange(places[i] - places[i - 1], 0, 0.7f));
        Assert.InRange(places[^1], 5, 6);
    }

    private Vector3[] Places() => [.. system.Living.ToArray().Select(particle => particle.Place)];

    /// <summary>
    /// Calls each before the tick, so a film shows the state after both.
    /// </summary>
    private List<Vector3[]> Film(int frames, Action? each = null)
    {
        var film = new List<Vector3[]>();
        for (var i = 0; i < frames; i++)
        {
            each?.Invoke();
            Runner.Tick();
            film.Add(Places());
        }
        return film;
    }
}
