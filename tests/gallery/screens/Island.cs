using System.Numerics;

namespace Gallery.Screens;

/// <summary>The keepers and their home, as the game's packages hold them.</summary>
internal static class Island
{
    [GalleryScene("keepers")]
    private static void Keepers() => Show("keeper");

    [GalleryScene("creatures")]
    private static void Creatures() => Show("dark");

    private static void Show(string kind)
    {
        var camera = Shapes.Put<Camera>("camera", new Vector3(0, 14, -22));
        camera.Object.Tag = "MainCamera";
        (camera.FieldOfView, camera.Near, camera.Background) = (19, 5, Shapes.Dusk);
        camera.Transform.LookAt(new Vector3(0, 0.7f, 0), Vector3.UnitY);
        SceneLook.Samples = 4;
        Shapes.Put<Light>("moon", default).Transform.LookAt(new Vector3(0.5f, -1.6f, 0.9f), Vector3.UnitY);
        Shapes.PutCube(Shapes.From(0x4A6EA8), new Vector3(0, -0.05f, 0), new Vector3(20, 0.1f, 20));
        var shadow = Open<SceneObject>("fx/ef_mod_heroshadow", "EF_mod_heroshadow");
        for (var i = 0; i < 6; i++)
        {
            var model = Open<SceneObject>($"role/{kind}_{i + 1:00}", $"{kind}_{i + 1:00}").Copy();
            model.Transform.Position = new Vector3(i % 2 * 2.3f - 1.15f, 0, 4.4f - i / 2 * 4.4f);
            model.Transform.LocalEuler = new Vector3(0, 180, 0);
            shadow.Copy(model.Transform);
        }
    }

    [GalleryScene("island")]
    private static void Home()
    {
        for (var i = 1; i <= 6; i++) Package.Open(PathOf($"role/keeper_{i:00}"));
        Package.Open(PathOf("scene/scene_main"));
        Scenes.LoadAsync("scene_main", additive: false);
        SceneLook.Samples = 4;
    }

    private static string PathOf(string package) => Path.Combine(Folders.Packaged, $"../content/res/{package}.qpk");

    private static T Open<T>(string package, string asset) where T : EngineObject =>
        (T)Package.Open(PathOf(package))!.Load(asset, typeof(T))!;
}
