using System.Numerics;

namespace Engine;

/// <summary>
/// Shakes a value of an object about where it rests and leaves it there. One that begins during another takes over its rest.
/// </summary>
/// <param name="strength">The widest swing on each axis.</param>
/// <param name="vibrato">Swings a second.</param>
/// <param name="randomness">Degrees by which a swing may leave the line of the one before.</param>
internal sealed class ShakeTween(Transform t, Func<Transform, Vector3> get, Action<Transform, Vector3> set, float seconds, Vector3 strength, int vibrato, float randomness) : ShareTween(seconds)
{
    private const int MostSwings = 1_000_000;

    private readonly Vector3[] swings = new Vector3[Math.Clamp((int)(vibrato * seconds), 2, MostSwings) + 1];

    /// <summary>Null until the shake begins.</summary>
    private Vector3? rest;

    /// <summary>Keeps to whole numbers.</summary>
    public bool Snaps { get; init; }

    public bool FadesOut { get; init; }

    /// <summary>Every swing has a length of its own; otherwise all are equally wide.</summary>
    public bool IsFullyRandom { get; init; }

    internal override Vector3? RestOf(Transform what, Func<Transform, Vector3> value) =>
        !IsOver && !IsBehind && what == t && value == get ? rest : null;

    private protected override void ReadStart()
    {
        rest = Tweens.Running.Select(other => other.RestOf(t, get)).FirstOrDefault(static rest => rest != null) ?? get(t);
        var angle = Rand.Range(0f, MathF.Tau);
        for (var i = 1; i < swings.Length - 1; i++)
        {
            angle += MathF.PI + Rand.Range(-randomness, randomness) * MathX.Degree;
            var tilt = Rand.Range(-randomness, randomness) * MathX.Degree;
            var width = IsFullyRandom ? Rand.Range(0.5f, 1f) : 1;
            if (FadesOut) width *= 1 - (float)i / (swings.Length - 1);
            swings[i] = strength * width * new Vector3(MathF.Cos(angle), MathF.Sin(angle), MathF.Sin(tilt));
        }
    }

    private protected override void Show(float share)
    {
        var place = Math.Clamp(share, 0, 1) * (swings.Length - 1);
        var i = Math.Min((int)place, swings.Length - 2);
        var offset = Vector3.Lerp(swings[i], swings[i + 1], Eases.At((int)EaseKind.InOutSine, place - i, 1));
        var value = rest!.Value + offset;
        set(t, Snaps ? Round(value) : value);
    }

    private static Vector3 Round(Vector3 v) => new(MathF.Round(v.X), MathF.Round(v.Y), MathF.Round(v.Z));
}
