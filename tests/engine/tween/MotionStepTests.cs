/*
 * Checks the start and end values that a MotionStep works out for a panel, and that copied panels
 * do not share their steps. The channels are asked directly through From and To, so no time has to
 * pass.
 */
using System.Numerics;

namespace Engine.Tests.tween;

public sealed class MotionStepTests : EngineTest
{
    [Theory]
    [InlineData(MotionDirection.Left, -450, 20)]
    [InlineData(MotionDirection.Right, 450, 20)]
    [InlineData(MotionDirection.Top, 10, 325)]
    [InlineData(MotionDirection.Bottom, 10, -325)]
    public void A_panel_comes_from_just_outside_its_parent_and_goes_back_there(MotionDirection direction, float x, float y)
    {
        // Half the parent plus half the panel puts it just outside: 400 + 50 = 450 sideways, 300 +
        // 25 = 325 up or down. The other coordinate stays at rest.
        var parent = new SceneObject("parent", rect: true);
        parent.Rect!.sizeDelta = new Vector2(800, 600);
        var panel = new SceneObject("panel", parent.Transform, rect: true).Rect!;
        panel.sizeDelta = new Vector2(100, 50);
        (panel.anchorMin, panel.anchorMax, panel.pivot) = (new Vector2(0.5f, 0.5f), new Vector2(0.5f, 0.5f), new Vector2(0.5f, 0.5f));

        var (rest, away) = (new Vector3(10, 20, 0), new Vector3(x, y, 0));
        var step = new MotionStep { Move = new MoveChannel { Enabled = true, Direction = direction } };
        Assert.Equal((away, rest), (step.Move.From(panel, rest), step.Move.To(panel, rest)));
        // Hides swaps both ends, even for a channel that was set before.
        step.Hides = true;
        Assert.Equal((rest, away), (step.Move.From(panel, rest), step.Move.To(panel, rest)));
    }

    [Fact]
    public void A_copied_panel_has_steps_of_its_own()
    {
        var panel = new SceneObject("panel").Add<Panel>();
        panel.Steps.Add(new MotionStep { Hides = true, Fade = new ValueChannel<float> { Enabled = true, Away = 0.5f, Duration = 2 } });
        var copy = panel.Object.Copy().Get<Panel>()!;
        // Changed after the copy, so a shared step would show 9 instead of 0.5. The step hides, so
        // To gives Away; the fade needs no panel for that, hence the null.
        panel.Steps[0].Fade.Away = 9;

        var fade = Assert.Single(copy.Steps).Fade;
        Assert.Equal((true, 2, 0.5f), (fade.Enabled, fade.Duration, fade.To(null!, 1)));
    }

    private sealed class Panel : Component
    {
        public List<MotionStep> Steps = [];
    }
}
