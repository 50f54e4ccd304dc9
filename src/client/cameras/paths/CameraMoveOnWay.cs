using Engine;

namespace zub;

/// <summary>Leads a camera from one authored view to another.</summary>
public static class CameraMoveOnWay
{
    /// <summary>A camera is on its way; no skill moves it meanwhile.</summary>
    public static bool Working => false;

    public static int ActionMask => 0;

    public static void SetTo(int id, Camera camera)
    {
    }

    public static void MoveTo(int toId, Camera camera)
    {
    }

    public static void Break()
    {
    }
}
