using Engine;
using Qelix;

namespace zub;

/// <summary>Knows the cameras of scene, fight and interface.</summary>
public sealed class CameraManager : SingletonMono<CameraManager>
{
    /// <summary>The interface's camera, known once the registry exists.</summary>
    public static Camera? UICamera { get; set; }

    /// <summary>The camera that shows the current scene.</summary>
    public static Camera? MainCamera { get; set; }

    /// <summary>The camera of the scene in which the game started.</summary>
    public static Camera? RootCamera { get; set; }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        UICamera = SceneObject.Find("CameraUI")?.Get<Camera>();
        RootCamera = MainCamera = Camera.Main;
    }
}
