/*
 * Opens the draw-order scene without a window for each test, ticks the engine by hand and compares
 * Draw.Stats with what the scene should cost.
 */
using Gallery;

namespace Engine.Tests;

/// <summary>Without a window everything is looked for, sorted and counted as in one.</summary>
[Collection("engine")]
public sealed class DrawingWithoutWindow : IDisposable
{
    public DrawingWithoutWindow() => Catalogue.Open("draw-order", RunMode.NoWindow);

    [Fact]
    public void Draw_calls_are_counted()
    {
        Runner.Ticks(2);
        Assert.Equal(DrawOrder.Rules.Count * 2 + 1, Draw.Stats.DrawCalls);
        Assert.Equal(Catalogue.Width, Runner.Picture().Width);
    }

    [Fact]
    public void What_lies_below_a_destroyed_object_is_not_drawn_any_more_in_the_same_frame()
    {
        var root = new SceneObject("root");
        Shapes.PutSprite(Shapes.Square, Shapes.Gold, DrawOrder.Place(0), 1).Transform.SetParent(root.Transform);
        Runner.Tick();
        var before = Draw.Stats.DrawCalls;
        // Later runs the destruction inside the next tick, so the count of that same frame must
        // already lack the sprite below root.
        Camera.Main!.Later(() => Life.Destroy(root), 0.01f);
        Runner.Tick();

        Assert.Equal(before - 1, Draw.Stats.DrawCalls);
    }

    public void Dispose() => Runner.Close();
}
