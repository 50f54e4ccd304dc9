namespace Engine;

/// <summary>Copies of whole trees, by their components' stored fields.</summary>
public sealed partial class SceneObject
{
    /// <summary>The whole tree is built before the first of its components hears of it.</summary>
    public SceneObject Copy(Transform? parent = null, bool keepWorld = false)
    {
        if (IsGone) throw new InvalidOperationException($"{Name} is destroyed and cannot be copied.");

        var twins = new Dictionary<EngineObject, EngineObject>();
        var copy = Twin(null, twins);
        copy.Name = Name + "(Clone)";
        foreach (var (original, twin) in twins)
        {
            if (original is Component and not Engine.Transform) StoredCopy.Fill(original, twin, twins);
        }
        copy.Transform.SetParent(parent, keepWorld);
        if (parent?.Object.IsTemplate == true) return copy;
        MarkAlive(copy);
        if (parent == null) Scenes.AddRoot(copy.Transform);
        copy.SetActivity(parent?.Object.ActiveInTree ?? true);
        try
        {
            Awaken([copy], true);
        }
        catch
        {
            Life.Destroy(copy);
            throw;
        }
        return copy;
    }

    private SceneObject Twin(SceneObject? parent, Dictionary<EngineObject, EngineObject> twins)
    {
        var twin = new SceneObject(Name, parent?.Transform, Rect != null, true)
        {
            Layer = Layer,
            Tag = Tag,
            HiddenInTools = HiddenInTools,
            activeSelf = activeSelf,
        };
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
