namespace Gallery.Screens;

/// <summary>The home of the keepers, as the game's packages hold it.</summary>
internal static class Island
{
    [GalleryScene("island")]
    private static void Home()
    {
        Open();
        Scenes.LoadAsync("scene_main", additive: false);
        SceneLook.Samples = 4;
    }

    /// <summary>Makes the scene "scene_main" known, with all that it consists of.</summary>
    public static void Open()
    {
        Package.Open(PathOf("role/motion"));
        for (var i = 1; i <= 6; i++) Package.Open(PathOf($"role/keeper_{i:00}"));
        foreach (var weapon in (string[])["rod", "sickle", "lantern", "hammer", "kite", "drumstick"]) Package.Open(PathOf("weapon/" + weapon));
        Package.Open(PathOf("scene/scene_main"));
    }

    private static string PathOf(string package) => Path.Combine(Folders.Packaged, $"../content/res/{package}.qpk");
}
