/*
 * Loads the game's main scene, waits until it is there, and then starts the story in it at night,
 * seen through the scene's own camera.
 */
using Gallery.Screens;
using zub;

namespace Gallery.Effects;

/// <summary>The first story of the sample game, on the island where it plays.</summary>
internal static class Story
{
    [GalleryScene("story")]
    private static void Show()
    {
        FirstScreens.Start();
        SceneObject.Find("UIRoot/loading")!.SetActive(false);
        new SceneObject("cameras").Add<CameraManager>();
        var isThere = false;
        OwnPackages.OpenGame(() => AssetBundleHelper.LoadScene("scene_main", true, _ => isThere = true));
        // The wait blocks this method, so it has to tick the Runner itself for the loading to go
        // on. The lookups below need objects of the loaded scene.
        while (!isThere)
        {
            Runner.Tick();
            Thread.Sleep(1);
        }
        SceneObject.FindFirst<MainSceneLight>()!.SetNight();
        SceneObject.Find("Keepers")!.SetActive(false);
        CameraManager.Instance.Show(SceneObject.Find("scene_main/Camera")!.Get<Camera>()!);
        ModelUtil.LoadModel("story/first_light", -1, (story, _) => ((SceneObject)story!).Transform.Find("中文")!.Object.SetActive(true));
    }
}
