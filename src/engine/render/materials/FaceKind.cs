namespace Engine;

/// <summary>Which side of a triangle is drawn.</summary>
internal enum FaceKind
{
    Both,
    Front,
    Back,
}
