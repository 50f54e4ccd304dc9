namespace Engine;

/// <summary>The end of an object: it leaves the tree at once, its last callbacks follow.</summary>
public sealed partial class SceneObject
{
    /// <summary>Leaves parent, scene and look-ups. The tree below stays as it is, but nothing of it runs any more.</summary>
    internal void Leave()
    {
        var parent = Transform.Parent;
        Transform.Detach();
        IsGone = true;
        foreach (var component in components) component.IsGone = true;
        Suspend();
        if (!IsTemplate) parent?.TellChildrenChanged();
    }

    /// <summary>Runs the last callbacks of this object and then of the children that it still has.</summary>
    internal void End()
    {
        var own = ListPool<Component>.Take();
        own.AddRange(components);
        IsGone = false;
        foreach (var component in own) component.IsGone = false;
        foreach (var component in own) component.EndActivity();
        foreach (var component in own) component.End();
        IsGone = true;
        foreach (var component in own) component.IsGone = true;
        ListPool<Component>.Return(own);

        while (Transform.ChildCount > 0)
        {
            var child = Transform.Child(0);
            child.Detach();
            child.Object.End();
        }
    }

    internal void Suspend()
    {
        foreach (var component in components) component.Suspend();
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Child(i).Object.Suspend();
    }

    /// <summary>A child that was moved out of a destroyed tree in time goes on.</summary>
    internal void Resume()
    {
        foreach (var component in components) component.Resume();
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Child(i).Object.Resume();
    }
}
