namespace zub.util;

/// <summary>What a silence switch is about.</summary>
public static class AuidoSilenceMode
{
    public const int All = 0;
    public const int BGSound = 1;
    public const int EffectSound = 2;
}
