using Engine;

namespace uiext;

/// <summary>One copy below the text in place of an outline's four, where many texts are drawn.</summary>
[Stored("uiext.OutlineExt")]
public sealed class OutlineExt : OutlineEffect
{
    /// <summary>Kept for templates.</summary>
    [Stored] public float alphaThreshold { get; set; } = 0.001f;

    public override void ModifyMesh(UiMesh m)
    {
        if (!IsActive()) return;
        var triangles = ListPool<UiVertex>.Get();
        m.GetTriangles(triangles);
        Apply(triangles, Color, 0, triangles.Count, Distance);
        m.SetTriangles(triangles);
        ListPool<UiVertex>.Release(triangles);
    }
}
