using System.Numerics;
using Engine;

namespace zub.Story;

/// <summary>Puts a camera into its place when an event of the template says so; it then shows only what belongs to the story.</summary>
public sealed class SignalTimelineLayer : Component
{
    private const int StoryLayers = 1 << 11;

    public int fov;
    public Vector3 pos;

    /// <summary>In degrees.</summary>
    public Vector3 Rotation;

    public void cameraChange(Transform transform)
    {
        if (transform.Object.Get<Camera>() is not { } camera) return;
        (camera.CullingMask, camera.Physical, camera.FieldOfView) = (StoryLayers, false, fov);
        (transform.LocalPosition, transform.LocalEuler) = (pos, Rotation);
    }
}
