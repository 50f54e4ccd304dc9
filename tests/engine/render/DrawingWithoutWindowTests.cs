/*
 * Runs the draw-order scene without a window and checks the draw calls of ticks made by hand.
 * xUnit makes a new instance for each test, so the constructor and Dispose put an open and a close
 * of the engine around it. Tests that compare counts tick once for a baseline, change the scene,
 * tick again and look at the difference.
 */
using System.Numerics;
using Gallery;

namespace Engine.Tests.render;

/// <summary>Without a window everything is looked for, sorted and counted as in one.</summary>
[Collection("engine")]
public sealed class DrawingWithoutWindowTests : IDisposable
{
    public DrawingWithoutWindowTests() => Catalogue.Open("draw-order", RunMode.NoWindow);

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
        Camera.Main!.Later(() => Life.Destroy(root), 0.01f);
        Runner.Tick();

        Assert.Equal(before - 1, Draw.Stats.DrawCalls);
    }

    [Fact]
    public void A_line_of_a_template_is_drawn_between_the_two_points_that_it_gets()
    {
        var template = SceneObject.Template("link");
        template.Add<LineRenderer>().Points[1] = Vector3.UnitX;
        Runner.Tick();
        var before = Draw.Stats.DrawCalls;
        var (first, second) = (template.Copy().Get<LineRenderer>()!, template.Copy().Get<LineRenderer>()!);
        first.SetPoint(1, Vector3.Zero);
        second.SetPoint(0, Vector3.UnitY);
        Runner.Tick();

        Assert.Equal(before + 1, Draw.Stats.DrawCalls);
        // Point 0 was set on this copy and point 1 came from the template; what the first copy did
        // to its own point 1 has not reached it.
        Assert.Equal([Vector3.UnitY, Vector3.UnitX], second.Points);
        Assert.Throws<IndexOutOfRangeException>(() => first.SetPoint(2, default));
    }

    public void Dispose() => Runner.Close();
}
