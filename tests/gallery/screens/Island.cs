namespace Gallery.Screens;

/// <summary>The home of the keepers, as the game's packages hold it.</summary>
internal static class Island
{
    [GalleryScene("island")]
    public static void Night() => Enter().SetNight();

    [GalleryScene("island-day")]
    private static void Day() => Enter().SetSun();

    /// <summary>Loads the scene with all that it consists of.</summary>
    private static MainSceneLight Enter()
    {
        Package.Open(PathOf("role/motion"));
        for (var i = 1; i <= 6; i++) Package.Open(PathOf($"role/keeper_{i:00}"));
        foreach (var weapon in (string[])["rod", "sickle", "lantern", "hammer", "kite", "drumstick"]) Package.Open(PathOf("weapon/" + weapon));
        Package.Open(PathOf("scene/scene_main"));
        var island = Scenes.LoadAsync("scene_main", additive: false);
        while (!island.Done) Runner.Tick();
        SceneLook.Samples = 4;
        return SceneObject.FindFirst<MainSceneLight>()!;
    }

    private static string PathOf(string package) => Path.Combine(Folders.Packaged, $"../content/res/{package}.qpk");
}
