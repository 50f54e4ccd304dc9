/*
 * Loads the battle scene and sets two mirrored groups of five figures in it, turned towards each
 * other, from a single table of places.
 */
using System.Numerics;
using Gallery.Roles;

namespace Gallery.Screens;

/// <summary>The place of the first battles, with both sides in line.</summary>
internal static class Arena
{
    private static readonly Vector3[] places = [new(1.5f, 0, 0), new(1.8f, 0, 1.9f), new(1.8f, 0, -1.9f), new(3.7f, 0, 1), new(3.7f, 0, -1)];

    [GalleryScene("arena")]
    private static void Show()
    {
        GameContent.Open("res/scene/fight_lantern");
        Scenes.LoadAsync("fight_lantern", additive: true);
        SceneLook.Samples = 4;
        var cast = new Cast();
        for (var i = 0; i < places.Length; i++)
        {
            // Only x changes sign: (3.7, 0, 1) becomes (-3.7, 0, 1). This side takes cast numbers
            // 0 to 4, the other 6 to 10.
            cast.Put(i, places[i] with { X = -places[i].X }, 90);
            cast.Put(i + 6, places[i], -90);
        }
    }
}
