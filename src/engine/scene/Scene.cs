namespace Engine;

/// <summary>A set of objects that come and go together.</summary>
public sealed class Scene
{
    internal Scene(string name)
    {
        Name = name;
        RootTransforms = new RootList(this);
    }

    public string Name { get; }

    /// <summary>From the loading to the end of the unloading.</summary>
    public bool Valid { get; internal set; } = true;

    /// <summary>From the loading to the beginning of the unloading.</summary>
    public bool Loaded { get; internal set; } = true;

    /// <summary>A copy, safe to walk while objects come and go.</summary>
    public IReadOnlyList<SceneObject> Roots => RootTransforms.Objects;

    internal RootList RootTransforms { get; }
}
