using Engine;
using zub.view;

namespace zub.battlescene;

/// <summary>The camera that shows the battle.</summary>
public abstract partial class IBattleScene
{
    private Camera? equipped;

    /// <summary>
    /// The camera of the battle's own map, with the rig and the picture effects of a fight; null until scripts have shown
    /// it. The one that showed the place before is none of the battle's business.
    /// </summary>
    public Camera? FindCamera()
    {
        if (CameraManager.FightCamera is not { } camera || !camera.Alive()) return null;
        if (camera == equipped) return camera;
        if (!CameraManager.HasFightCamera && !IsMap(camera.Object.Scene?.Name)) return null;
        FreeCamera();
        camera.Object.GetOrAddComponent<CameraEffect>();
        CameraCtrl.Current = camera.Object.GetOrAddComponent<CameraCtrl>();
        return equipped = camera;
    }

    /// <summary>Ends whatever still moves the camera, and puts it back.</summary>
    private void FreeCamera()
    {
        if (!equipped.Alive()) return;
        equipped.Object.Get<CameraCtrl>()?.SettleBase();
        CameraOwner.Of(equipped).Return();
    }

    private static bool IsMap(string? scene) => scene != null && !scene.Contains("scene_main") && (scene.Contains("guaji") || scene.Contains("fight"));
}
