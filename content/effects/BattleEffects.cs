/*
 * Composes the particle effects of a battle and packs them. All maps each name to a function that
 * fills an EffectDraft; Add stores the shared marks and bodies in one package, then runs each
 * function on a fresh draft and stores its root in a package of its own. The helpers below, such
 * as Rises, Smoke and Lies, set several properties of a particle system at once, and most hand it
 * back for further changes. Their order matters: what a helper sets replaces earlier values, so an
 * effect makes its own changes after the call. Rising stands apart from the table and returns its
 * root to the caller.
 */
using System.Numerics;
using Builder;
using Content.Art;
using Engine;
using SkiaSharp;

namespace Content.Effects;

/// <summary>What a battle shows besides its figures, by the names that the table of effects uses.</summary>
internal static class BattleEffects
{
    private static readonly SKColor ice = new(0xB8, 0xE8, 0xFF);
    private static readonly SKColor night = new(0x4A, 0x3A, 0x7A);

    /// <summary>Each is a package of its own, "fx/" and its name.</summary>
    public static IReadOnlyDictionary<string, Action<EffectDraft>> All { get; } = new SortedDictionary<string, Action<EffectDraft>>(StringComparer.Ordinal)
    {
        ["strike"] = effect =>
        {
            effect.Burst("glow", 1, 1.8f, new(0.22f), Palette.WarmWhite).SizeOverLife = Grows(0.5f);
            // Flies sets speed and size but leaves gravity alone, so it is added on the result.
            Flies(effect.Burst("spark", 12, 0.5f, new(0.25f, 0.5f), Palette.Gold, Palette.Coral), 2, 4.5f).Gravity = 5;
            // No larger than the chest is high, or the ground cuts it off where one looks from low down.
            var ring = effect.Burst("ring", 1, 1.5f, new(0.3f), Palette.Gold);
            (ring.StartScale, ring.SizeOverLife) = (Vector2.One, Grows(0.25f));
        },
        ["bullet"] = effect =>
        {
            // Three layers: a stream that flickers, with about three glows alive at once (12 a
            // second for a quarter second), one steady core that lives 30 seconds, longer than a
            // shot should fly, and the trail.
            effect.Stream("glow", 12, 1.7f, new(0.25f), Palette.Gold);
            effect.Burst("glow", 1, 0.95f, new(30), Palette.WarmWhite);
            Trail(effect.Stream("glow", 45, 0.7f, new(0.3f, 0.55f), Palette.Gold, Palette.Coral));
        },
        ["frost"] = effect =>
        {
            effect.Stream("glow", 14, 1.6f, new(0.3f), ice);
            // A single shard for the whole flight; its spin of 540 degrees a second turns it one
            // and a half times each second.
            effect.Burst("shard", 1, 1.1f, new(30), Palette.WarmWhite).Spin = new(540);
            Trail(effect.Stream("spark", 45, 0.7f, new(0.4f, 0.7f), ice, Palette.WarmWhite));
        },
        ["flight"] = effect =>
        {
            effect.Stream("glow", 14, 2, new(0.3f), Palette.SeaGreen);
            effect.Burst("spark", 1, 1.8f, new(30), Palette.WarmWhite).Spin = new(180);
            Trail(effect.Stream("glow", 40, 0.9f, new(0.4f, 0.7f), Palette.SeaGreen, Palette.WarmWhite));
        },
        ["link"] = effect =>
        {
            // A broad coloured line with a thin pale one along it gives the beam a bright core.
            effect.Line(0.5f, Palette.Gold);
            effect.Line(0.14f, Palette.WarmWhite);
        },
        ["laser"] = effect =>
        {
            effect.Body("ray", "ray");
            // The ray's mesh runs from 0 to 1 along x. The box is one unit long and its middle is
            // moved to 0.5, so the sparks cover the same stretch.
            var sparks = effect.Stream("spark", 24, 0.45f, new(0.25f, 0.45f), Palette.Gold, Palette.WarmWhite);
            (sparks.Shape, sparks.Box) = (ParticleShape.Box, new Vector3(1, 0.3f, 0.3f));
            sparks.Transform.LocalPosition = new Vector3(0.5f, 0, 0);
        },
        ["area"] = effect =>
        {
            effect.Wave(6, 0.7f, Palette.Coral);
            effect.Wave(4.2f, 0.6f, Palette.Gold, 0.12f);
            Beams(effect, 9, 2, new(0.35f, 0.7f), 2.2f, Palette.Gold, Palette.Coral);
            Smoke(effect.Burst("smoke", 8, 1.6f, new(0.6f, 1.1f), night.Fade(0.5f)), 2);
        },
        ["heal"] = effect =>
        {
            effect.Wave(2.4f, 0.8f, Palette.SeaGreen);
            Beams(effect, 6, 2.1f, new(0.6f, 1), 0.65f, Palette.SeaGreen.Fade(0.7f));
            // Rises sets no bursts, so the 14 sparks can be split afterwards: seven at once and
            // seven after a quarter second, both within the duration of 0.6.
            var lights = Rises(effect.Burst("spark", 14, 0.4f, new(0.7f, 1.3f), Palette.SeaGreen, Palette.WarmWhite), 0.7f, 1.5f);
            (lights.Duration, lights.Bursts) = (0.6f, [new ParticleBurst { Count = 7 }, new ParticleBurst { Time = 0.25f, Count = 7 }]);
        },
        ["shield"] = effect =>
        {
            var dome = effect.Body("dome", "dome");
            // The dome's mesh has a radius of 1.15. With its middle at 0.85 it reaches from 0.3
            // below the ground to 2 above it, which hides its lower edge.
            dome.Transform.LocalPosition = new Vector3(0, 0.85f, 0);
            effect.Opens(dome.Object, 0.3f);
            effect.Wave(2.6f, 0.5f, Palette.SeaGreen);
            Rises(effect.Stream("spark", 5, 0.25f, new(0.8f, 1.2f), Palette.SeaGreen, Palette.WarmWhite), 0.9f, 0.9f);
        },
        ["freeze"] = effect =>
        {
            // A speed of 0 makes the shards stand still where they appear; Rises is used here for
            // its disc alone. Appears then lets them shoot up and keep their size until they end.
            var shards = Rises(effect.Burst("shard", 9, 1, new(1.6f, 2), ice, Palette.WarmWhite), 0.65f, 0);
            (shards.StartTurn, shards.Width, shards.SizeOverLife) = (new(-22, 22), 0.6f, Appears());
            shards.Transform.LocalPosition = new Vector3(0, 0.45f, 0);
            Smoke(effect.Burst("smoke", 7, 1.3f, new(1, 1.8f), ice.Fade(0.35f)), 0.5f);
            effect.Wave(2.2f, 0.5f, ice);
        },
        ["burn"] = effect =>
        {
            // The flames narrow as they climb: Rises gives them place and speed, and Shrinks takes
            // them down to 0.15 of their size.
            var flames = Rises(effect.Stream("glow", 26, 0.85f, new(0.4f, 0.7f), Palette.Amber.Fade(0.75f), Palette.Coral.Fade(0.75f)), 0.55f, 1.8f);
            (flames.SizeOverLife, flames.Width, flames.Transform.LocalPosition) = (Shrinks(), 0.7f, new Vector3(0, 0.2f, 0));
            Rises(effect.Stream("spark", 7, 0.22f, new(0.6f, 1.1f), Palette.Gold), 0.4f, 2.2f);
        },
        ["change"] = effect =>
        {
            // Smoke and Flies return the system they were given, so both clouds can be lifted from
            // the ground to the middle of the figure.
            Smoke(effect.Burst("smoke", 12, 1.5f, new(0.5f, 0.95f), Palette.WarmWhite.Fade(0.75f), Palette.SeaGreen.Fade(0.7f)), 1.3f).Transform.LocalPosition = new Vector3(0, 0.8f, 0);
            Flies(effect.Burst("spark", 14, 0.5f, new(0.5f, 0.9f), Palette.Gold, Palette.SeaGreen), 1.5f, 3).Transform.LocalPosition = new Vector3(0, 0.8f, 0);
        },
        ["special"] = effect =>
        {
            effect.Wave(5, 0.9f, Palette.Gold);
            effect.Wave(3.4f, 0.8f, Palette.WarmWhite, 0.2f);
            // A point instead of a disc puts both beams in the same place. At 3.1, a little under
            // half of 6.5, their feet reach the ground.
            var pillar = effect.Burst("beam", 2, 6.5f, new(1.1f), Palette.Gold);
            (pillar.Shape, pillar.Width, pillar.Transform.LocalPosition) = (ParticleShape.Point, 0.36f, new Vector3(0, 3.1f, 0));
            // Lanterns sink upon the foes.
            var lanterns = effect.Stream("lantern", 22, 2, new(0.9f, 1.3f), SKColors.White);
            (lanterns.Loops, lanterns.Duration, lanterns.StartSpeed, lanterns.Gravity, lanterns.StartTurn) = (false, 1.2f, new(-4, -2.6f), 5, new(-12, 12));
            (lanterns.Shape, lanterns.Box, lanterns.Transform.LocalPosition) = (ParticleShape.Box, new(4.4f, 1.2f, 4.4f), new Vector3(0, 5.4f, 0));
            // A negative speed draws the sparks inwards. They cover at most 2.6 * 0.7 = 1.82 of
            // the radius of 2.4, so they fade before they cross the middle.
            var gathered = effect.Burst("spark", 18, 0.45f, new(0.5f, 0.7f), Palette.Gold, Palette.WarmWhite);
            (gathered.Radius, gathered.StartSpeed, gathered.Transform.LocalPosition) = (2.4f, new(-2.6f, -1.8f), new Vector3(0, 0.9f, 0));
            // The delay lets the gathering sparks be seen first; this burst answers them while
            // they are still under way.
            Rises(effect.Burst("spark", 16, 0.45f, new(0.7f, 1.3f), Palette.Gold, Palette.Coral), 0.8f, 3.5f).Delay = 0.35f;
        },
        // The hammer: the ground gives way, and stones break out under each foe.
        ["quake"] = effect =>
        {
            // Lies gives its mark a constant colour, so the fade has to be set after it, or the
            // glow would vanish at once when its life ends.
            Lies(effect.Burst("glow", 1, 8, new(0.3f), Palette.Gold)).ColorOverLife = [new ColorKey { Color = Color.White }, new ColorKey { Time = 1, Color = new Color(1, 1, 1, 0) }];
            effect.Wave(8, 0.7f, Palette.Amber);
            effect.Wave(6, 0.8f, Palette.Coral, 0.1f);
        },
        ["stones"] = effect =>
        {
            // The slow speed moves the stones only a little; the breaking out comes from the size
            // curve, which replaces the default one.
            var stones = Rises(effect.Burst("shard", 7, 1.7f, new(0.75f, 1.05f), Palette.Amber, Palette.Gold), 0.6f, 0.4f);
            (stones.StartTurn, stones.Width, stones.SizeOverLife) = (new(-26, 26), 0.55f, BreaksOut());
            stones.Transform.LocalPosition = new Vector3(0, 0.55f, 0);
            effect.Wave(2.8f, 0.5f, Palette.Amber);
            Smoke(effect.Burst("smoke", 8, 1.5f, new(0.6f, 1.1f), Palette.Amber.Fade(0.45f)), 1.6f);
            // Fast sparks with a strong pull fall back like splinters.
            Flies(effect.Burst("spark", 14, 0.5f, new(0.4f, 0.8f), Palette.Gold, Palette.WarmWhite), 3, 6).Gravity = 9;
        },
        // The drum: the battle makes it wider with each beat.
        ["beat"] = effect =>
        {
            effect.Wave(5, 0.8f, Palette.SeaGreen);
            effect.Wave(4, 0.7f, Palette.WarmWhite, 0.06f);
        },
        ["darkness"] = effect =>
        {
            effect.Wave(7, 0.8f, Palette.Coral);
            effect.Wave(5, 0.7f, Palette.Coral, 0.1f);
            var smoke = Smoke(effect.Burst("smoke", 16, 2.6f, new(0.6f, 1), night.Fade(0.9f), new SKColor(0x7A, 0x2E, 0x6E).Fade(0.8f)), 2);
            // Smoke starts from a radius of 0.3; this wider one, set after it, spreads the
            // darkness over the whole group.
            smoke.Radius = 2.2f;
            Beams(effect, 8, 2.2f, new(0.35f, 0.7f), 2, Palette.Coral);
        },
        // The rod: a net of light comes down and draws together.
        ["net"] = effect =>
        {
            // Lies comes first, because it would overwrite the colours set below. Its scale of one
            // also keeps the net at exactly 8, so that the curve alone decides its width.
            var net = Lies(effect.Burst("net", 1, 8, new(1.6f), Palette.Gold));
            // Times are shares of the life of 1.6 seconds. The net opens from 2.4 to its full 8
            // within 0.32 seconds, holds until 0.43, and has drawn together to 4.8 at 0.83.
            net.SizeOverLife = new Curve(new CurveKey(0, 0.3f, 0, 3), new CurveKey(0.2f, 1), new CurveKey(0.27f, 1), new CurveKey(0.52f, 0.6f), new CurveKey(1, 0.6f));
            // It fades in during the first 0.16 seconds and fades out from 1.36 on, when it has
            // long been drawn together.
            net.ColorOverLife = [new ColorKey { Color = new Color(1, 1, 1, 0) }, new ColorKey { Time = 0.1f, Color = Color.White }, new ColorKey { Time = 0.85f, Color = Color.White }, new ColorKey { Time = 1, Color = new Color(1, 1, 1, 0) }];
            net.Spin = new(20);
            effect.Wave(6, 0.6f, Palette.SeaGreen, 0.35f);
            // At 0.9 seconds the net has just closed, so the sparks seem to come from the catch. A
            // change to the net's life or curve needs a new delay.
            Rises(effect.Burst("spark", 20, 0.45f, new(0.6f, 1.1f), Palette.SeaGreen, Palette.WarmWhite), 2.2f, 3).Delay = 0.9f;
        },
        // The cloak: its stars fall.
        ["starfall"] = effect =>
        {
            // A stream that doesn't loop: 44 a second for 1.5 seconds gives about 66 stars. Life,
            // gravity and the height of 6.6 belong together, as they decide how far down a star
            // gets before it ends.
            var stars = effect.Stream("beam", 44, 3, new(0.42f), ice, Palette.Gold);
            (stars.Loops, stars.Duration, stars.Shape, stars.Box) = (false, 1.5f, ParticleShape.Box, new(4.6f, 0.5f, 5));
            (stars.Width, stars.Gravity, stars.Transform.LocalPosition) = (0.14f, 68, new Vector3(0, 6.6f, 0));
            // The delay of 0.4 is close to a star's life of 0.42, so the first glints show on the
            // ground as the first stars arrive.
            var glints = effect.Stream("spark", 40, 1.7f, new(0.2f, 0.35f), Palette.WarmWhite, Palette.Gold);
            (glints.Loops, glints.Duration, glints.Delay, glints.Shape, glints.Box) = (false, 1.5f, 0.4f, ParticleShape.Box, new(4.6f, 0.2f, 5));
            glints.Transform.LocalPosition = new Vector3(0, 0.3f, 0);
            effect.Wave(6, 1.2f, ice, 0.5f);
        },
        // The kite: a cloud, and a bolt for one foe after the other.
        ["cloud"] = effect =>
        {
            // Smoke would let the cloud drift upwards with its gravity of -0.5. Setting it to 0
            // afterwards keeps the cloud hanging at 5.2 while it forms.
            var cloud = Smoke(effect.Stream("smoke", 26, 2.6f, new(0.7f, 1.1f), new SKColor(0x8E, 0xA2, 0xC8).Fade(0.4f), new SKColor(0x4A, 0x5A, 0x86).Fade(0.5f)), 0.4f);
            (cloud.Loops, cloud.Duration, cloud.Gravity) = (false, 1.4f, 0);
            (cloud.Shape, cloud.Box, cloud.Transform.LocalPosition) = (ParticleShape.Box, new(6, 0.7f, 3), new Vector3(0, 5.2f, 0));
            effect.Wave(7, 1.2f, ice);
        },
        ["bolt"] = effect =>
        {
            // One bolt of full size, with its middle at 3.1 so that its foot meets the ground.
            var bolt = effect.Burst("bolt", 1, 6.4f, new(0.3f), Palette.WarmWhite);
            (bolt.Shape, bolt.StartScale, bolt.Width, bolt.Transform.LocalPosition) = (ParticleShape.Point, Vector2.One, 0.5f, new Vector3(0, 3.1f, 0));
            // It stays bright for 0.6 of its 0.3 seconds, that is 0.18, and fades in the rest.
            bolt.ColorOverLife = [new ColorKey { Color = Color.White }, new ColorKey { Time = 0.6f, Color = Color.White }, new ColorKey { Time = 1, Color = new Color(1, 1, 1, 0) }];
            effect.Burst("glow", 1, 4, new(0.25f), ice).Transform.LocalPosition = new Vector3(0, 0.8f, 0);
            effect.Wave(3.4f, 0.5f, ice);
            Flies(effect.Burst("spark", 18, 0.5f, new(0.3f, 0.6f), Palette.WarmWhite, ice), 3, 7).Gravity = 8;
        },
        ["mark"] = effect => effect.Wave(2.8f, 0.6f, Palette.Gold),
        ["acts"] = effect =>
        {
            // Lies keeps the colour constant and the life is 30 seconds, so both marks stay steady
            // during a turn.
            Lies(effect.Burst("glow", 1, 3.4f, new(30), Palette.Gold.Fade(0.75f)));
            Lies(effect.Burst("ring", 1, 2.3f, new(30), SKColors.White));
        },
        ["aimed"] = effect => Closes(effect, Palette.Coral),
        ["helped"] = effect => Closes(effect, Palette.SeaGreen),
        ["buff"] = effect =>
        {
            var arrows = Rises(effect.Stream("beam", 7, 0.7f, new(0.6f, 0.9f), Palette.Gold, Palette.SeaGreen), 0.5f, 1.5f);
            arrows.Width = 0.35f;
            Lasts(effect, 1.7f, Palette.Gold.Fade(0.5f));
        },
        ["debuff"] = effect =>
        {
            // The counterpart of "buff": a negative speed makes the beams sink. From 1.7 they fall
            // at most 1.4 * 0.9 = 1.26, so they end above the ground.
            var drops = Rises(effect.Stream("beam", 7, 0.7f, new(0.6f, 0.9f), Palette.Coral, night), 0.5f, -1.4f);
            (drops.Width, drops.Transform.LocalPosition) = (0.35f, new Vector3(0, 1.7f, 0));
            Lasts(effect, 1.7f, Palette.Coral.Fade(0.5f));
        },
        ["death"] = effect =>
        {
            Smoke(effect.Burst("smoke", 9, 1.3f, new(0.8f, 1.5f), night.Fade(0.7f)), 0.8f);
            Rises(effect.Burst("glow", 12, 0.3f, new(1, 1.9f), Palette.Gold, Palette.WarmWhite), 0.5f, 1.3f);
        },
        ["drop"] = effect =>
        {
            effect.Burst("glow", 1, 1.5f, new(0.4f), Palette.Gold).Transform.LocalPosition = new Vector3(0, 0.6f, 0);
            // Thrown up quickly, then pulled back by the gravity, which Rises doesn't touch.
            Rises(effect.Burst("spark", 10, 0.4f, new(0.5f, 0.9f), Palette.Gold, Palette.WarmWhite), 0.2f, 3.4f).Gravity = 7;
        },
        ["levelup"] = effect =>
        {
            effect.Wave(3, 0.8f, Palette.Gold);
            effect.Wave(2.2f, 0.8f, Palette.WarmWhite, 0.25f);
            Beams(effect, 7, 2.6f, new(0.7f, 1.2f), 0.75f, Palette.Gold.Fade(0.7f), Palette.WarmWhite.Fade(0.5f));
            Rises(effect.Burst("spark", 18, 0.45f, new(0.8f, 1.5f), Palette.Gold, Palette.WarmWhite), 0.7f, 1.9f);
        },
        ["ring"] = effect =>
        {
            Lasts(effect, 2, Palette.Gold);
            Rises(effect.Stream("spark", 6, 0.25f, new(0.6f, 1), Palette.Gold, Palette.WarmWhite), 0.8f, 0.7f);
        },
    };

