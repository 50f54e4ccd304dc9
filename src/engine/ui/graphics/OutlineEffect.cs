namespace Engine;

/// <summary>Draws four coloured copies beneath the graphic, one towards each corner.</summary>
public class OutlineEffect : ShadowEffect
{
    private protected override void AddCopies(List<UiVertex> v)
    {
        var length = v.Count;
        Apply(v, Color, 0, length, Distance);
        Apply(v, Color, length, 2 * length, Distance with { Y = -Distance.Y });
        Apply(v, Color, 2 * length, 3 * length, Distance with { X = -Distance.X });
        Apply(v, Color, 3 * length, 4 * length, -Distance);
    }
}
