namespace Engine;

/// <summary>Draws a mesh that follows bones.</summary>
public sealed class SkinnedRenderer : Renderer
{
    [Stored] public Mesh? Mesh { get; set; }

    [Stored] public Transform[] Bones { get; set; } = [];

    public override Bounds Bounds => throw new NotImplementedException();

    private protected override bool Fill(ref DrawItem item, DrawList list) => throw new NotImplementedException();
}
