using System.Numerics;
using Engine;

namespace Content.Stories;

/// <summary>How a part of a story moves. From shot to shot it glides at an even pace; between two it is cut.</summary>
internal sealed class Way(string path)
{
    /// <summary>Too short for a picture in between.</summary>
    public const float Cut = 0.00002f;

    private readonly List<CurveKey>[] places = [[], [], []], turns = [[], [], []];
    private readonly List<ClipTrack> others = [];

    public IEnumerable<ClipTrack> Tracks => places[0].Count > 0 ? [Track("position", places), Track("rotation", turns), .. others] : others;

    /// <summary>Moves a field along curves of its own, one an axis.</summary>
    public void Along(string field, params Curve[] curves) => others.Add(new() { Path = path, Field = field, Curves = curves });

    /// <param name="turn">In degrees.</param>
    public Way Glide(float start, float end, Vector3 from, Vector3 to, Vector3 turn, Vector3 turnTo)
    {
        for (var axis = 0; axis < 3; axis++)
        {
            Add(places[axis], from[axis], to[axis]);
            Add(turns[axis], turn[axis], turnTo[axis]);
        }
        return this;

        void Add(List<CurveKey> keys, float first, float last)
        {
            var pace = (last - first) / (end - start);
            keys.Add(new CurveKey(start, first, pace, pace));
            keys.Add(new CurveKey(end - Cut, last, pace, pace));
        }
    }

    private ClipTrack Track(string field, List<CurveKey>[] keys) => new() { Path = path, Field = field, Curves = [.. keys.Select(axis => new Curve([.. axis]))] };
}
