namespace Engine;

/// <summary>The open scenes, and the objects that stay when scenes go.</summary>
public static class Scenes
{
    private const int MostClosingRounds = 100;

    private static readonly List<Scene> open = [];
    private static readonly RootList kept = new(null);
    private static Scene? active;

    /// <summary>New objects without a parent become its roots.</summary>
    public static Scene Active
    {
        get => active ??= Add("");
        set
        {
            if (value.Loaded) active = value;
        }
    }

    /// <summary>A copy, safe to walk while scenes come and go.</summary>
    public static IReadOnlyList<Scene> Open => [.. open];

    public static IReadOnlyList<SceneObject> Kept => kept.Objects;

    /// <summary>
    /// Gives templates of the roots of a scene, or null: from the open packages (true), or from the application's own
    /// scenes. Raises <see cref="InvalidDataException"/> for a damaged one.
    /// </summary>
    internal static Func<string, bool, IReadOnlyList<SceneObject>?>? Source { get; set; }

    /// <summary>Reads ahead, on a worker, what a scene refers to.</summary>
    internal static Func<string, Task>? Preparation { get; set; }

    /// <summary>Called before the first object of a scene wakes that takes the place of all others.</summary>
    internal static Action? Replacing { get; set; }

    /// <summary>Of two scenes with one name the newer.</summary>
    public static Scene? Get(string name) => open.FindLast(scene => scene.Name == name);

    /// <summary>Loads one of the application's own scenes in place of all others. Kept objects stay.</summary>
    public static void Load(string name)
    {
        try
        {
            if (Source?.Invoke(name, false) is { } roots) Enter(name, roots, additive: false);
            else Log.Error($"There is no scene \"{name}\".");
        }
        catch (InvalidDataException damage)
        {
            Log.Error(damage.Message);
        }
    }

    /// <summary>Looks in the open packages first. The scene is there when the request is done.</summary>
    public static SceneRequest LoadAsync(string name, bool additive)
    {
        var request = new SceneRequest();
        Load(request, name, additive);
        return request;
    }

    /// <summary>The scene's objects end with this frame. The only scene stays.</summary>
    public static void UnloadAsync(Scene s)
    {
        if (!s.Loaded) return;
        if (open.Exists(scene => scene != s && scene.Loaded)) Unload(s);
        else Log.Warn($"The only scene, \"{s.Name}\", cannot be unloaded.");
    }

    private static async void Load(SceneRequest request, string name, bool additive)
    {
        await Task.Yield();
        if (Preparation != null) await Preparation(name);
        try
        {
            var roots = Source?.Invoke(name, true) ?? Source?.Invoke(name, false);
            if (roots != null) Enter(name, roots, additive);
            request.Failed = roots == null;
        }
        catch (InvalidDataException damage)
        {
            Log.Error(damage.Message);
            request.Failed = true;
        }
        request.Done = true;
    }

    internal static void AddRoot(Transform root) => root.Enlist(Active.RootTransforms);

    /// <summary>The roots of all loaded scenes and the kept ones.</summary>
    internal static void AddRootsTo(List<Transform> roots)
    {
        foreach (var scene in open)
        {
            if (scene.Loaded) roots.AddRange(scene.RootTransforms);
        }
        roots.AddRange(kept);
    }

    internal static void Keep(Transform root)
    {
        if (root.Siblings == kept) return;
        root.LeaveSiblings();
        root.Enlist(kept);
    }

    internal static int CompareRoots(Transform a, Transform b) => Place(a).CompareTo(Place(b));

    /// <summary>Ends the scenes whose unloading began before, once their objects have ended. Tells whether there were any.</summary>
    internal static bool EndUnloaded()
    {
        var before = open.Count;
        for (var i = open.Count - 1; i >= 0; i--)
        {
            if (open[i].Loaded) continue;
            open[i].Valid = false;
            open.RemoveAt(i);
        }
        return open.Count < before;
    }

    /// <summary>Destroys everything, kept objects too, and what the last callbacks make.</summary>
    internal static void Close()
    {
        for (var round = 0; open.Count + kept.Count > 0; round++)
        {
            if (round == MostClosingRounds)
            {
                Log.Warn($"Last callbacks make new objects without end: {Active.Roots.FirstOrDefault()?.Name} and others are left out.");
                open.Clear();
                kept.Clear();
                active = null;
                return;
            }
            foreach (var scene in Open) Unload(scene);
            foreach (var root in Kept) Life.Destroy(root);
            Destruction.EndAll();
            EndUnloaded();
        }
    }

    private static Scene Add(string name)
    {
        var scene = new Scene(name);
        open.Add(scene);
        return scene;
    }

    private static void Enter(string name, IReadOnlyList<SceneObject> roots, bool additive)
    {
        if (!additive)
        {
            foreach (var other in Open) Unload(other);
            Replacing?.Invoke();
        }
        var scene = Add(name);
        if (!additive || active == null) active = scene;
        foreach (var root in roots) root.Transform.Enlist(scene.RootTransforms);
        SceneObject.AwakenAll(roots);
    }

    private static void Unload(Scene scene)
    {
        scene.Loaded = false;
        if (active == scene) active = open.FindLast(other => other.Loaded);
        foreach (var root in scene.Roots) Life.Destroy(root);
    }

    private static int Place(Transform root) =>
        root.Siblings is RootList { Scene: { } scene } ? open.IndexOf(scene) : int.MaxValue;
}
