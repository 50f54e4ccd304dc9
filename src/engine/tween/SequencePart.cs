namespace Engine;

/// <summary>A tween at its time in a sequence.</summary>
internal readonly record struct SequencePart(Tween Tween, double Start)
{
    public double End => Start + Tween.Length;
}
