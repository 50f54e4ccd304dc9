namespace Engine;

/// <summary>
/// What was destroyed leaves everything at once, but its last callbacks run at the end of the frame, parents before
/// children.
/// </summary>
internal static class Destruction
{
    private static readonly Queue<EngineObject> waiting = new();

    public static void Begin(EngineObject o, bool now)
    {
        switch (o)
        {
            case Transform:
                throw new InvalidOperationException($"The transform of {o.Name} cannot be destroyed alone.");
            case Component component:
                component.Leave();
                break;
            case SceneObject tree:
                tree.Leave();
                break;
            default:
                o.Free();
                return;
        }
        if (now) End(o);
        else waiting.Enqueue(o);
    }

    /// <summary>Ends everything that was destroyed, and what is destroyed meanwhile.</summary>
    public static void EndAll()
    {
        while (waiting.TryDequeue(out var o)) End(o);
    }

    private static void End(EngineObject o)
    {
        if (o is SceneObject tree) tree.End();
        else ((Component)o).End();
    }
}
