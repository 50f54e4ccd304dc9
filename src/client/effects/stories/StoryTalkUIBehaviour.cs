using Engine;
using zub.cfgutil;
using zub.config;

namespace zub.Story;

/// <summary>Lets the words of a talk bubble appear. It lies beside them and their typewriter.</summary>
public sealed class StoryTalkUIBehaviour : Component
{
    /// <summary>Rows of the constants: the seconds in which a whole line fades in; letters a second and the seconds in which each fades in.</summary>
    private const int FadeConstant = 20604, TypingConstant = 20605;

    private TypewriterEffect? typewriterEffect;

    public void SetData(string message, WordType wordType)
    {
        if (!typewriterEffect.Alive()) return;
        switch (wordType)
        {
            case WordType.Directly: typewriterEffect.Directly(message); break;
            case WordType.Fade: typewriterEffect.DoFade(message); break;
            case WordType.WordByWord: typewriterEffect.WordByWord(message); break;
        }
    }

    public void SetStyle(UiText text, FontStyle? style)
    {
        if (style == null) return;
        (text.Alignment, text.Size, text.Color) = (style.Alignment, style.Size, style.FontColor);
        if (text.Object.Get<OutlineEffect>() is { } outline) outline.Color = style.OutLineColor;
    }

    protected override void WhenCreated()
    {
        typewriterEffect = Object.Get<TypewriterEffect>();
        if (typewriterEffect == null) return;
        if (ConstantsConfigUtil.GetVal(FadeConstant) is { Length: > 0 } seconds) typewriterEffect.duration = SqlUtil.SafeGetFloat(seconds);
        if (ConstantsConfigUtil.GetVal(TypingConstant).Split('|') is not [var speed, var fade]) return;
        (typewriterEffect.charsPerSecond, typewriterEffect.fadeInTime) = (SqlUtil.SafeGetInt(speed), SqlUtil.SafeGetFloat(fade));
    }
}
