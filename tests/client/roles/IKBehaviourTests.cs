/*
 * Checks that a model's LookIK is on only while a gaze leads it. The gaze finds the LookIK through
 * its Target, and time moves only by engine.Pass, so the weights can be checked at fixed moments
 * of a shake.
 */
using System.Text;
using Engine;
using zub;

namespace Client.Tests.roles;

[Collection("engine")]
public sealed class IKBehaviourTests : IDisposable
{
    private readonly Headless engine = new();

    public void Dispose()
    {
        // The settings are static and would reach the next test.
        IKSettings.Replace(IKBehaviour.IKType.IKShake, null);
        engine.Dispose();
    }

    [Fact]
    public void A_shaken_model_follows_and_lets_go_again_even_if_it_is_hidden_meanwhile()
    {
        IKSettings.Replace(IKBehaviour.IKType.IKShake, IKSettings.Read(new TextAsset(Encoding.UTF8.GetBytes("""
            { "DefaultShake": { "HeadWeight": 1, "Duration": 1, "FadeIn": 0.2, "FadeOut": 0.7, "Yoyo": true, "YoyoCount": 2, "To": { "x": 2, "y": 0, "z": 4 } } }
            """))));
        var model = new SceneObject("model");
        var gaze = IKBehaviour.Create(IKBehaviour.IKType.IKShake);
        gaze.Transform.SetParent(model.Transform, keepWorld: false);
        gaze.Target = model;
        var look = model.Get<LookIK>()!;
        Assert.False(look.Enabled);

        // No shake has this name, so DefaultShake with its duration of one second is used.
        gaze.Shake("unknown");
        engine.Pass(0.5f);
        Assert.Equal((true, 1f), (look.Enabled, look.Weight));
        Assert.True(gaze.Transform.Position.Z > 3.5f);
        engine.Pass(0.3f);
        // At 0.8 seconds the shake is fading out; at 1.2, after the next step, it is over.
        Assert.InRange(look.Weight, 0.3f, 0.8f);
        engine.Pass(0.4f);
        Assert.False(look.Enabled);

        gaze.Shake("unknown");
        engine.Pass(0.5f);
        // Hiding breaks the second shake off at half its time. Showing the model again must not
        // leave the look on.
        model.SetActive(false);
        model.SetActive(true);
        engine.Pass(0.1f);
        Assert.False(look.Enabled);
    }

    [Fact]
    public void Only_the_present_model_follows()
    {
        var (former, present) = (new SceneObject("former"), new SceneObject("present"));
        var gaze = IKBehaviour.Create(IKBehaviour.IKType.HeroDisplay);
        gaze.Target = former;
        gaze.Enabled = true;
        gaze.Target = present;
        // The former model must be released when the target changes, not only when the gaze is
        // switched off.
        Assert.Equal((false, true), (former.Get<LookIK>()!.Enabled, present.Get<LookIK>()!.Enabled));
    }
}
