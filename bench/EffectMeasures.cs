/*
 * Measures effects in three ways: processor time of drawn particles and of a blur, memory and
 * objects of the effect service, and the same for floating texts beside running effects. Only the
 * first suite opens a window and relates its times to a plain screen; the others count bytes,
 * objects and glyphs. Each suite first lets its scene run for a while, so that what is made once
 * and then reused doesn't count. Limits of zero bytes or objects therefore speak of the steady
 * state alone.
 */
using System.Numerics;
using Engine;
using Gallery.Effects;
using zub.anim;
using zub.config;
using zub.game.service.effect;
using zub.model;

namespace Bench;

/// <summary>What the picture costs with effects, as processor time.</summary>
internal static class EffectMeasures
{
    private const int Systems = 30;
    private const int Particles = 2000;

    [Suite("effects")]
    private static void Effects()
    {
        // This opens and closes a window of its own, so it has to come before the suite's own
        // Open.
        var plainScreen = FrameCost.OfPlainScreen();
        Runner.Open(RunMode.Window, 750, 1334, "");
        // Half of the window's height of 1334 is 667, so one unit of the world covers one pixel
        // and Sparks can give its sizes in pixels.
        var camera = new SceneObject("camera").Add<Camera>();
        (camera.Orthographic, camera.OrthoSize, camera.Transform.Position) = (true, 667, new Vector3(0, 0, -500));
        var systems = Enumerable.Range(0, Systems).Select(_ => Sparks()).ToArray();
        FrameCost.WarmUp();
        var sprites = FrameCost.Now();
        Measure.AtMost("effects.particles-through-plain-screen", sprites / plainScreen, 6);
        // The new material keeps the particles' texture and is shared by all systems, so that only
        // the shader differs from the measure before.
        var effects = new Material(Shader.Find("Effects")!) { MainTexture = systems[0].Shared!.MainTexture };
        foreach (var system in systems) system.Shared = effects;
        Measure.AtMost("effects.shader-through-sprites", FrameCost.Now() / sprites, 1.3);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Runner.Ticks(600);
        Measure.AtMost("effects.particles-steady-bytes", GC.GetAllocatedBytesForCurrentThread() - before, 0);

        // The particles must be gone before the blur is measured, or their cost would count as its
        // own.
        foreach (var system in systems) Life.DestroyNow(system.Object);
        var blurred = camera.Object.Add<Blurred>();
        Measure.AtMost("effects.blur-through-plain-screen", FrameCost.Now() / plainScreen, 4);
        Life.DestroyNow(blurred);
        Runner.Close();
    }

    /// <summary>Effects as battles play them: sixty that fly, and a thousand that come and go.</summary>
    [Suite("effects")]
    private static void Service()
    {
        Runner.Open(RunMode.NoWindow, 750, 1334, "");
        EffectStage.Open();
        var (from, to) = (new SceneObject("from").Transform, new SceneObject("to").Transform);
        to.Position = new Vector3(9, 0, 0);
        for (var i = 0; i < 60; i++) EffectStage.Play(i % 2 == 0 ? "flight" : "shield", from, to, 100);
        // The effects start in these frames, and what they allocate then is left out.
        Runner.Ticks(120);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Runner.Ticks(600);
        // Less than a byte: what happens every few seconds may cost something, frames may not.
        Measure.AtMost("effects.sixty-in-flight-bytes-a-frame", (GC.GetAllocatedBytesForCurrentThread() - before) / 600.0, 0.5);
        Measure.AtLeast("effects.in-flight", EffectManager.GetInst().Count, 60);

        // Starts the next part from no effects at all, as its last measure expects a count of
        // zero.
        EffectManager.GetInst().RemoveAllEffect();
        // The first hundred fill the pools. Only then are objects counted, so a thousand more must
        // get by with those that exist.
        ComeAndGo(100);
        var objects = Objects();
        ComeAndGo(1000);
        Measure.AtMost("effects.objects-after-a-thousand", Objects() - objects, 0);
        Measure.AtMost("effects.left-after-a-thousand", EffectManager.GetInst().Count, 0);
        EffectManager.GetInst().clearAllEffectPool();
        ConfigAsset.Instance.Dispose();
        Runner.Close();

        // Plays strike and area in turn, each for two frames, so that there is only one at a time.
        // The three frames at the end give the last one time to go before the caller counts.
        void ComeAndGo(int times)
        {
            for (var i = 0; i < times; i++)
            {
                var index = EffectStage.Play(i % 2 == 0 ? "strike" : "area", from, to);
                Runner.Ticks(2);
                EffectManager.GetInst().RemoveEffect(index);
            }
            Runner.Ticks(3);
        }
    }

