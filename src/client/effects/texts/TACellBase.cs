using Engine;

namespace Qelix;

/// <summary>One movement of a floating text. Before its time it gives where it starts from, afterwards where it ends.</summary>
[Stored]
public abstract class TACellBase
{
    public float _startTime;
    public float _length;
    public string _label = "";
    public bool _disabled;
    public Color _bgColor = new(0, 1, 1, 0.5f);
    public TAActionType actionType = TAActionType.Wholeness;
    public int startIndex;
    public int indexSpacing;
    public float charInterval;

    public float EndTime => _startTime + _length;

    public abstract void Simple(TextAnimator.Context context);

    /// <summary>From 0 to 1; a cell without length is over as soon as it begins.</summary>
    protected float ProgressAt(float time) => _length > 0 ? Math.Clamp((time - _startTime) / _length, 0, 1) : time < _startTime ? 0 : 1;

    protected static float Between(float from, float to, float share) => from + (to - from) * share;

    protected static Color Between(Color from, Color to, float share) =>
        new(Between(from.R, to.R, share), Between(from.G, to.G, share), Between(from.B, to.B, share), Between(from.A, to.A, share));
}
