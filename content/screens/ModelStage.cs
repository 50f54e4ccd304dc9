using System.Numerics;
using Content.Art;
using Engine;
using zub.ui.ext;

namespace Content.Screens;

/// <summary>Where models stand that are shown in dialogs, with a camera and a light that nothing else sees.</summary>
internal static class ModelStage
{
    public static SceneObject Compose()
    {
        var root = Part("ModelRoot", null);
        var stage = root.Add<ModelRoot>();
        // Scripts move the camera away from the eye and back to it.
        var eye = Part("Eye", root);
        (eye.Transform.LocalPosition, eye.Transform.LocalEuler) = (new Vector3(0, 1.3f, -6.3f), new Vector3(4, 0, 0));
        var camera = Part("Camera", eye).Add<Camera>();
        (camera.CullingMask, camera.Background) = (SceneLayers.Mask(SceneLayers.Filmed, SceneLayers.FilmedBeside), new Color(0, 0, 0, 0));
        (camera.FieldOfView, camera.Near, camera.Far) = (22, 1, 60);
        camera.Light = Part("Light", root).Add<Light>();
        camera.Light.Color = new Color(1, 0.95f, 0.88f, 1);
        (stage.camera, stage.lightTran, stage.cont) = (camera, camera.Light.Transform, Part("Cont", root).Transform);
        return root;
    }

    private static SceneObject Part(string name, SceneObject? parent)
    {
        var part = SceneObject.Template(name, parent);
        part.Layer = SceneLayers.Filmed;
        return part;
    }
}
