using System.Numerics;

namespace Engine;

/// <summary>Draws a coloured copy of the graphic beneath it, moved by a distance.</summary>
public class ShadowEffect : UiComponent, IMeshModifier
{
    private static readonly List<UiVertex> scratch = [];

    [Stored] public Color Color { get; set => Change(ref field, value); } = new(0, 0, 0, 0.5f);

    [Stored] public Vector2 Distance { get; set => Change(ref field, value); } = new(1, -1);

    /// <summary>Multiplies the shadow's alpha by that of the graphic.</summary>
    [Stored] public bool UseAlpha { get; set => Change(ref field, value); } = true;

    public virtual void ModifyMesh(UiMesh m)
    {
        if (!IsActive()) return;
        m.GetTriangles(scratch);
        AddCopies(scratch);
        m.SetTriangles(scratch);
    }

    /// <summary>
    /// Appends the vertices <paramref name="from"/> to <paramref name="to"/> unchanged and turns the old ones, which are
    /// drawn first, into the shadow.
    /// </summary>
    protected void Apply(List<UiVertex> v, Color c, int from, int to, Vector2 d)
    {
        Color32 color = c;
        for (var i = from; i < to; i++)
        {
            var vertex = v[i];
            v.Add(vertex);
            vertex.Position += new Vector3(d, 0);
            vertex.Color = UseAlpha ? color with { A = (byte)(color.A * vertex.Color.A / 255) } : color;
            v[i] = vertex;
        }
    }

    private protected virtual void AddCopies(List<UiVertex> v) => Apply(v, Color, 0, v.Count, Distance);

    protected override void WhenEnabled() => MarkGraphic();

    protected override void WhenDisabled() => MarkGraphic();

    protected override void WhenAnimated() => MarkGraphic();

    private void MarkGraphic() => Object.Get<Graphic>()?.MarkMesh();

    private void Change<T>(ref T stored, T value)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value)) return;
        stored = value;
        MarkGraphic();
    }
}
