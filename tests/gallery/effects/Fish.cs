/*
 * Puts four copies of one fish under each other, each showing one thing more or another: the first
 * is given no movement, the second swims, the third and fourth bite, and the fourth also gets a
 * star for its lantern. A disc hangs at each mouth to show that the bones carry other objects
 * along.
 */
using System.Numerics;

namespace Gallery.Effects;

/// <summary>A skeleton of pictures: it swims, it bites, it wears another lantern, and a hook follows its mouth.</summary>
internal static class Fish
{
    [GalleryScene("fish")]
    private static void Show()
    {
        var camera = Shapes.Put<Camera>("camera", new Vector3(0, 0, -10));
        (camera.Orthographic, camera.OrthoSize, camera.Background) = (true, 6, Shapes.Night);
        var template = GameContent.Load<SceneObject>("main/ui/fish", "fish");
        for (var i = 0; i < 4; i++)
        {
            var fish = template.Copy();
            fish.Transform.Position = new Vector3(0, 4 - i * 3, 0);
            var player = fish.Add<OstrelPlayer>();
            player.curSkinName = "default";
            if (i > 0) player.Play(i == 1 ? "swim" : "bite", 1, i == 1 ? 9 : 0, true, null);
            if (i == 3) player.ChangeShin("lantern", "lantern", GameContent.Load<Sprite>("main/ui/common", "icon_star"));
            var hook = Shapes.PutSprite(Shapes.Disc, Shapes.Coral, default, 0.16f);
            // With false the disc keeps its local place of zero, so it sits right on the mouth and
            // moves with it.
            hook.Transform.SetParent(fish.Transform.Find("mouth")!, false);
        }
    }
}
