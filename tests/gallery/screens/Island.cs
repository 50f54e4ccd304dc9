namespace Gallery.Screens;

/// <summary>The home of the keepers, as the game's packages hold it.</summary>
internal static class Island
{
    [GalleryScene("island")]
    private static void Home()
    {
        Package.Open(PathOf("role/motion"));
        for (var i = 1; i <= 6; i++) Package.Open(PathOf($"role/keeper_{i:00}"));
        foreach (var weapon in (string[])["rod", "sickle", "lantern", "hammer", "kite", "drumstick"]) Package.Open(PathOf("weapon/" + weapon));
        Package.Open(PathOf("scene/scene_main"));
        Scenes.LoadAsync("scene_main", additive: false);
        SceneLook.Samples = 4;
    }

    private static string PathOf(string package) => Path.Combine(Folders.Packaged, $"../content/res/{package}.qpk");
}
