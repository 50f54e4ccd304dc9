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
        GameContent.Open("res/role/motion");
        for (var i = 1; i <= 6; i++) GameContent.Open($"res/role/keeper_{i:00}");
        foreach (var weapon in (string[])["rod", "sickle", "lantern", "hammer", "kite", "drumstick"]) GameContent.Open("res/weapon/" + weapon);
        GameContent.Open("res/scene/scene_main");
        var island = Scenes.LoadAsync("scene_main", additive: false);
        while (!island.Done) Runner.Tick();
        SceneLook.Samples = 4;
        return SceneObject.FindFirst<MainSceneLight>()!;
    }
}
