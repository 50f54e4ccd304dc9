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

    /// <param name="pool">Where texts rest.</param>
    public PopTextItems(string name, Transform pool)
    {
        this.pool = pool;
        if (AssetLoader2.Instance is { } loader) loader.LoadUIAsync(ResUtil.GetBundleName(name + ".prefab"), name, typeof(SceneObject), Take, []);
        else IsLoading = false;
    }

    public bool IsLoading { get; private set; } = true;

    /// <summary>Whether its template could not be loaded.</summary>
    public bool HasFailed => !IsLoading && template == null;

    /// <summary>Answers with a text when the template has come, or with null when there is none.</summary>
    public void Wait(Action<RunningItem?> callback) => waiting.Add(callback);

    /// <summary>A text that rests, or a new one; null without a template.</summary>
    public RunningItem? Next()
    {
        while (resting.TryPop(out var item))
        {
            if (item.Group.Alive()) return item;
        }
        return template?.Copy().Get<TAGroup>() is { } group ? new RunningItem(this, group) : null;
    }

    public void GiveBack(RunningItem item)
    {
        item.Rest();
        item.Group.Transform.SetParent(pool, keepWorld: false);
        resting.Push(item);
    }

    private void Take(EngineObject? loaded, object?[] parameters)
    {
        (template, IsLoading) = (loaded as SceneObject, false);
        foreach (var callback in waiting) callback(Next());
        waiting.Clear();
    }
}
