namespace zub.config;

/// <summary>One key of a camera shake's curve; all keys of a shake have its id.</summary>
public sealed class ShakeDataConfig
{
    public int id;
    public float time;
    public float value;
    public float[] param = [];

    /// <summary>The strength of the shake.</summary>
    public float lidu;

    /// <summary>An element of the list, or 0 beyond its end.</summary>
    public float Param(int i) => i < param.Length ? param[i] : 0;
}
