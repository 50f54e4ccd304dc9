namespace zub.config;

/// <summary>One of the game's tuning values.</summary>
public sealed class ConstantsConfig
{
    public int id;
    public string val = "";
}
