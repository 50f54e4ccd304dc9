namespace zub;

/// <summary>How one model shakes.</summary>
public sealed class IKShakeObj
{
    /// <summary>The model's.</summary>
    public string name = "";

    public IKShakeData[] shakes = [];
}
