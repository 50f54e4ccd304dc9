/*
 * Checks what pausing and resuming do to time, events and the restart question. A StepClock stands
 * in for the system time, so an absence of minutes passes at once; it is set before ProjectRoot is
 * added. Listeners note the pause and restart events in heard, and Dispose puts the static clock
 * and time scale back.
 */
using Client.Tests.core;
using Client.Tests.start.update;
using Engine;
using zub;
using zub.evt;
using zub.game.evt;
using zub.res;
using zub.util;

namespace Client.Tests.start;

/// <summary>The game while the player looks at something else.</summary>
[Collection("engine")]
public sealed class BackgroundTests : IDisposable
{
    private readonly Headless frames = new();
    private readonly StepClock clock = new();
    private readonly List<string> heard = [];

    public BackgroundTests()
    {
        ProjectRoot.Time = clock;
        new SceneObject("gameroot").Add<ProjectRoot>();
        Messenger.AddListener<bool>(BattleEventType.BATTLE_BACK_STAGE_PAUSE, away => heard.Add(away ? "away" : "back"));
        Messenger.AddListener<bool>(UIEventType.SWITCH_ACCOUT, logout => heard.Add("restart " + logout));
    }

    public void Dispose()
    {
        ProjectRoot.Time = TimeProvider.System;
        TimeScale.Reset();
        Messenger.Cleanup();
        frames.Dispose();
    }

    [Theory]
    [InlineData(300, 0, false)]
    [InlineData(301, 0, true)]
    [InlineData(301, 1, false)]
    [InlineData(-5000, 0, false)]
    public void A_long_absence_offers_a_restart_unless_the_publisher_caused_it(int seconds, int isSdkPause, bool isAsked)
    {
        frames.Activity.Answers["IsSdkPause"] = isSdkPause;
        // A scale other than 1 shows that resuming restores the earlier value.
        Clock.Scale = 0.5f;
        FrameSteps.Pause(true);
        Assert.Equal((0f, true), (Clock.Scale, ProjectRoot.GamePause));

        clock.Pass(seconds * 1000.0);
        FrameSteps.Pause(false);
        Assert.Equal((0.5f, false, isAsked), (Clock.Scale, ProjectRoot.GamePause, UpdateRig.Question != null));

        UpdateRig.Question?.OnContinueBtn();
        Assert.Equal(isAsked ? ["away", "back", "restart False"] : ["away", "back"], heard);
    }

    [Fact]
    public void Nobody_is_asked_who_let_the_update_work_alone()
    {
        // With a canvas at this path ResUpdate appears, so the absence falls into a running
        // update.
        new SceneObject("UIRoot", new SceneObject("Root").Transform, rect: true).Add<Canvas>();
        Runner.Ticks(2);
        Assert.NotNull(SceneObject.FindFirst<ResUpdate>());
        FrameSteps.Pause(true);
        clock.Pass(301_000);
        FrameSteps.Pause(false);
        // The update itself may ask something.
        Assert.DoesNotContain("5分钟", UpdateRig.Question?.contentText.text ?? "");
    }
}
