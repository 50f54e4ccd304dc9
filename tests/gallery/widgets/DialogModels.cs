using System.Numerics;
using zub.ui.ext;

namespace Gallery;

/// <summary>Models in dialogs: among the parts of the interface, in pictures, and on a stage of their own.</summary>
internal static class DialogModels
{
    private static readonly Quaternion toPlayer = MathX.FromEuler(new Vector3(0, 180, 0));

    /// <summary>Two dialogs with a keeper on each. The upper one covers most of the lower keeper, but no part of its own.</summary>
    [GalleryScene("models-between-panels")]
    private static void Between()
    {
        var canvas = OpenCanvas();
        var (lower, upper) = (PutDialog(canvas, 60, 120, 630, 700, 10), PutDialog(canvas, 200, 500, 430, 560, 20));
        OwnPackages.OpenGame(() =>
        {
            lower.ShowByPos("role/keeper_01", new Vector3(0, -300, 0), new Vector3(330), toPlayer, null);
            upper.ShowByPos("role/keeper_03", new Vector3(0, -220, 0), new Vector3(260), toPlayer, null);
        });
    }

    /// <summary>Three keepers, each in its own picture; a drag across one turns it.</summary>
    [GalleryScene("turning-models")]
    private static void Turning()
    {
        var canvas = OpenCanvas();
        var images = new ModelImage[3];
        for (var i = 0; i < images.Length; i++)
        {
            var back = Panel.PutImage(canvas, Panel.Frame, 75, 60 + i * 410, 600, 390, ImageKind.Sliced);
            images[i] = Panel.Put<RawImage>(back.Transform, 5, 5, 590, 380).Object.Add<ModelImage>();
        }
        OwnPackages.OpenGame(() =>
        {
            for (var i = 0; i < images.Length; i++) images[i].ShowRole($"role/keeper_0{i + 1}", default, Vector3.One, toPlayer, false, true, "idle01");
        });
    }

    /// <summary>A drag anywhere swings the light. The buttons change the role.</summary>
    [GalleryScene("stage-image")]
    private static void Stage()
    {
        var canvas = OpenCanvas();
        var back = Panel.PutImage(canvas, Panel.Frame, 55, 90, 640, 900, ImageKind.Sliced);
        var stage = Panel.Put<RawImage>(back.Transform, 10, 10, 620, 880).Object.Add<StageImage>();
        for (var i = 1; i <= 6; i++)
        {
            var role = "role/keeper_0" + i;
            var button = Panel.PutImage(canvas, Panel.Frame, i * 108 - 53, 1040, 100, 80, ImageKind.Sliced);
            Panel.PutText(button.Transform, i.ToString(), 0, 0, 100, 80, 32).Alignment = 4;
            button.Object.Add<Button>().Clicked.Add(() => Show(role));
        }
        OwnPackages.OpenGame(() => Show("role/keeper_01"));

        void Show(string role) => stage.ShowRole(role, default, Vector3.One, Quaternion.Identity, true);
    }

    /// <summary>A canvas before a camera, as the game's interface has it.</summary>
    private static Transform OpenCanvas()
    {
        var camera = Shapes.Put<Camera>("CameraUI", default);
        (camera.Orthographic, camera.OrthoSize, camera.Far) = (true, 5, 200);
        camera.Light = Shapes.Put<Light>("light", default);
        camera.Light.Transform.LocalEuler = new Vector3(32, 24, 0);
        SceneLook.Samples = 4;
        var canvas = Panel.Open();
        (canvas.Mode, canvas.Camera) = (CanvasMode.Camera, camera);
        return canvas.Transform;
    }

    private static UIModel PutDialog(Transform parent, float x, float y, float width, float height, int order)
    {
        var dialog = Panel.PutImage(parent, Panel.Frame, x, y, width, height, ImageKind.Sliced);
        var canvas = dialog.Object.Add<Canvas>();
        (canvas.OverrideSorting, canvas.SortingOrder) = (true, order);
        return Panel.Put<UIModel>(dialog.Transform, 0, 0, width, height);
    }
}
