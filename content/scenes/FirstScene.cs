/*
 * Builds the object trees that the program starts with and returns their roots as one array.
 * Compose makes the interface camera first, because UIRoot and the separate layers hand it to
 * their canvases; the main camera sits deeper, under Root. Culling masks divide the work between
 * the two cameras, one for the world and one for the interface. AddCanvas turns an object into an
 * interface surface, and the sorting order given to it settles what covers what, from -20 for
 * BloodRoot up to 5000 for UIEffect.
 */
using System.Numerics;
using BattleScene;
using Content.Art;
using Content.Screens;
using Engine;
using uiext;
using zub;
using zub.ui.view;
using zub.view;

namespace Content.Scenes;

/// <summary>
/// The scene that the program starts in. Its roots outlive every restart of the game: the interface with its camera, the
/// main camera, and the places for what battles and rewards show above the world.
/// </summary>
internal static class FirstScene
{
    /// <summary>
    /// Only roots belong in the array: UIRoot, CameraRoot and the light hang below a parent and
    /// come along with it.
    /// </summary>
    public static SceneObject[] Compose(Blocks blocks, SceneConfigObj config)
    {
        var uiCamera = UiCamera();
        var labels = Layer("uipoproot", uiCamera, 4000);
        labels.Add<MessageBox2>();
        return
        [
            Start(config),
            Root(blocks, uiCamera),
            uiCamera.Object,
            Events(),
            Layer("BloodRoot", uiCamera, -20),
            Layer("poptexroot", uiCamera, -10),
            labels,
            Layer("RewardFlyRoot", uiCamera, 4500),
            Parting(uiCamera),
            Effects(uiCamera),
            SceneObject.Template("CameraEffect"),
            SceneObject.Template("LevelModel"),
        ];
    }

    private static SceneObject Start(SceneConfigObj config)
    {
        var start = SceneObject.Template("Start");
        var settings = start.Add<InitConfig>();
        (settings.sceneConfig, settings.useLuaUi) = (config, true);
        start.Add<Loader>();
        start.Add<Localization>();
        return start;
    }

    private static SceneObject Root(Blocks blocks, Camera uiCamera)
    {
        var root = SceneObject.Template("Root");
        var ui = SceneObject.Template("UIRoot", root, rect: true);
        AddCanvas(ui, uiCamera, 0);
        // Shown until the version check, which looks the same, takes its place.
        VersionCheck.AddTitlePage(blocks, ui.Child("loading").Fills());
        var speed = ui.Child("Text", 420, 120).HangsOn(1, 1).At(-220, -60);
        // Alignments count row by row from the upper left: Blocks uses 3 to 5 for the middle row,
        // so 2 is the upper right.
        blocks.Words(speed, "", 28, Palette.WarmWhite).Alignment = 2;
        speed.Add<FPS>();

        var rig = SceneObject.Template("CameraRoot", root);
        var main = SceneObject.Template("Main Camera", rig);
        main.Tag = "MainCamera";
        main.Transform.LocalPosition = new Vector3(0, 1, -10);
        var camera = main.Add<Camera>();
        // Interface layers are left out here, since the other camera draws them.
        camera.CullingMask = SceneLayers.OfWorld;
        camera.Background = Palette.DeepNight.ToUi();
        return root;
    }

    /// <summary>
    /// Clearing depth alone keeps the world's picture, over which the interface is then drawn;
    /// clearing colour too would wipe it.
    /// </summary>
    private static Camera UiCamera()
    {
        var camera = SceneObject.Template("CameraUI").Add<Camera>();
        (camera.Depth, camera.Clear, camera.CullingMask) = (10, ClearMode.Depth, SceneLayers.OfInterface);
        (camera.Orthographic, camera.OrthoSize, camera.Far) = (true, 5, 200);
        camera.Object.Add<UICameraEffect>();
        // Models among the parts of a dialog look the same over every place.
        var light = SceneObject.Template("Light", camera.Object);
        light.Transform.LocalEuler = new Vector3(32, 24, 0);
        camera.Light = light.Add<Light>();
        return camera;
    }

    private static SceneObject Events()
    {
        var events = SceneObject.Template("EventSystem");
        events.Add<EventSystem>().HandSeconds = 0.3f;
        return events;
    }

    private static SceneObject Effects(Camera camera)
    {
        var effects = Layer("UIEffect", camera, 5000);
        effects.Add<UIEffectLayer>();
        effects.Add<TouchUIEffect>();
        return effects;
    }

    /// <summary>Found by its name in lua/service/Travel.lua and at restarts.</summary>
    private static SceneObject Parting(Camera camera)
    {
        // At 4700 the picture covers the flying rewards at 4500 and the labels at 4000, while the
        // effects at 5000 still show above it.
        var layer = Layer("Parting", camera, 4700);
        var picture = layer.Child("Picture").Fills();
        picture.Add<RawImage>();
        picture.Add<PartingPicture>();
        return layer;
    }

    private static SceneObject Layer(string name, Camera camera, int order)
    {
        var layer = SceneObject.Template(name, rect: true);
        AddCanvas(layer, camera, order);
        return layer;
    }

    private static void AddCanvas(SceneObject on, Camera camera, int order)
    {
        // The interface camera picks objects by layer, so a canvas left on a world layer would be
        // missing from its picture.
        on.Layer = SceneLayers.Interface;
        var canvas = on.Add<Canvas>();
        (canvas.Mode, canvas.Camera, canvas.SortingOrder) = (CanvasMode.Camera, camera, order);
        on.FitsScreen();
        on.Add<UiRaycaster>();
    }
}
