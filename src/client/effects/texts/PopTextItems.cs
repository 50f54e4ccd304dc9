using Engine;
using Qelix;
using zub.res;
using zub.util;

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
        else (IsLoading, HasFailed) = (false, true);
    }

    public bool IsLoading { get; private set; } = true;

    /// <summary>Whether its template could not be loaded.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>Answers with a text when the template has come, or with null when there is none.</summary>
    public void Wait(Action<RunningItem?> callback) => waiting.Add(callback);

    public void StopWaiting() => waiting.Clear();

    /// <summary>A text that rests, or a new one; null without a template.</summary>
    public RunningItem? Next()
    {
        while (resting.TryPop(out var item))
        {
            if (item.Group.Alive()) return item;
        }
        return template == null ? null : new RunningItem(this, template.Copy().Get<TAGroup>()!);
    }

    public void GiveBack(RunningItem item)
    {
        item.Rest();
        item.Group.Transform.SetParent(pool, keepWorld: false);
        resting.Push(item);
    }

    private void Take(EngineObject? loaded, object?[] parameters)
    {
        (template, IsLoading, HasFailed) = (loaded as SceneObject, false, loaded is not SceneObject);
        if (template != null && template.Get<TAGroup>() == null)
        {
            LoggerHelper.Error($"the template {template.Name} of floating texts has no {nameof(TAGroup)}", false);
            template = null;
        }
        foreach (var callback in waiting) callback(Next());
        waiting.Clear();
    }
}
