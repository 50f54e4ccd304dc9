namespace zub;

/// <summary>Moves marked parts of the interface.</summary>
public abstract class CameraAnimationUIItemBase : CameraAnimationDataBase
{
    /// <summary>What the parts are marked with.</summary>
    public string key = "";
}
