using Engine;

namespace Qelix;

/// <summary>How a kind of floating text moves, from its first picture to its last. Of cells that change the same, the last wins.</summary>
[Stored("Qelix.TAData")]
public class TAData : DataAsset
{
    [Stored] public List<TATrack> _tracks { get; set; } = [];

    [Stored] public string _label { get; set; } = "";

    [Stored] public float _length { get; set; } = 1;

    /// <summary>How much longer the text stays than its movements last.</summary>
    [Stored] public float _lengthOffset { get; set; }

    /// <summary>Kept for authors, like the next two.</summary>
    [Stored] public float _minLength { get; set; } = 1;

    [Stored] public float _minViewTime { get; set; }

    [Stored] public float _maxViewTime { get; set; }

    public virtual float ValidLength
    {
        get
        {
            var end = 0f;
            foreach (var track in _tracks)
            {
                foreach (var cell in track._cells) end = Math.Max(end, cell.EndTime);
            }
            return end + _lengthOffset;
        }
    }

    public void Simple(TextAnimator.Context context)
    {
        foreach (var track in _tracks) track.Simple(context);
    }
}