    public static void Add(ContentBuild build)
    {
        // Marks, dome and ray are stored once here, instead of in each effect that shows them.
        build.Package("res", "fx/common.qpk", package =>
        {
            Marks.AddTo(package);
            package.Mesh("fx_dome", Bodies.Dome());
            package.Mesh("fx_ray", Bodies.Ray());
        });
        // The table is sorted by ordinal comparison, so the packages come in the same order on any
        // machine, whatever its language.
        foreach (var (name, compose) in All)
        {
            // A new entry in the table needs no change here; its key becomes both the file's name
            // and the name of the draft.
            build.Package("res", $"fx/{name}.qpk", package =>
            {
                var effect = new EffectDraft(package, name);
                // The function has to run before the template is stored, as it hangs the parts
                // under the root.
                compose(effect);
                package.Template(effect.Root);
            });
        }
    }

    /// <summary>After a victory lanterns rise over the sea, on both sides of the words that are written there.</summary>
    public static SceneObject Rising(PackageDraft package)
    {
        var effect = new EffectDraft(package, "Rising");
        // The side mirrors both the place and the turn. Before the turn, a box 20 wide around 15.5
        // covers 5.5 to 25.5, which leaves about 11 units free for the words.
        foreach (var side in (int[])[-1, 1])
        {
            // Three a second, each living 9 to 12 seconds, add up to about 27 to 36 lanterns on
            // each side. The early burst of three spares the player an empty sky at the start.
            var lanterns = effect.Stream("lantern", 3, 3.4f, new(9, 12), SKColors.White);
            (lanterns.StartScale, lanterns.StartSpeed, lanterns.StartTurn, lanterns.Spin) = (new(0.5f, 1.1f), new(1.4f, 2.6f), new(-8, 8), new(-3, 3));
            (lanterns.Shape, lanterns.Box, lanterns.Bursts) = (ParticleShape.Box, new(20, 1, 24), [new ParticleBurst { Time = 0.1f, Count = 3 }]);
            (lanterns.Transform.LocalPosition, lanterns.Transform.LocalEuler) = (new Vector3(side * 15.5f, 0, 0), new Vector3(0, side * 6.6f, 0));
        }
        // Unlike the lanterns, the glints spread over the whole width, the words included.
        var glints = effect.Stream("spark", 12, 0.7f, new(2, 4), Palette.Gold, Palette.Amber);
        (glints.StartSpeed, glints.Shape, glints.Box) = (new(1, 2.4f), ParticleShape.Box, new(50, 1, 24));
        return effect.Root;
    }

