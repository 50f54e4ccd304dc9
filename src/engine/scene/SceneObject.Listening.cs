namespace Engine;

/// <summary>Tells components that listen what happened to their object's place in the tree.</summary>
public sealed partial class SceneObject
{
    internal void TellSizeChanged()
    {
        for (var i = 0; i < components.Count; i++) (components[i] as ITreeListener)?.SizeChanged();
    }

    internal void TellChildrenChanged()
    {
        for (var i = 0; i < components.Count; i++) (components[i] as ITreeListener)?.ChildrenChanged();
    }

    /// <summary>Tells the whole tree.</summary>
    internal void TellParentChanged()
    {
        for (var i = 0; i < components.Count; i++) (components[i] as ITreeListener)?.ParentChanged();
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Child(i).Object.TellParentChanged();
    }
}
