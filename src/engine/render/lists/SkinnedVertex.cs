using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One corner of a thing that bends with its bones; begins like any other, so that it can also be drawn at rest.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct SkinnedVertex
{
    public MeshVertex Corner;
    public Color32 Bones;
    public Color32 Shares;
}
