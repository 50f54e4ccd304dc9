using System.Numerics;
using Engine;
using zub.config;

namespace zub.anim;

/// <summary>Scatters the texts of <see cref="PopTextPlayer"/> in a ring or a rectangle around their place.</summary>
internal static class OlderSpreads
{
    private const int InRing = 1, InRectangle = 2;
    private const int Tries = 7;

    /// <summary>The first of some draws that is not too close to the middle, or the last.</summary>
    public static Vector3 Draw(ColorTableConfig cfg)
    {
        var least = (cfg.random == InRing ? cfg.radius : cfg.length) is [_, _, var third, ..] ? third : 0;
        var drawn = Vector3.Zero;
        for (var i = 0; i < Tries; i++)
        {
            drawn = cfg.random switch
            {
                InRing => Ring(cfg.radius ?? []),
                InRectangle => new Vector3(Extent(cfg.length ?? []), Extent(cfg.wide ?? []), 0),
                _ => Vector3.Zero,
            };
            if (drawn.Length() >= least) break;
        }
        return drawn;
    }

    private static Vector3 Ring(float[] radius) => radius switch
    {
        [not 0 and var outer, 0, ..] => new Vector3(Rand.Range(0, (int)(outer * 1000)) / 1000f, 0, 0),
        [not 0 and var outer, var inner, ..] => TextPlacing.Direction(Rand.Range(0, 360)) * (outer == inner ? outer : Rand.Range((int)(inner * 1000), (int)(outer * 1000)) / 1000f),
        _ => Vector3.Zero,
    };

    private static float Extent(float[] range) => range switch
    {
        [not 0 and var outer, var inner, ..] when outer != inner => Rand.Range((int)inner * 1000, (int)outer * 1000) / 1000f,
        [var only, ..] => only,
        _ => 0,
    };
}
