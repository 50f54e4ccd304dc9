namespace Engine;

/// <summary>Tells components that listen what happened to their object's place in the tree. One that fails ends nothing else.</summary>
public sealed partial class SceneObject
{
    private const int MostSizesInTurn = 200;

    private static int sizesInTurn;
    private static bool followsItself;

    /// <summary>
    /// Listeners may change sizes in turn. Those that follow each other without end would use up the machine's stack, which
    /// ends the program: from then on nobody hears of a change until the first one is told.
    /// </summary>
    internal void TellSizeChanged()
    {
        if (!followsItself && sizesInTurn == MostSizesInTurn)
        {
            followsItself = true;
            Log.Error($"The size of {Name} changes what it follows, without end.");
        }
        if (followsItself) return;
        sizesInTurn++;
        TellListeners(static listener => listener.SizeChanged());
        if (--sizesInTurn == 0) followsItself = false;
    }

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
