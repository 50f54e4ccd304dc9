namespace Qelix;

/// <summary>A text that moves as its owner sets the time, in seconds.</summary>
public interface ITextAnimationPlayable
{
    float TimeMax { get; }

    float TimeCurrent { get; set; }
}
