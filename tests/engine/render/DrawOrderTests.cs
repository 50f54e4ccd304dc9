/*
 * Opens the draw-order scene and lists each rule whose pixel is not coral, then closes the run
 * even after a failure.
 */
using Gallery;

namespace Engine.Tests.render;

[Collection("engine")]
public sealed class DrawOrderTests
{
    [Fact]
    public void What_sorting_puts_last_lies_on_top()
    {
        Catalogue.Open("draw-order");
        try
        {
            Runner.Ticks(2);
            var picture = Runner.Picture();
            var wrong = DrawOrder.Rules
                .Where((_, i) => Camera.Main!.WorldToScreen(DrawOrder.Place(i)) is var at && picture.Pixel((int)at.X, (int)at.Y) != Shapes.Coral)
                .Select(rule => rule.Rule);
            Assert.Empty(wrong);
            // Two draws for each rule and one more; a merged or additional draw fails here even if
            // the pixels are right.
            Assert.Equal(DrawOrder.Rules.Count * 2 + 1, Draw.Stats.DrawCalls);
        }
        finally
        {
            Runner.Close();
        }
    }
}