    /// <summary>
    /// The curve leaves its start with 2.5 times the mean slope and comes to rest at 1. From 0.5
    /// that is 1.25 against a mean of 0.5, so most of the growth comes early. A start of 1 gives a
    /// constant size.
    /// </summary>
    public static Curve Grows(float from) => new(new CurveKey(0, from, 0, 2.5f * (1 - from)), new CurveKey(1, 1));

    /// <summary>
    /// Replaces the size curve as well as the speed; a caller that wants another curve sets it on
    /// the result.
    /// </summary>
    public static ParticleSystem Flies(ParticleSystem system, float slowest, float fastest)
    {
        system.StartSpeed = new Vector2(slowest, fastest);
        system.SizeOverLife = Shrinks();
        return system;
    }

    /// <summary>From anywhere on a disc on the ground.</summary>
    private static ParticleSystem Rises(ParticleSystem system, float radius, float speed)
    {
        (system.Shape, system.Angle, system.Radius) = (ParticleShape.Cone, 8, radius);
        // Particles start at 60 to 100 percent of the speed, so they don't rise in one layer. Zero
        // leaves them in place, and a negative speed sends them down.
        system.StartSpeed = new Vector2(speed * 0.6f, speed);
        return system;
    }

    /// <summary>Columns of light that stand on the ground.</summary>
    private static void Beams(EffectDraft effect, int count, float height, Vector2 life, float radius, SKColor colour, SKColor? other = null)
    {
        // Rises tilts its particles by up to 8 degrees, so the angle is set back to 0 here to keep
        // the columns upright. Lifting them by 0.45 of their height, 0.9 for a height of 2, keeps
        // their feet on the ground.
        var beams = Rises(effect.Burst("beam", count, height, life, colour, other), radius, 0.6f);
        (beams.Angle, beams.Width, beams.Transform.LocalPosition) = (0, 0.4f, new Vector3(0, height * 0.45f, 0));
    }

