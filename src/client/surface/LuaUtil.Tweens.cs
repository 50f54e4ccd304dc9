using System.Runtime.CompilerServices;
using Engine;

namespace Teskor;

/// <summary>Small movements of colours and numbers.</summary>
public static partial class LuaUtil
{
    /// <summary>The last pulse of each picture.</summary>
    private static readonly ConditionalWeakTable<Image, Tween> pulses = [];

    /// <summary>Fades a picture to and fro. One that does so already begins anew, from its colour at rest.</summary>
    [Lua]
    public static Tween ImgDoFadeLoop(Image image, float targetAlpha, float time, int loops, int easeType)
    {
        if (pulses.TryGetValue(image, out var last)) last.Undo();
        var pulse = image.Color(image.Color with { A = targetAlpha }, time).Loops(loops, backAndForth: true).Ease(easeType);
        pulses.AddOrUpdate(image, pulse);
        return pulse;
    }

    [Lua]
    public static Tween? ImgDOColor(Graphic? image, Color endValue, float duration, Action? luafuc)
    {
        if (!image.Alive()) return null;
        var tween = image.Color(endValue, duration);
        return luafuc == null ? tween : tween.OnDone(luafuc);
    }

    [Lua]
    public static Tween? TxtDOColor(UiText? txt, Color endValue, float duration, Action? luafuc) => ImgDOColor(txt, endValue, duration, luafuc);

    /// <summary>Counts from one number to another and calls the function with each value.</summary>
    [Lua]
    public static Tween? ZintelTo(Action<float>? fc, float a1, float a2, float a3) => fc == null ? null : Engine.Tweens.To(() => a1, fc, a2, a3);

    /// <summary>Ends it where it is, or at its end.</summary>
    [Lua] public static void KillTweener(Tween? tweener, bool complete) => tweener?.Kill(complete);

    [Lua] public static void KillSequence(Sequence? sequence, bool complete) => sequence?.Kill(complete);
}
