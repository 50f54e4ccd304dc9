using System.Globalization;
using zub.config;

namespace zub.cfgutil;

/// <summary>Reads the game's tuning values.</summary>
public static class ConstantsConfigUtil
{
    /// <summary>The value as a number; 0 when it is missing or none.</summary>
    public static float GetFloatVal(int key)
    {
        var value = ConfigAsset.Instance.GetById<ConstantsConfig>(key)?.val;
        return float.TryParse(value, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }
}
