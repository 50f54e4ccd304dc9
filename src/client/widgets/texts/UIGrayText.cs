/*
 * Overwrites the colour of the vertices, alpha included, while the mesh is built; switching the
 * component on or off marks the mesh, so that the grey comes or goes.
 */
using Engine;

namespace zub.ui.component;

/// <summary>Shows a text in solid grey, whatever its colours are.</summary>
[Stored("zub.ui.component.UIGrayText")]
public sealed class UIGrayText : UiComponent, IMeshModifier
{
    private static readonly Color32 grey = new(128, 128, 128, 255);

    public void ModifyMesh(UiMesh m)
    {
        if (!IsActive()) return;
        for (var i = 0; i < m.VertexCount; i++) m[i] = m[i] with { Color = grey };
    }

    protected override void WhenEnabled() => Object.Get<Graphic>()?.MarkMesh();

    protected override void WhenDisabled() => Object.Get<Graphic>()?.MarkMesh();
}
