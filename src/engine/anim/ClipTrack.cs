namespace Engine;

/// <summary>What a clip does with one value of one object.</summary>
[Stored]
public sealed class ClipTrack
{
    /// <summary>From the animator's object down to the one that is moved; empty = the animator's own.</summary>
    public string Path = "";

    /// <summary>The component's name in templates; empty = the object itself.</summary>
    public string Component = "";

    /// <summary>A stored field of the component; of the object "position", "rotation", "scale" or "active".</summary>
    public string Field = "";

    /// <summary>
    /// By seconds, one for each number of the value; a missing one leaves its number as it is. Rotations have three, in
    /// degrees, or the four of a quaternion. Flags and whole numbers jump at the keys.
    /// </summary>
    public Curve?[] Curves = [];

    /// <summary>In order of their times, for fields that hold a picture.</summary>
    public List<ClipSprite> Sprites = [];

    internal bool Moves(ClipTrack same) => (Path, Component, Field) == (same.Path, same.Component, same.Field);

    internal float At(int number, float time, float otherwise) =>
        number < Curves.Length && Curves[number] is { } curve ? curve.At(time) : otherwise;

    /// <summary>The value of the last key that was reached.</summary>
    internal float Held(float time, float otherwise)
    {
        if (Curves is not [{ Count: > 0 } curve, ..]) return otherwise;
        var at = 0;
        while (at + 1 < curve.Count && curve[at + 1].Time <= time) at++;
        return curve[at].Value;
    }

    internal Sprite? Held(float time, Sprite? otherwise)
    {
        foreach (var key in Sprites)
        {
            if (key.Time <= time) otherwise = key.Sprite;
        }
        return otherwise;
    }
}
