/*
 * Sets up a camera, a light, a floor and a wall, and places FieldText3D objects around them
 * through Write. Write returns the text it made, so that Show can still turn it or change its
 * alignment. The nine aligned texts each share their position with a disc, which makes the anchor
 * point visible.
 */
using System.Numerics;

namespace Gallery.Effects;

/// <summary>Texts that stand in the scene: before and behind things, turned, in several sizes and from each corner.</summary>
internal static class SceneTexts
{
    [GalleryScene("scene-texts")]
    private static void Show()
    {
        var camera = Shapes.Put<Camera>("camera", new Vector3(0, 3, -12));
        camera.Object.Tag = "MainCamera";
        (camera.FieldOfView, camera.Background) = (46, Shapes.Dusk);
        camera.Transform.LookAt(new Vector3(0, 0.6f, 0), Vector3.UnitY);
        Shapes.Put<Light>("sun", default).Transform.LookAt(new Vector3(0.5f, -1, 0.7f), Vector3.UnitY);
        Shapes.PutCube(Shapes.From(0x35507F), new Vector3(0, -1.1f, 0), new Vector3(5.4f, 0.2f, 8));
        // The wall reaches from z = -0.15 to 0.15 and the camera stands at z = -12, so the texts
        // at z = -0.5 and 0.6 fall on either side of it.
        Shapes.PutCube(Shapes.Sea, new Vector3(0, 0, 0), new Vector3(1.6f, 2, 0.3f));

        Write("英雄 Lv 60", new Vector3(0, 3.2f, 0), 72, Shapes.Gold);
        Write("before the wall", new Vector3(0, -0.4f, -0.5f), 42, Shapes.Warm);
        Write("behind the wall stands the middle", new Vector3(0, 0.5f, 0.6f), 32, Shapes.Coral);
        Write("转身", new Vector3(-2, 1.9f, 0), 80, Shapes.Warm).Transform.LocalEuler = new Vector3(0, -50, 0);
        Write("斜坡", new Vector3(2, 1.9f, 0), 80, Shapes.Warm).Transform.LocalEuler = new Vector3(0, 50, 20);
        for (var alignment = 0; alignment < 9; alignment++)
        {
            // Three to a row, going down: alignment 5 has column 2 and row 1, which gives x = 1.7
            // and y = 4.65.
            var place = new Vector3(alignment % 3 * 1.7f - 1.7f, 5.2f - alignment / 3 * 0.55f, 0);
            Write("对齐" + alignment, place, 30, Shapes.Warm).Alignment = alignment;
            Shapes.PutSprite(Shapes.Disc, Shapes.Coral, place, 0.08f);
        }
    }

    private static FieldText3D Write(string words, Vector3 place, int size, Color color)
    {
        var text = Shapes.Put<FieldText3D>("text", place);
        (text.text, text.Size, text.Color) = (words, size, color);
        return text;
    }
}
