namespace Qelix;

/// <summary>
/// One movement of the characters of a text. Its span is that of the character which is sampled. All characters begin where
/// it begins and stay where it ends, also those that it passes over in between.
/// </summary>
public abstract class TextAnimationCell : XTimelineCellBase
{
    /// <summary>Of a movement without length, in seconds.</summary>
    private const float Shortest = 0.0001f;

    private static readonly TextAnimation.ProcessData nobody = new();

    public TextAnimationActionType actionType;

    /// <summary>The first of the picked characters.</summary>
    public int startIndex;

    /// <summary>How many characters are left out between two picked ones.</summary>
    public int indexSpacing;

    /// <summary>Seconds between two characters that follow each other.</summary>
    public float charInterval;

    /// <summary>The character that is sampled.</summary>
    public TextAnimation.ProcessData Data { get; set; } = nobody;

    public override float StartTime => BaseStartTime + (IsTyped ? charInterval * Data.CharIndex : 0);

    public override float Length
    {
        get
        {
            var length = BaseLength + (IsTyped ? charInterval * (Math.Max(Data.CharLength, 1) - 1) : 0);
            return length > 0 ? length : Shortest;
        }
    }

    private bool IsTyped => actionType is TextAnimationActionType.Typer or TextAnimationActionType.SpacingTyper;

    private bool IsPicked => actionType switch
    {
        TextAnimationActionType.Typer or TextAnimationActionType.Wholeness => true,
        TextAnimationActionType.Spacing or TextAnimationActionType.SpacingTyper => (Data.CharIndex - startIndex) % (Math.Max(indexSpacing, 0) + 1) == 0,
        _ => false,
    };

    public override void OnEnter() => OnSimple(0);

    public override void OnEnterReverse() => OnSimple(0);

    public override void Simple(float time)
    {
        if (IsPicked) OnSimple((time - StartTime) / Length);
    }

    public override void OnExit() => OnSimple(1);

    public override void OnExitReverse() => OnSimple(1);

    /// <summary>Changes the Data.</summary>
    /// <param name="at">From 0 at the start to 1 at the end.</param>
    protected abstract void OnSimple(float at);
}
