using zub.config;

namespace zub.cfgutil;

/// <summary>Looks up how loud sounds are, and remembers each answer while the database is open.</summary>
public static class SoundConfigUtil
{
    private const int Usual = 100;

    private static readonly Dictionary<string, uint> volumes = [];

    /// <summary>The reader that the remembered answers came from.</summary>
    private static ConfigAsset? source;

    /// <summary>From 0 to 100.</summary>
    public static uint VolumeOf(string sound)
    {
        var reader = ConfigAsset.Instance;
        if (!reader.ready) return Usual;
        if (source != reader) volumes.Clear();
        source = reader;
        if (volumes.TryGetValue(sound, out var known)) return known;
        return volumes[sound] = (uint)(reader.getByField<SoundConfig>("name", sound).FirstOrDefault()?.volume ?? Usual);
    }
}
