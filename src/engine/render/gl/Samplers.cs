/*
 * Keeps one sampler object for each of the eight mixes of the three Sampling flags, indexed by the
 * flags' number, and makes all of them anew on the first Of after the window count has changed.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>One sampler object for each way of reading.</summary>
internal static class Samplers
{
    private static readonly uint[] samplers = new uint[8];
    /// <summary>
    /// Gpu.Window starts at 0 and only grows, so the first Of makes them.
    /// </summary>
    private static int window = -1;

    public static uint Of(GL gl, Sampling sampling)
    {
        if (window != Gpu.Window) Make(gl);
        return samplers[(int)sampling];
    }

    private static void Make(GL gl)
    {
        window = Gpu.Window;
        for (var i = 0; i < samplers.Length; i++)
        {
            var sampling = (Sampling)i;
            var smooth = (sampling & Sampling.Smooth) != 0;
            var outside = (sampling & Sampling.Repeats) != 0 ? GLEnum.Repeat : GLEnum.ClampToEdge;
            var near = smooth ? GLEnum.Linear : GLEnum.Nearest;
            // Only shrinking can read smaller copies: 5, Repeats with Shrinks, gives Repeat and
            // NearestMipmapNearest.
            var far = (sampling & Sampling.Shrinks) == 0 ? near : smooth ? GLEnum.LinearMipmapLinear : GLEnum.NearestMipmapNearest;
            var sampler = samplers[i] = gl.GenSampler();
            gl.SamplerParameter(sampler, GLEnum.TextureWrapS, (int)outside);
            gl.SamplerParameter(sampler, GLEnum.TextureWrapT, (int)outside);
            gl.SamplerParameter(sampler, GLEnum.TextureMagFilter, (int)near);
            gl.SamplerParameter(sampler, GLEnum.TextureMinFilter, (int)far);
        }
    }
}
