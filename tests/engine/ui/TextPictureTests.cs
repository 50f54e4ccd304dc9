/*
 * Draws labels in a real window and reads pixels back from Runner.Picture. The constructor opens
 * the window and Dispose closes it, so each test starts with an empty canvas. Changes are followed
 * by two frames before the picture is taken.
 */
using System.Numerics;

namespace Engine.Tests.ui;

/// <summary>Looks at texts in the real window.</summary>
[Collection("engine")]
public sealed class TextPictureTests : IDisposable
{
    private readonly Transform canvas;

    public TextPictureTests()
    {
        Runner.Open(RunMode.Window, 301, 201, "");
        canvas = new SceneObject("canvas", rect: true).Add<Canvas>().Transform;
    }

    public void Dispose() => Runner.Close();

    [Fact]
    public void Glyphs_stay_sharp_wherever_their_object_stands()
    {
        var label = Label<UiText>();
        var sharp = Columns(label, 0);
        // Rules out a blank or blurred reference, which would make the comparisons below
        // worthless.
        Assert.Contains(sharp, part => part > 0.95f);
        // A fraction of a pixel may move the glyphs by whole pixels but must not change their
        // brightness, so the values are compared exactly.
        foreach (var shift in (float[])[0.25f, 0.5f, 0.75f]) Assert.Equal(sharp, Columns(label, shift));
    }

    [Fact]
    public void A_quad_without_coordinates_is_solid()
    {
        Label<Underlined>();
        Runner.Ticks(2);
        var picture = Runner.Picture();
        for (var x = 120; x < 180; x++) Assert.Equal(Color.White, picture.Pixel(x, 60));
    }

    /// <summary>The brightness along a line through the text, from its first bright pixel.</summary>
    private static float[] Columns(UiText label, float shift)
    {
        ((RectTransform)label.Transform).anchoredPosition = new Vector2(shift);
        // Dark pixels before the text are dropped below, so a glyph that lands one pixel further
        // on yields the same list.
        Runner.Ticks(2);
        var picture = Runner.Picture();
        return [.. Enumerable.Range(0, picture.Width).Select(x => picture.Pixel(x, 100).R).SkipWhile(part => part == 0).Take(60)];
    }

    private T Label<T>()
        where T : UiText, new()
    {
        var label = new SceneObject("label", canvas, rect: true).Add<T>();
        (label.text, label.Size, label.Alignment) = ("王田目HI", 24, 4);
        return label;
    }

    private sealed class Underlined : UiText
    {
        protected override void FillMesh(UiMesh mesh)
        {
            base.FillMesh(mesh);
            // Only the positions are set on these copies of the default vertex, so the quad has no
            // texture coordinates of its own.
            var corner = UiVertex.Default;
            Span<UiVertex> line = [corner, corner, corner, corner];
            (line[0].Position, line[1].Position, line[2].Position, line[3].Position) =
                (new Vector3(-50, -30, 0), new Vector3(50, -30, 0), new Vector3(50, -50, 0), new Vector3(-50, -50, 0));
            mesh.AddQuad(line);
        }
    }
}
