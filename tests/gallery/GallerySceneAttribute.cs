namespace Gallery;

/// <summary>
/// Marks a static method without parameters that fills the empty scene it finds. <c>./run gallery NAME</c> opens it, and
/// tests draw the same.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class GallerySceneAttribute(string name) : Attribute
{
    public string Name => name;
}
