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
        var template = Load<SceneObject>("fish", "fish");
        for (var i = 0; i < 4; i++)
        {
            var fish = template.Copy();
            fish.Transform.Position = new Vector3(0, 4 - i * 3, 0);
            var player = fish.Get<SkeletonPlayer>()!;
            if (i > 0) player.Set(i == 1 ? "swim" : "bite", loop: true, from: i == 1 ? 0.3f : 0);
            if (i == 3) Undress(player);
            var hook = Shapes.PutSprite(Shapes.Disc, Shapes.Coral, default, 0.16f);
            hook.Transform.SetParent(fish.Transform.Find("mouth")!, false);
        }
    }

    private static T Load<T>(string package, string asset) where T : EngineObject =>
        (T)Package.Open(Path.Combine(Folders.Packaged, $"../content/main/ui/{package}.qpk"))!.Load(asset, typeof(T))!;

    private static void Undress(SkeletonPlayer player)
    {
        var slot = player.Slot("lantern");
        var skin = new SkeletonSkin();
        skin.Set(slot, "lantern", player.Part("default", slot, "lantern")!.With(Load<Sprite>("common", "icon_star")));
        player.Skin = skin;
    }
}
