namespace Engine;

/// <summary>The end of an object: it leaves the tree at once, its last callbacks follow.</summary>
public sealed partial class SceneObject
{
    /// <summary>Leaves parent, scene and look-ups. The tree below stays as it is, but nothing of it runs any more.</summary>
    internal void Leave()
    {
        Transform.LeaveSiblings();
        SetStage(LifeStage.Destroyed, components);
        FollowSuspension();
        if (!IsTemplate) Transform.Parent?.Object.TellChildrenChanged();
    }

    /// <summary>Runs the last callbacks of this object and then of the children that it still has.</summary>
    internal void End()
    {
        var own = ListPool<Component>.Take();
        own.AddRange(components);
        SetStage(LifeStage.Ending, own);
        foreach (var component in own) component.EndActivity();
        foreach (var component in own) component.EndLife();
        SetStage(LifeStage.Ended, own);
        ListPool<Component>.Return(own);

        while (Transform.ChildCount > 0)
        {
            var child = Transform.Child(0);
            child.LeaveSiblings();
            child.Object.End();
        }
    }

    private void SetStage(LifeStage stage, List<Component> own)
    {
        Stage = stage;
        foreach (var component in own) component.Stage = stage;
    }
}