    /// <summary>
    /// Puffs start with any turn, spin either way and grow from half their size, so that one
    /// picture doesn't repeat visibly. The negative gravity lifts them; callers that need another
    /// radius, shape or gravity set it afterwards.
    /// </summary>
    private static ParticleSystem Smoke(ParticleSystem system, float speed)
    {
        (system.StartSpeed, system.Radius, system.Gravity) = (new Vector2(speed * 0.4f, speed), 0.3f, -0.5f);
        (system.StartTurn, system.Spin, system.SizeOverLife) = (new(0, 360), new(-40, 40), Grows(0.5f));
        return system;
    }

    /// <summary>
    /// InWorld leaves the particles where they were given off while the effect flies on, which is
    /// what draws the trail. The low speed and small radius keep it narrow.
    /// </summary>
    private static void Trail(ParticleSystem system)
    {
        (system.InWorld, system.Shape, system.Radius) = (true, ParticleShape.Sphere, 0.08f);
        (system.StartSpeed, system.SizeOverLife) = (new Vector2(0.1f, 0.5f), Shrinks());
    }

    /// <summary>One mark on the ground that stays.</summary>
    private static ParticleSystem Lies(ParticleSystem mark)
    {
        (mark.Shape, mark.Lies, mark.StartScale) = (ParticleShape.Point, true, Vector2.One);
        // A single white key means no change of colour over the life, so the mark doesn't fade.
        // Callers that want a fade replace this list.
        mark.ColorOverLife = [new ColorKey { Color = Color.White }];
        // Slightly above the ground, so that the two surfaces don't flicker through each other.
        mark.Transform.LocalPosition = new Vector3(0, 0.06f, 0);
        return mark;
    }

