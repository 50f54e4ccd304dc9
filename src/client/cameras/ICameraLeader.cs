using Engine;

namespace zub;

/// <summary>
/// Leads a camera frame by frame, perhaps for a whole battle, and may turn to another camera. The shots of skills need not
/// wait for it: they end it.
/// </summary>
public interface ICameraLeader : ICameraMover
{
    Camera? Led { get; }

    bool ICameraMover.HasCamera => Led != null;
}
