namespace Engine;

/// <summary>The roots of one scene, or the kept ones.</summary>
internal sealed class RootList(Scene? scene) : List<Transform>
{
    public Scene? Scene => scene;
}
