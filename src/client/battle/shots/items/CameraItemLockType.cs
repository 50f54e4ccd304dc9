namespace zub;

/// <summary>How a move treats one axis of its destination.</summary>
public enum CameraItemLockType
{
    /// <summary>It takes the destination as it is.</summary>
    None = 0,

    /// <summary>It moves along the view until the destination is in the middle of the picture.</summary>
    CorrectTarget = 1,

    /// <summary>It stays beside the camera's own place.</summary>
    OffsetSelf = 2,
}
