/*
 * Keeps the interface's camera, and asks CameraManager again when it is not alive.
 */
using Engine;

namespace zub.util;

public static partial class GameObjectUtil
{
    [Lua]
    public static Camera? uiCamera { get; set; }

    [Lua]
    public static Camera? getUiCamera() => uiCamera.Alive() ? uiCamera : uiCamera = CameraManager.UICamera;
}
