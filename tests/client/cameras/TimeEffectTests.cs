/*
 * Runs timed effects on a headless engine and checks that the clock's scale and the covering fade
 * return by themselves. A case builds a scene object, moves time on with engine.Pass or sends a
 * scene event, then reads Clock.Scale or isAddColor. The time scale and the messenger are static,
 * so Dispose resets both before it ends the engine.
 */
using Engine;
using zub;
using zub.game.evt;
using zub.model;
using zub.service;
using zub.util;

namespace Client.Tests.cameras;

/// <summary>What covers or slows the whole game for a moment must never do so for good.</summary>
[Collection("engine")]
public sealed class TimeEffectTests : IDisposable
{
    private readonly Headless engine = new();

    public void Dispose()
    {
        TimeScale.Reset();
        Messenger.Cleanup();
        engine.Dispose();
    }

    [Theory]
    [InlineData(0.3f, false)]
    [InlineData(0.3f, true)]
    [InlineData(0, false)]
    public void An_effect_gives_back_the_speed_that_it_has_changed(float scale, bool isRemoved)
    {
        // A scale of 2 is held first, so an effect that ended by setting the clock to 1 would
        // fail.
        using var battle = TimeScale.Take(2);
        var effect = new SceneObject("effect");
        effect.Add<TimeScaler>().arrayTimeScaleData = [new TimeScaleData { beginFrame = 15, endFrame = 30, scale = scale }];
        engine.Pass(0.1f);
        Assert.Equal(2, Clock.Scale);
        engine.Pass(0.2f);
        Assert.Equal(scale, Clock.Scale);

        if (isRemoved) effect.SetActive(false);
        else engine.Pass(2);
        Assert.Equal(2, Clock.Scale);
    }

    /// <summary>Also while the game rests.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    public void A_fade_that_nobody_ends_ends_by_itself(float scale)
    {
        using var speed = TimeScale.Take(scale);
        var fade = new SceneObject("CameraUI").Add<Camera>().Object.Add<UICameraEffect>();
        Messenger.Tell(SceneEventType.SCENE_FIRST_BATTLE_QUIT_BEGIN);
        engine.Pass(29);
        Assert.True(fade.isAddColor);
        // The fade still covers the screen after 29 and must be gone after 29 + 4 = 33, even with
        // a scale of 0.
        engine.Pass(4);
        Assert.False(fade.isAddColor);
    }

    [Fact]
    public void A_restart_shows_the_interface_and_the_next_game_can_fade_it_again()
    {
        var fade = new SceneObject("CameraUI").Add<Camera>().Object.Add<UICameraEffect>();
        fade.StartFadeInWhite();
        fade.Object.SetActive(false);
        // Cleanup drops the listeners of events that are not permanent, so the Tell below shows
        // that the fade hears the event after Restart.
        Messenger.Cleanup();
        UICameraEffect.Restart();
        Assert.Equal((true, false), (fade.IsActive(), fade.isAddColor));
        Messenger.Tell(SceneEventType.SCENE_FIRST_BATTLE_QUIT_BEGIN);
        Assert.True(fade.isAddColor);
    }
}
