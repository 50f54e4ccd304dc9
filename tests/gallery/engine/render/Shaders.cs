/*
 * Shows two interface shaders on copies of one arrow, a row for each. Fade passes its values
 * through material properties, the same for the whole image. Pop gives the image a PopPaint, which
 * writes its values into every vertex when the mesh is modified.
 */
using System.Numerics;

namespace Gallery;

/// <summary>The interface's special shaders, each on one arrow.</summary>
public static class Shaders
{
    [GalleryScene("shaders")]
    public static void Build()
    {
        var canvas = Panel.Open().Transform;

        // Faded edges: one side, all sides softly, all sides hard.
        Fade(Panel.PutImage(canvas, Panel.Arrow, 40, 40, 200, 200), left: 1, others: 0, power: 1);
        Fade(Panel.PutImage(canvas, Panel.Arrow, 275, 40, 200, 200), left: 0.5f, others: 0.5f, power: 1);
        Fade(Panel.PutImage(canvas, Panel.Arrow, 510, 40, 200, 200), left: 0.2f, others: 0.2f, power: 4);

        // Pop-up texts: plain, blended with gold, laid over with half coral.
        Pop(40, 0, default);
        Pop(275, 1, default);
        Pop(510, 0, Shapes.Coral with { A = 0.5f });

        void Pop(float x, float share, Color over)
        {
            var image = Panel.PutImage(canvas, Panel.Arrow, x, 280, 200, 200);
            // Each arrow gets a new material, though the differences between them travel in the
            // vertices.
            image.Material = new Material(Shader.Find("UI/Custom/PopText")!);
            var paint = image.Object.Add<PopPaint>();
            (paint.Share, paint.Blend, paint.Over) = (share, Shapes.Gold, over);
            // Comes last, when the paint already has its values.
            image.MarkAll();
        }
    }

    private static void Fade(Image image, float left, float others, float power)
    {
        var material = image.Material = new Material(Shader.Find("Unlit/ImageAlpha")!);
        material.Set("_AlphaLX", left);
        material.Set("_AlphaBY", others);
        // Right and top are measured from the other end, hence 1 - others: with 0.2 the edges lie
        // at 0.2 and 0.8, and with 0.5 they meet in the middle. With 0 they lie at 1.
        foreach (var side in new[] { "_AlphaRX", "_AlphaTY" }) material.Set(side, 1 - others);
        material.Set("_AlphaPower", power);
    }

    /// <summary>Writes into the vertices what the pop-up shader reads there.</summary>
    private sealed class PopPaint : Component, IMeshModifier
    {
        public float Share { get; set; }

        public Color Blend { get; set; }

        public Color Over { get; set; }

        /// <summary>
        /// Share goes into the third part of the first texture coordinate, which leaves X and Y for
        /// the picture; the two colours fill the second and third sets.
        /// </summary>
        public void ModifyMesh(UiMesh m)
        {
            for (var i = 0; i < m.VertexCount; i++)
            {
                var vertex = m[i];
                vertex.Uv0.Z = Share;
                vertex.Uv1 = new Vector4(Over.R, Over.G, Over.B, Over.A);
                vertex.Uv2 = new Vector4(Blend.R, Blend.G, Blend.B, Blend.A);
                // The changes were made to a local vertex, so it has to be stored back.
                m[i] = vertex;
            }
        }
    }
}
