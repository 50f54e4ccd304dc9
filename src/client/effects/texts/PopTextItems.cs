using Engine;
using Qelix;
using zub.res;

namespace zub.anim;

/// <summary>The floating texts of one template: those that rest, and who waits for the template.</summary>
internal sealed class PopTextItems
{
    private readonly Stack<RunningItem> resting = new();
    private readonly List<Action<RunningItem?>> waiting = [];
    private readonly Transform pool;
    private SceneObject? template;
    private bool isLoading = true;

    /// <param name="pool">Where texts rest.</param>
    public PopTextItems(string name, Transform pool)
    {
        this.pool = pool;
        if (AssetLoader2.Instance is { } loader) loader.LoadUIAsync(ResUtil.GetBundleName(name + ".prefab"), name, typeof(SceneObject), Take, []);
        else isLoading = false;
    }

    /// <summary>Whether its template could not be loaded.</summary>
    public bool HasFailed => !isLoading && template == null;

    /// <summary>Answers with a text, now or when the template has come; with null when there is none.</summary>
    public void Fetch(Action<RunningItem?> callback)
    {
        if (isLoading) waiting.Add(callback);
        else callback(Next());
    }

    public void GiveBack(RunningItem item)
    {
        item.Group.Transform.SetParent(pool, keepWorld: false);
        resting.Push(item);
    }

    private RunningItem? Next()
    {
        while (resting.TryPop(out var item))
        {
            if (item.Group.Alive()) return item;
        }
        return template?.Copy().Get<TAGroup>() is { } group ? new RunningItem(this, group) : null;
    }

    private void Take(EngineObject? loaded, object?[] parameters)
    {
        (template, isLoading) = (loaded as SceneObject, false);
        foreach (var callback in waiting) callback(Next());
        waiting.Clear();
    }
}
