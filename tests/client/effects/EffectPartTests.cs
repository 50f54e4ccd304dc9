/*
 * Puts effect components on scene objects, moves time forward and checks what is visible or has
 * changed. xUnit builds a new instance for each test, so each has its own Headless, which Dispose
 * closes again. The "engine" collection keeps these tests from running beside others that use the
 * same static clock and runner. Timing tests step with engine.Pass; the memory test reopens the
 * runner with a window and counts frames with Runner.Tick.
 */
using System.Numerics;
using Engine;

namespace Client.Tests.effects;

/// <summary>What effects carry to change by themselves.</summary>
[Collection("engine")]
public sealed class EffectPartTests : IDisposable
{
    private readonly Headless engine = new();

    public void Dispose() => engine.Dispose();

    [Fact]
    public void A_part_that_comes_and_goes_stays_hidden_in_the_pool_and_begins_anew_after_it()
    {
        var effect = new SceneObject("effect");
        var part = new SceneObject("part", effect.Transform);
        // The period is 3 s: hidden for the delay of 2 s, then shown for 1 s. Samples at 0.5, 1.5
        // and 2.5 s read 0, 0, 1.
        var cycle = part.Add<ParticleCycle>();
        (cycle.interval, cycle.endtm, cycle.delay) = (3, 1, 2);
        Assert.Equal("001001001", Seen(9));

        effect.SendToAll("OnDespawn");
        effect.SetActive(false);
        Assert.Equal("0000", Seen(4));
        effect.SetActive(true);
        // A cycle that had gone on counting through the 4 s in the pool would stand at 13 s here
        // and read 010010.
        Assert.Equal("001001", Seen(6));

        string Seen(int seconds)
        {
            var seen = "";
            for (var i = 0; i < seconds; i++)
            {
                engine.Pass(0.5f);
                seen += part.ActiveInTree ? 1 : 0;
                engine.Pass(0.5f);
            }
            return seen;
        }
    }

    [Fact]
    public void Parts_appear_in_their_turn_and_again_when_the_effect_is_shown_again()
    {
        var effect = new SceneObject("effect");
        var parts = new[] { new SceneObject("a", effect.Transform), new SceneObject("b", effect.Transform) };
        var delay = effect.Add<EffectDelay>();
        (delay.objs, delay.tm) = (parts, [0.5f, 1.5f]);
        // Both parts are visible when the second round starts, so it passes only if hiding and
        // showing the effect restarts the count.
        for (var round = 0; round < 2; round++)
        {
            effect.SetActive(false);
            effect.SetActive(true);
            engine.Pass(1);
            Assert.Equal([true, false], parts.Select(part => part.ActiveSelf));
            // The paused second must not count, or b would be due at 1.5 s and visible by now.
            delay.bGamePause = true;
            engine.Pass(1);
            Assert.False(parts[1].ActiveSelf);
            delay.bGamePause = false;
            engine.Pass(1);
            Assert.True(parts[1].ActiveSelf);
        }
    }

    [Fact]
    public void Weak_machines_see_fewer_particles_and_a_pooled_effect_finds_its_own_number_again()
    {
        var effect = new SceneObject("effect");
        var system = effect.Add<ParticleSystem>();
        var extra = new SceneObject("extra", effect.Transform);
        var level = effect.Add<EffectLevelCtr>();
        (level.m_HideEff, level.m_Particles) = ([extra, null], [new EffectLevelCtr.ParticleData { particle = system, maxNum = 200 }, null]);
        level.SetLevelLow();
        Assert.Equal((200, false), (system.MaxParticles, extra.ActiveSelf));
        // Lowering twice must not take 200 for the system's own number, or SetLevelHigh could not
        // bring back 1000.
        level.SetLevelLow();
        level.SetLevelHigh();
        Assert.Equal((1000, true), (system.MaxParticles, extra.ActiveSelf));
    }

    [Fact]
    public void All_pieces_of_a_flowing_surface_flow_in_step()
    {
        var first = new SceneObject("first").Add<UVanimation>();
        engine.Pass(0.7f);
        var second = new SceneObject("second").Add<UVanimation>();
        first.Tex1speed = second.Tex1speed = new Vector2(0.3f, -0.2f);
        engine.Pass(0.5f);
        Assert.Equal(first.TEX1uvoffset, second.TEX1uvoffset);
        // Two sums over the last 0.5 s would be equal too, at 0.15 each. Only an offset taken from
        // the shared clock also passes this.
        Assert.Equal(0.3f * Clock.Now, first.TEX1uvoffset.X, 0.0001f);
    }

    [Fact]
    public void Hot_air_that_comes_and_goes_does_not_fill_the_memory()
    {
        Runner.Close();
        Runner.Open(RunMode.Window, 1000, 1000, "");
        var camera = new SceneObject("camera");
        camera.Add<Camera>();
        camera.Add<CB_CustomGrabPass>();
        var air = new SceneObject("air");
        air.Add<CommandBufferAairDistortion>();
        Runner.Tick();
        // Measured after the first frame, so that the first copy is already counted. One copy
        // leaked in each of the 100 rounds would add 400 million bytes, four times the limit.
        var before = Environment.WorkingSet;
        for (var i = 0; i < 100; i++)
        {
            air.SetActive(false);
            Runner.Tick();
            air.SetActive(true);
            Runner.Tick();
        }
        // A copy takes 4 million bytes.
        Assert.InRange(Environment.WorkingSet - before, long.MinValue, 100_000_000);
    }

    [Fact]
    public void Hot_air_shares_one_copy_of_the_picture_and_ends_it()
    {
        var camera = new SceneObject("camera");
        camera.Add<Camera>();
        camera.Add<CB_CustomGrabPass>();
        var airs = new[] { new SceneObject("a"), new SceneObject("b") };
        foreach (var air in airs) air.Add<CommandBufferAairDistortion>();
        var first = airs[0].Get<CommandBufferAairDistortion>()!;
        Assert.Same(first.cb_Grabpass, airs[1].Get<CommandBufferAairDistortion>()!.cb_Grabpass);

        // The next battle has another camera.
        airs[0].SetActive(false);
        Life.DestroyNow(camera);
        var next = new SceneObject("next");
        next.Add<Camera>();
        var pass = next.Add<CB_CustomGrabPass>();
        // The pass found earlier went with the old camera, so showing the object has to look it up
        // anew.
        airs[0].SetActive(true);
        Assert.Same(pass, first.cb_Grabpass);
    }
}
