namespace Engine;

/// <summary>Tells components that listen what happened to their object's place in the tree. One that fails ends nothing else.</summary>
public sealed partial class SceneObject
{
    internal void TellSizeChanged() => TellListeners(static listener => listener.SizeChanged());

    internal void TellChildrenChanged() => TellListeners(static listener => listener.ChildrenChanged());

    /// <summary>Tells the whole tree.</summary>
    internal void TellParentChanged()
    {
        TellListeners(static listener => listener.ParentChanged());
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Child(i).Object.TellParentChanged();
    }

    private void TellListeners(Action<ITreeListener> call)
    {
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ITreeListener listener) continue;
            try
            {
                call(listener);
            }
            catch (Exception failure)
            {
                Log.Exception(failure);
            }
        }
    }
}
