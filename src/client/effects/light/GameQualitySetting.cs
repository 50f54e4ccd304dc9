using Engine;
using zub.evt;

namespace zub.view;

/// <summary>How richly scenes and effects are drawn: 1 low, 2 medium, 3 high.</summary>
[LuaClass("zub.view.GameQualitySetting")]
public static class GameQualitySetting
{
    private const int High = 3;
    private const int LowLod = 300, MediumLod = 350, HighLod = 500;

    /// <summary>The event of every choice of a level, also of the same one.</summary>
    [Lua] public const string QUALITY_CHANGE = EffectEvent.QUALITY_CHANGE;

    [Lua]
    public static int level
    {
        get;
        set
        {
            field = value;
            if (value == 1) SetLowLevel();
            else if (value == 2) SetMediumLevel();
            else if (value == High) SetHighLevel();
            Messenger.Tell(EffectEvent.QUALITY_CHANGE, value);
        }
    } = 2;

    [Lua] public static bool IsHigh => level == High;

    /// <summary>What the engine itself calls its quality; a machine's settings decide that here.</summary>
    public static void SetQuality() => SceneLook.Quality = 1;

    public static void SetLowLevel() => SceneLook.MaxShaderLod = LowLod;

    public static void SetMediumLevel() => SceneLook.MaxShaderLod = MediumLod;

    public static void SetHighLevel() => SceneLook.MaxShaderLod = HighLod;
}
