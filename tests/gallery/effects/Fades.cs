using System.Numerics;
using Gallery.Roles;
using zub;

namespace Gallery.Effects;

/// <summary>Keepers who vanish and come back, each a little later than the one before, with their shadows and weapons.</summary>
internal static class Fades
{
    [GalleryScene("fades")]
    private static void Show()
    {
        Heroes.Light(new Vector3(0, 5, -16), new Vector3(0, 0.6f, 0), 24);
        var cast = new Cast();
        for (var i = 0; i < 3; i++) Breathe(cast.Put(i, new Vector3(1.7f * (i - 1), 0, 0), 180).Object, 1.5f + i);
    }

    private static async void Breathe(SceneObject keeper, float seconds)
    {
        while (keeper.Alive())
        {
            await keeper.FadeOutAsync(seconds);
            if (keeper.Alive()) await keeper.FadeInAsync(seconds);
        }
    }
}
