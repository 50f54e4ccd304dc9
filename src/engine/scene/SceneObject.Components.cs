namespace Engine;

/// <summary>Adding and finding components. Look-ups take interfaces too, and count disabled components.</summary>
public sealed partial class SceneObject
{
    public T Add<T>() where T : Component => (T)Add(typeof(T));

    /// <summary>On an active object the component is created and switched on before this returns.</summary>
    public Component Add(Type t)
    {
        if (t == typeof(RectTransform)) return NeedRect();
        if (t == typeof(Transform)) return Transform;
        if (t.IsAbstract || !t.IsSubclassOf(typeof(Component))) throw new ArgumentException($"{t.Name} is no component that can be added");
        if (ComponentKind.Of(t).NeedsRect) NeedRect();

        var component = (Component)StoredClass.New(t);
        component.Attach(this);
        components.Add(component);
        if (IsTemplate) return component;
        if (IsDestroyed)
        {
            Life.DestroyNow(component);
            return component;
        }
        try
        {
            Awaken(component, raise: true);
        }
        catch
        {
            Life.Destroy(component);
            throw;
        }
        return component;
    }

    /// <summary>By the full name of the class, as templates write it. Only components of the program can be added.</summary>
    public Component Add(string className) =>
        StoredClass.Find(className)?.Type is { } type && type.IsSubclassOf(typeof(Component))
            ? Add(type)
            : throw new ArgumentException($"There is no component {className}. It is added by its full name, such as Engine.Light");

    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T found) return found;
        }
        return null;
    }

    public Component? Get(Type t)
    {
        foreach (var component in components)
        {
            if (t.IsInstanceOfType(component)) return component;
        }
        return null;
    }

    /// <summary>By the name of the class, with or without its namespace, or that of a class it is derived from.</summary>
    public Component? Get(string className)
    {
        foreach (var component in components)
        {
            for (var type = component.GetType(); type != typeof(Component); type = type!.BaseType)
            {
                if (type!.Name == className || type.FullName == className) return component;
            }
        }
        return null;
    }

    public T? GetUp<T>() where T : class
    {
        for (var at = Transform; at != null; at = at.Parent)
        {
            if (at.Object.Get<T>() is { } found) return found;
        }
        return null;
    }

    /// <summary>Depth first, parents before children; only in active objects unless asked otherwise.</summary>
    public T? GetDown<T>(bool inactive = false) where T : class
    {
        if (!inactive && !ActiveInTree) return null;
        if (Get<T>() is { } own) return own;
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            if (Transform.Child(i).Object.GetDown<T>(inactive) is { } found) return found;
        }
        return null;
    }

    public void GetAll<T>(List<T> into) where T : class
    {
        into.Clear();
        AddAll(into);
    }

    public void GetAllDown<T>(List<T> into, bool inactive = false) where T : class
    {
        into.Clear();
        AddAllDown(into, inactive);
    }

    /// <summary>In a list of its own.</summary>
    public List<T> GetAllDown<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        AddAllDown(found, inactive);
        return found;
    }

    internal void Remove(Component component) => components.Remove(component);

    private void AddAll<T>(List<T> into) where T : class
    {
        foreach (var component in components)
        {
            if (component is T found) into.Add(found);
        }
    }

    private void AddAllDown<T>(List<T> into, bool inactive) where T : class
    {
        if (!inactive && !ActiveInTree) return;
        AddAll(into);
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Child(i).Object.AddAllDown(into, inactive);
    }

    /// <summary>Replaces a plain transform by a rectangle that keeps place, parent and children.</summary>
    private RectTransform NeedRect()
    {
        if (Transform is RectTransform known) return known;
        var rect = new RectTransform();
        rect.Attach(this);
        rect.Replace(Transform);
        Transform.Stage = LifeStage.Ended;
        components[0] = Transform = rect;
        if (!IsTemplate) Awaken(rect, raise: false);
        return rect;
    }
}
