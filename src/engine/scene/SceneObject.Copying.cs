/*
 * Copies an object tree in two passes and then wakes it. The recursive Twin builds objects and
 * components as templates and maps each original to its twin; the outer Twin then fills the
 * components' stored fields with that map at hand. Copy joins the result to its parent and, unless
 * that parent is a template, brings it to life, creates its components and switches them on.
 */
namespace Engine;

/// <summary>Copies of whole trees, by their components' stored fields.</summary>
public sealed partial class SceneObject
{
    /// <summary>The whole tree is built before the first of its components hears of it.</summary>
    /// <param name="keepWorld">Whether the copy lies where the original does, and not where it lies in its parent.</param>
    public SceneObject Copy(Transform? parent = null, bool keepWorld = false)
    {
        if (IsGone) throw new InvalidOperationException($"{Name} is destroyed and cannot be copied.");

        var copy = Twin(keepWorld);
        if (parent?.Object.IsDestroyed == true)
        {
            Life.Destroy(copy);
            return copy;
        }
        copy.Transform.Join(parent, keepWorld);
        // The copy is still a template here, so this only sets the activity flags to suit the new
        // parent and wakes nothing.
        copy.FollowActivity();
        if (parent?.Object.IsTemplate == true) return copy;

        copy.BringToLife();
        if (parent == null) Scenes.AddRoot(copy.Transform);
        copy.FollowSuspension();
        parent?.Object.TellChildrenChanged();
        var tree = ListPool<Component>.Take();
        try
        {
            // Objects inactive in the tree are left out; their components are created when
            // FollowActivity later switches them on.
            copy.Collect(tree);
            Awaken(tree, raise: true);
        }
        catch
        {
            Life.Destroy(copy);
            throw;
        }
        finally
        {
            ListPool<Component>.Return(tree);
        }
        return copy;
    }

    private SceneObject Twin(bool keepWorld)
    {
        var twins = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var copy = Twin(null, twins);
        copy.Name = Name + "(Clone)";
        if (keepWorld) copy.Transform.CopyWorldPlace(Transform);
        var stored = new StoredCopy(twins);
        // Waits until the whole tree is mapped, so that the map also holds twins built later than
        // the component being filled.
        foreach (var (original, twin) in twins.ToArray())
        {
            // Transforms are skipped because CopyPlace has already set them.
            if (original is Component and not Engine.Transform) stored.Fill(original, twin);
        }
        return copy;
    }

    private SceneObject Twin(SceneObject? parent, Dictionary<object, object> twins)
    {
        var twin = Template(Name, parent, Rect != null);
        (twin.Layer, twin.Tag, twin.HiddenInTools) = (Layer, Tag, HiddenInTools);
        twin.SetActive(ActiveSelf);
        twin.Transform.CopyPlace(Transform);
        twins[this] = twin;
        twins[Transform] = twin.Transform;
        foreach (var component in components)
        {
            if (component is Transform) continue;
            var added = twin.Add(component.GetType());
            added.Enabled = component.Enabled;
            twins[component] = added;
        }
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Child(i).Object.Twin(twin, twins);
        return twin;
    }
}
