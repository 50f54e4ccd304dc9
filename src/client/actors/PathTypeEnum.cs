namespace zub;

/// <summary>Where heroes wander.</summary>
public enum PathTypeEnum
{
    /// <summary>The main city.</summary>
    MAIN = 1,

    /// <summary>The guild hall, on its paths.</summary>
    UNION = 2,
}
