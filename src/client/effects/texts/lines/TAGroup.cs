using Engine;

namespace Qelix;

/// <summary>A floating text of one or two lines, which one time drives.</summary>
[Stored("Qelix.TAGroup")]
public sealed class TAGroup : Component
{
    [Stored] private TextAnimator? _line1;
    [Stored] private TextAnimator? _line2;

    private static readonly List<TextAnimator> found = [];

    private float _current;

    public TextAnimator? line1 { get => _line1; set => _line1 = value; }

    public TextAnimator? line2 { get => _line2; set => _line2 = value; }

    /// <summary>Seconds of the line that moves longest.</summary>
    public float timeMax { get; set; }

    public float current
    {
        get => _current;
        set
        {
            _current = value;
            if (_line1.Alive()) _line1.time = value;
            if (_line2.Alive()) _line2.time = value;
        }
    }

    public void RefreshMaxTime() => timeMax = Math.Max(_line1?.ValidLength ?? 0, _line2?.ValidLength ?? 0);

    /// <summary>Both lines stand at the beginning of their movement.</summary>
    public void Restart()
    {
        _current = 0;
        _line1?.Restart();
        _line2?.Restart();
    }

    protected override void WhenEnabled()
    {
        Object.GetAllDown(found);
        if (found.Count > 0) _line1 = found[0];
        if (found.Count > 1) _line2 = found[1];
        found.Clear();
    }
}
