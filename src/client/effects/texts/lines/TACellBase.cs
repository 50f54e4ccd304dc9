using Engine;
using zub.skill;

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

    /// <summary>Kept for authors.</summary>
    public bool _entered, _exited;

    public float EndTime => _startTime + _length;

    public abstract void Simple(TextAnimator.Context context);

    protected float ProgressAt(float time) => Progress.At(time, _startTime, _length);
}
