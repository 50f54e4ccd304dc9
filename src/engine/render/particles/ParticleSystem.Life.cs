using System.Numerics;

namespace Engine;

// Birth, flight and death. Places follow from birth and age alone, so frames of any length give the same flight.
public sealed partial class ParticleSystem
{
    private const float Radian = MathF.PI / 180;

    /// <summary>Longer ones come from a speed without sense; the particles then stand still.</summary>
    private const float LongestStep = 10_000;

    /// <summary>The living ones, in the order of their births.</summary>
    private Particle[] particles = [];

    private int count;

    /// <summary>Seconds of the present round; below 0 during the delay.</summary>
    private float time;

    /// <summary>The part of a particle that the rate has not filled yet.</summary>
    private float unborn;

    private uint chance;
    private Vector3? formerPlace;
    private Bounds box;

    /// <summary>The box in the world around all living particles.</summary>
    public override Bounds Bounds => count == 0 ? new Bounds { Center = Transform.Position } : InWorld ? box : box.In(Transform.ToWorld);

    internal ReadOnlySpan<Particle> Living => particles.AsSpan(0, count);

    /// <summary>Particles grow with their object's height, so that what is stretched along a line stays in shape.</summary>
    private float Scale => Vector3.TransformNormal(Vector3.UnitY, Transform.ToWorld).Length();

    private void Begin()
    {
        (isStopped, time, unborn, formerPlace) = (false, -Delay, 0, null);
        chance = (uint)(Seed == 0 ? Id : Seed) * 2654435769 | 1;
    }

    private void Forget() => count = 0;

    private void Move(float seconds)
    {
        if (seconds is not (> 0 and < LongestStep)) return;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            ref var particle = ref particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life) continue;
            if (kept < i) particles[kept] = particle;
            kept++;
        }
        count = kept;
        if (!isStopped) BearFor(seconds);
        formerPlace = Transform.Position;
        Arrange();
    }

    /// <summary>Bears what the step brings, each particle as old as it would be if frames had no length.</summary>
    private void BearFor(float step)
    {
        var round = MathF.Max(Duration, 0.01f);
        var from = MathF.Max(time, 0);
        time += step;
        while (from < time && (Loops || from < round))
        {
            var until = MathF.Min(time, round);
            foreach (var burst in Bursts)
            {
                if (burst.Time < from || burst.Time >= until) continue;
                for (var i = 0; i < Math.Min(burst.Count, MaxParticles); i++) Bear(time - burst.Time, step);
            }
            var due = unborn + MathF.Min(Rate * (until - from), int.MaxValue);
            // Of more than have room, the youngest are left.
            var born = (long)due;
            for (var i = Math.Max(1, born - MaxParticles + 1); i <= born; i++) Bear(time - from - (i - unborn) / Rate, step);
            unborn = due - MathF.Floor(due);
            if (!Loops || time < round) return;
            (from, time) = (0, time - round);
        }
    }

    /// <param name="age">Seconds since its birth.</param>
    /// <param name="step">Seconds of the present step, in which the object came from its former place.</param>
    private void Bear(float age, float step)
    {
        var (place, way) = Origin();
        var particle = new Particle
        {
            Start = place,
            Velocity = way * Between(StartSpeed),
            Life = Between(Life),
            StartSize = StartSize * Between(StartScale),
            Turn = Between(StartTurn) * Radian,
            Spin = Between(Spin) * Radian,
            StartColor = StartColor,
            Age = age,
        };
        if (OtherColor is { } other) particle.StartColor = Vector4.Lerp(StartColor, other, Chance());
        if (age >= particle.Life || count >= MaxParticles) return;

        if (InWorld)
        {
            var toWorld = Transform.ToWorld;
            particle.Start = Vector3.Transform(particle.Start, toWorld);
            particle.Velocity = Vector3.TransformNormal(particle.Velocity, toWorld);
            if (formerPlace is { } former && step > 0) particle.Start += (former - Transform.Position) * MathF.Min(1, age / step);
        }
        if (count == particles.Length) Array.Resize(ref particles, Math.Max(8, count * 2));
        particles[count++] = particle;
    }

    private (Vector3 Place, Vector3 Way) Origin()
    {
        switch (Shape)
        {
            case ParticleShape.Sphere:
                var height = Between(new Vector2(-1, 1));
                var (sin, cos) = MathF.SinCos(Chance() * MathF.Tau);
                var flat = MathF.Sqrt(1 - height * height);
                var way = new Vector3(cos * flat, height, sin * flat);
                return (way * (Radius * MathF.Cbrt(Chance())), way);
            case ParticleShape.Cone:
                var apart = MathF.Sqrt(Chance());
                var (z, x) = MathF.SinCos(Chance() * MathF.Tau);
                var (aside, up) = MathF.SinCos(Angle * apart * Radian);
                return (new Vector3(x, 0, z) * (Radius * apart), new Vector3(x * aside, up, z * aside));
            case ParticleShape.Box:
                return (new Vector3(Chance() - 0.5f, Chance() - 0.5f, Chance() - 0.5f) * Box, Vector3.UnitY);
            default:
                return (default, Vector3.UnitY);
        }
    }

    /// <summary>Finds for all living particles where they are by now and how large, and the box around them.</summary>
    private void Arrange()
    {
        if (count == 0) return;
        var fall = new Vector3(0, -Gravity / 2, 0);
        fall = InWorld ? fall * Scale : Transform.DirToLocal(fall);
        var (low, high, largest) = (new Vector3(float.MaxValue), new Vector3(float.MinValue), 0f);
        for (var i = 0; i < count; i++)
        {
            ref var particle = ref particles[i];
            particle.Place = particle.Start + particle.Velocity * particle.Age + fall * (particle.Age * particle.Age);
            particle.Size = particle.StartSize * (SizeOverLife?.At(particle.Age / particle.Life) ?? 1);
            (low, high) = (Vector3.Min(low, particle.Place), Vector3.Max(high, particle.Place));
            largest = MathF.Max(largest, particle.Size);
        }
        var room = new Vector3(largest * MathF.Max(1, Width) * 0.75f * (InWorld ? Scale : 1) / GrownBy);
        box = Bounds.Between(low - room, high + room);
    }

    private float Between(Vector2 range) => range.X + (range.Y - range.X) * Chance();

    /// <summary>From 0 to below 1, the same row of numbers for each seed.</summary>
    private float Chance()
    {
        chance ^= chance << 13;
        chance ^= chance >> 17;
        chance ^= chance << 5;
        return (chance >> 8) / 16777216f;
    }
}