    /// <summary>A hundred floating texts beside sixty effects, and what it costs to show them once more.</summary>
    [Suite("effects")]
    private static void Texts()
    {
        Runner.Open(RunMode.NoWindow, 750, 1334, "");
        PopTextAnimationPlayer? player = null;
        // The player comes through a callback, perhaps some frames later, so the loop below keeps
        // ticking until it is there.
        TextStage.Open(opened => player = opened);
        while (player == null) Tick();
        var (from, to) = (new SceneObject("from").Transform, new SceneObject("to").Transform);
        to.Position = new Vector3(9, 0, 0);
        EffectStage.Open();
        for (var i = 0; i < 60; i++) EffectStage.Play(i % 2 == 0 ? "flight" : "shield", from, to, 100);
        // Three rounds, each with 120 frames to run off, create the objects and glyphs that the
        // fourth showing should find ready.
        for (var round = 0; round < 3; round++)
        {
            Show();
            for (var i = 0; i < 120; i++) Tick();
        }

        var (objects, glyphs) = (Objects(), Glyph.DrawnCount);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Show();
        // Show puts up 98 numbers and 2 names, so dividing by 100 gives the bytes of one text.
        Measure.AtMost("effects.bytes-of-a-text-shown-again", (GC.GetAllocatedBytesForCurrentThread() - before) / 100.0, 400);
        // What the first five frames after the showing allocate stays out of the measure by frame.
        Runner.Ticks(5);
        before = GC.GetAllocatedBytesForCurrentThread();
        Runner.Ticks(40);
        Measure.AtMost("effects.hundred-texts-and-sixty-effects-bytes-a-frame", (GC.GetAllocatedBytesForCurrentThread() - before) / 40.0, 0.5);
        Measure.AtMost("effects.objects-of-texts-shown-again", Objects() - objects, 0);
        Measure.AtMost("effects.glyphs-of-texts-shown-again", Glyph.DrawnCount - glyphs, 0);
        ConfigAsset.Instance.Dispose();
        Runner.Close();

        void Show()
        {
            // The numbers go round from 1001 to 1005 and are the same in each showing. A repeated
            // showing thus needs no glyph that hasn't been drawn before.
            for (var i = 0; i < 98; i++) player.AddPopTextById("731", from, 1001 + i % 5, 0, battleSide.ENEMY, "_", i % 2 == 0);
            for (var i = 0; i < 2; i++) player.AddPopName(1, "万灯归海", from, "", 1 + i);
        }

        // Packages load on threads of their own.
        static void Tick()
        {
            Runner.Tick();
            Thread.Sleep(1);
        }
    }

    /// <summary>
    /// Counts whole trees, of the active scene as well as of the objects kept beyond scenes, so
    /// that pooled objects below some parent count, too.
    /// </summary>
    private static int Objects() => Scenes.Active.Roots.Concat(Scenes.Kept).Sum(Count);

    private static int Count(SceneObject tree) => 1 + Enumerable.Range(0, tree.Transform.ChildCount).Sum(i => Count(tree.Transform.Child(i).Object));

    /// <summary>Its share of the particles, 32 pixels wide, which live as long as the measure.</summary>
    private static ParticleSystem Sparks()
    {
        var system = new SceneObject("sparks").Add<ParticleSystem>();
        (system.Rate, system.StartSize, system.Life) = (0, 32, new Vector2(1e6f));
        (system.Shape, system.Box, system.Spin) = (ParticleShape.Box, new Vector3(700, 1300, 1), new Vector2(-90, 90));
        // With a rate of zero these are the only particles. The division drops its rest: 2000 / 30
        // gives 66 a system, 1980 in all.
        system.Emit(Particles / Systems);
        return system;
    }

    /// <summary>
    /// Blurs the finished picture at half the window's size, 375 by 667 for 750 by 1334.
    /// </summary>
    private sealed class Blurred : Component
    {
        private readonly Material blur = BuiltIn.Load<Material>("bgBlur")!;
        private readonly RenderTexture small = new(375, 667);
        private readonly RenderTexture across = new(375, 667);

        /// <summary>
        /// A copy can't read the texture that it writes, so the picture goes to and fro between the
        /// two. After three copies with the blur material it lies in across, which the last copy
        /// reads; one more or one less would leave it in small.
        /// </summary>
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
