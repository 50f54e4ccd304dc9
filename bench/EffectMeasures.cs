using System.Diagnostics;
using System.Numerics;
using Engine;

namespace Bench;

/// <summary>What the picture costs with effects, as shares of the processor time that an empty frame takes.</summary>
internal static class EffectMeasures
{
    private const int Systems = 30;
    private const int Particles = 2000;
    private const int Frames = 60;

    [Suite("effects")]
    private static void Effects()
    {
        Runner.Open(RunMode.Window, 750, 1334, "");
        var camera = new SceneObject("camera").Add<Camera>();
        (camera.Orthographic, camera.OrthoSize, camera.Transform.Position) = (true, 667, new Vector3(0, 0, -500));
        var empty = Cost();

        var systems = Enumerable.Range(0, Systems).Select(_ => Sparks()).ToArray();
        var plain = Cost();
        Measure.AtMost("effects.particles-through-empty-frame", plain / empty, 30);
        var effects = new Material(Shader.Find("Effects")!) { MainTexture = systems[0].Shared!.MainTexture };
        foreach (var system in systems) system.Shared = effects;
        Measure.AtMost("effects.shader-through-sprites", Cost() / plain, 1.3);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Runner.Ticks(600);
        Measure.AtMost("effects.particles-steady-bytes", GC.GetAllocatedBytesForCurrentThread() - before, 0);

        foreach (var system in systems) Life.DestroyNow(system.Object);
        var blurred = camera.Object.Add<Blurred>();
        Measure.AtMost("effects.blur-through-empty-frame", Cost() / empty, 30);
        Life.DestroyNow(blurred);
        Runner.Close();
    }

    /// <summary>Its share of the particles, 32 pixels wide, which live as long as the measure.</summary>
    private static ParticleSystem Sparks()
    {
        var system = new SceneObject("sparks").Add<ParticleSystem>();
        (system.Rate, system.StartSize, system.Life) = (0, 32, new Vector2(1e6f));
        (system.Shape, system.Box, system.Spin) = (ParticleShape.Box, new Vector3(700, 1300, 1), new Vector2(-90, 90));
        system.Emit(Particles / Systems);
        return system;
    }

    /// <summary>Processor time of a frame, that of the drawing threads included: the best of three rounds.</summary>
    private static double Cost()
    {
        Runner.Ticks(10);
        var best = double.MaxValue;
        for (var round = 0; round < 3; round++)
        {
            var before = Process.GetCurrentProcess().TotalProcessorTime;
            Runner.Ticks(Frames);
            best = Math.Min(best, (Process.GetCurrentProcess().TotalProcessorTime - before).TotalSeconds / Frames);
        }
        return best;
    }

    private sealed class Blurred : Component
    {
        private readonly Material blur = BuiltIn.Load<Material>("bgBlur")!;
        private readonly RenderTexture small = new(375, 667);
        private readonly RenderTexture across = new(375, 667);

        protected override void AfterRender()
        {
            Draw.CopyTarget(small);
            Draw.Copy(small, across, blur);
            Draw.Copy(across, small, blur, 1);
            Draw.Copy(small, across, blur, 2);
            Draw.Copy(across, null);
        }
    }
}
