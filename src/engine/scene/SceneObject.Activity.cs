namespace Engine;

/// <summary>Switching trees on and off. First all flags change, then the components hear of it, parents first.</summary>
public sealed partial class SceneObject
{
    /// <summary>What wakes may wake other things, such as copies that it makes; so many inside each other at most.</summary>
    private const int DeepestWaking = 100;

    private static int waking;
    private static bool wakesWithoutEnd;

    public bool ActiveSelf { get; private set; } = true;

    public bool ActiveInTree { get; private set; } = true;

    /// <summary>Whether it is part of a destroyed tree that waits for its end: active still, but nothing of it runs.</summary>
    internal bool IsSuspended { get; private set; }

    public void SetActive(bool on)
    {
        if (ActiveSelf == on || IsDestroyed) return;
        ActiveSelf = on;
        FollowActivity();
        if (!IsTemplate) Transform.Parent?.Object.TellChildrenChanged();
    }

    /// <summary>Turns trees of templates into living objects: every creation comes before the first switching on.</summary>
    internal static void AwakenAll(IReadOnlyList<SceneObject> roots)
    {
        var tree = ListPool<Component>.Take();
        foreach (var root in roots) root.BringToLife();
        foreach (var root in roots) root.Collect(tree);
        Awaken(tree, raise: false);
        ListPool<Component>.Return(tree);
    }

    /// <summary>Follows a change of the own flag or of the parent.</summary>
    internal void FollowActivity()
    {
        var parentActive = Transform.Parent?.Object.ActiveInTree ?? true;
        if ((ActiveSelf && parentActive) == ActiveInTree) return;

        var tree = ListPool<Component>.Take();
        if (ActiveInTree) Collect(tree);
        SetActivity(parentActive);
        if (ActiveInTree) Collect(tree);
        if (!IsTemplate) Awaken(tree, raise: false);
        ListPool<Component>.Return(tree);
    }

    /// <summary>Follows a move into a destroyed tree, or out of it in time.</summary>
    internal void FollowSuspension()
    {
        var suspended = IsDestroyed || (Transform.Parent?.Object.IsSuspended ?? false);
        if (suspended != IsSuspended) SetSuspended(suspended);
    }

    private static void Awaken(List<Component> tree, bool raise)
    {
        if (++waking > DeepestWaking) wakesWithoutEnd = true;
        try
        {
            // All fail on the way back to the first one, or each would begin anew.
            if (wakesWithoutEnd && tree.Count > 0) throw new InvalidOperationException($"{tree[0].Name} is copied or switched on without end, by what happens when it is.");
            foreach (var component in tree) component.Create(raise);
            foreach (var component in tree) component.FollowActivity();
        }
        finally
        {
            if (--waking == 0) wakesWithoutEnd = false;
        }
    }

    private static void Awaken(Component component, bool raise)
    {
        component.Create(raise);
        component.FollowActivity();
    }

    private void BringToLife()
    {
        IsTemplate = false;
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Child(i).Object.BringToLife();
    }

    private void SetActivity(bool parentActive)
    {
        var active = ActiveSelf && parentActive;
        if (active == ActiveInTree) return;
        ActiveInTree = active;
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Child(i).Object.SetActivity(ActiveInTree);
    }

    private void SetSuspended(bool on)
    {
        IsSuspended = on;
        foreach (var component in components) component.FollowSuspension();
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Child(i).Object.SetSuspended(on);
    }

    /// <summary>The components of all active objects of the tree, or of hidden ones too, parents first.</summary>
    private void Collect(List<Component> into, bool hidden = false)
    {
        if (!ActiveInTree && !hidden) return;
        into.AddRange(components);
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Child(i).Object.Collect(into, hidden);
    }
}
