namespace zub.config;

/// <summary>A sound of the interface. Its volume is in per cent.</summary>
public sealed class SoundConfig
{
    public int id;
    public string name = "";
    public int volume;
}