    /// <summary>A ring that closes around the feet of a unit within a third of a second, and stays.</summary>
    private static void Closes(EffectDraft effect, SKColor colour)
    {
        // The curve counts in shares of the life, so the time is divided by it: 0.32 / 30 is about
        // 0.011. By then the ring has gone from 3.6 to 1.8, and the last key holds it there.
        const float seconds = 30, closing = 0.32f;
        Lies(effect.Burst("ring", 1, 3.6f, new(seconds), colour)).SizeOverLife = new Curve(new CurveKey(0, 1), new CurveKey(closing / seconds, 0.5f), new CurveKey(1, 0.5f));
    }

    /// <summary>A ring on the ground that stays and breathes.</summary>
    private static void Lasts(EffectDraft effect, float size, SKColor colour)
    {
        // A new ring every 0.8 seconds, each living 1.6, keeps two on the ground that overlap and
        // take turns. The burst shows the first at once. Rate and life have to change together, or
        // gaps appear.
        var ring = effect.Stream("ring", 1.25f, size, new(1.6f), colour);
        (ring.Lies, ring.StartScale, ring.Bursts) = (true, Vector2.One, [new ParticleBurst { Count = 1 }]);
        // Each ring widens from 0.92 to 1.04 of its size; a size of 2 goes from 1.84 to 2.08.
        ring.SizeOverLife = new Curve(new CurveKey(0, 0.92f, 0, 0.1f), new CurveKey(1, 1.04f));
        ring.Transform.LocalPosition = new Vector3(0, 0.06f, 0);
    }

    /// <summary>
    /// The slope of -1.2 at the end keeps the particle shrinking until it goes, instead of resting
    /// at 0.15.
    /// </summary>
    private static Curve Shrinks() => new(new CurveKey(0, 1), new CurveKey(1, 0.15f, -1.2f));

    /// <summary>
    /// Springs from nothing to a tenth above full size, settles by 0.6 of the life and sinks back
    /// to nothing, so the stones don't vanish at full size.
    /// </summary>
    private static Curve BreaksOut() => new(new CurveKey(0, 0, 0, 12), new CurveKey(0.14f, 1.1f), new CurveKey(0.6f, 1), new CurveKey(1, 0));

    /// <summary>
    /// Swells a tenth too far, then holds full size from 0.14 of the life on. With the 2 seconds of
    /// the longest shards in "freeze", that is after 0.28 seconds.
    /// </summary>
    private static Curve Appears() => new(new CurveKey(0, 0), new CurveKey(0.08f, 1.1f), new CurveKey(0.14f, 1), new CurveKey(1, 1));
}
