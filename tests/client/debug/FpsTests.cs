/*
 * Checks that the FPS text stays hidden until an event opens it, also after Messenger.Cleanup has
 * dropped the listeners and time has stood still, and that its figures and colour follow the frame
 * times.
 */
using Engine;
using zub;
using zub.evt;
using zub.util;
using zub.view;

namespace Client.Tests.debug;

[Collection("engine")]
public sealed class FpsTests
{
    [Fact]
    public void The_figures_come_when_asked_for_also_after_a_restart_and_a_pause()
    {
        using var engine = new Headless();
        var text = new SceneObject("Text", rect: true).Add<UiText>();
        text.Object.Add<FPS>();
        Runner.Ticks(2);
        Assert.False(text.Object.ActiveSelf);

        Messenger.Cleanup();
        Messenger.Broadcast(UILayerEvent.OPEN_FPS_TIPS);
        using (TimeScale.Take(0)) engine.Pass(1);
        for (var i = 0; i < 60; i++) Runner.Tick(1 / 60f);
        Assert.StartsWith("60.00 FPS/0.000\n", text.text);
        Assert.Equal(new Color(0, 1, 0), text.Color);

        // Eight frames of 0.2 s make 1.6 s, long enough to replace the old figures.
        Runner.Ticks(8, 0.2f);
        Assert.StartsWith("5.00 FPS/0.200\n", text.text);
        Assert.Equal(new Color(1, 0, 0), text.Color);
        Messenger.Broadcast(UILayerEvent.CLOSE_FPS_TIPS);
        Assert.False(text.Object.ActiveSelf);
    }
}
