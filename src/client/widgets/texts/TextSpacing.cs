using System.Numerics;
using Engine;
using uiext;

/// <summary>Moves the letters of a text apart, or together.</summary>
[Stored("TextSpacing")]
public sealed class TextSpacing : UiComponent, IMeshModifier
{
    /// <summary>Units between one letter and the next.</summary>
    [Stored]
    public float _textSpacing
    {
        get;
        set
        {
            field = value;
            if (IsActive()) Object.Get<Graphic>()?.MarkMesh();
        }
    } = 1;

    public void ModifyMesh(UiMesh m)
    {
        if (!IsActive() || m.VertexCount == 0 || Object.Get<UiText>() is not { } text) return;
        var triangles = ListPool<UiVertex>.Get();
        m.GetTriangles(triangles);
        // The letter that stays: the first, the middle or the last one of the whole text.
        var still = (triangles.Count / 6 - 1) * (text.Alignment % 3) / 2f;
        for (var i = 0; i < triangles.Count; i++)
        {
            var vertex = triangles[i];
            triangles[i] = vertex with { Position = vertex.Position + new Vector3(_textSpacing * (i / 6 - still), 0, 0) };
        }
        m.SetTriangles(triangles);
        ListPool<UiVertex>.Release(triangles);
    }
}
