namespace Engine;

/// <summary>The roots of one scene, or the kept ones.</summary>
internal sealed class RootList(Scene? scene) : List<Transform>
{
    public Scene? Scene => scene;

    /// <summary>A copy, safe to walk while objects come and go.</summary>
    public IReadOnlyList<SceneObject> Objects => [.. this.Select(root => root.Object)];
}
