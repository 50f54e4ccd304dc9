/*
 * Opens pages of the gallery that show models among interface panels and judges them by colours at
 * fixed points. Models arrive some time after the page, so each test first waits for them and then
 * lets some frames pass before it looks. The runner is closed before and after each test, since
 * the catalogue opens its own.
 */
using Client.Tests.res;
using Engine;
using Gallery;
using zub.ui.ext;
using static Gallery.PicturePoints;

namespace Client.Tests.widgets;

/// <summary>Points of the gallery's pictures, in pixels from the upper left.</summary>
[Collection("engine")]
public sealed class DialogModelTests : IDisposable
{
    public DialogModelTests() => Runner.Close();

    public void Dispose() => Runner.Close();

    [Fact]
    public void A_panel_lies_over_a_model_over_a_panel()
    {
        Catalogue.Open("models-between-panels");
        Store.Until(() => SceneObject.Find("canvas") is { } canvas && canvas.GetAllDown<SkinnedRenderer>(inactive: true).Count == 2);
        var canvas = SceneObject.Find("canvas")!;
        Runner.Ticks(3);
        var picture = Runner.Picture();
        Assert.Equal(("panel", "model", "panel", "model"), (At(100, 200), At(370, 300), At(300, 560), At(405, 660)));

        // The renderers are collected before their UIModel parts go, as they outlive them and must
        // get back their own order and queue.
        var figures = canvas.GetAllDown<SkinnedRenderer>(inactive: true);
        Assert.All(figures, static figure => Assert.Equal(3000, figure.Queue));
        foreach (var models in canvas.GetAllDown<UIModel>(inactive: true)) Life.DestroyNow(models);
        Assert.All(figures, static figure => Assert.Equal((0, null), (figure.SortingOrder, figure.Queue)));

        // Whatever is not the panels' colour counts as a model, so the points must lie on one or
        // the other.
        string At(int x, int y) => Distance(picture.At(x, y), Shapes.Dusk) < 0.02f ? "panel" : "model";
    }

    [Fact]
    public void A_live_model_stands_upright_inside_its_picture()
    {
        Catalogue.Open("turning-models");
        Store.Until(() => SceneObject.Find("canvas") is { } canvas && canvas.GetAllDown<ModelImage>(inactive: true).Count(static image => image.target != null) == 3);
        Runner.Ticks(10);
        // A yellow hat above the girl's coat; nothing beside the frames.
        Assert.True(Distance(Point(375, 150), Shapes.Gold) < 0.4f);
        // Both points are needed: a model standing on its head would not have the gold above and
        // another colour below.
        Assert.True(Distance(Point(375, 330), Shapes.Gold) > 0.8f);
        Assert.All((int[])[30, 720], static x => Assert.Equal(Shapes.Night, Point(x, 250)));
    }
}
