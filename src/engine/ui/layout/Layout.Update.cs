namespace Engine;

// One interface update: layout first, then the meshes of everything that looks different.
public static partial class Layout
{
    private static readonly ElementQueue forLayout = new();
    private static readonly ElementQueue forMeshes = new();

    private static bool isUpdating;

    /// <summary>Gives one call of <see cref="ICanvasElement.Rebuild"/> for each stage of the next update.</summary>
    public static void Register(ICanvasElement e)
    {
        forLayout.Add(e);
        forMeshes.Add(e);
    }

    public static void Unregister(ICanvasElement e)
    {
        forLayout.Remove(e);
        forMeshes.Remove(e);
    }

    /// <summary>What layout code marks as changed still gets its mesh now; what mesh code marks waits for the next update.</summary>
    internal static void Update()
    {
        if (isUpdating) return;
        isUpdating = true;
        InPass = true;
        forLayout.Take();
        forLayout.Run(static element => element.Rebuild(CanvasStage.PreLayout));
        RunMarked();
        forLayout.Run(static element => element.Rebuild(CanvasStage.Layout));
        forLayout.Run(static element => element.Rebuild(CanvasStage.PostLayout));
        forLayout.Run(static element => element.LayoutDone());
        InPass = false;

        forMeshes.Take();
        forMeshes.Run(static element => element.Rebuild(CanvasStage.PreRender));
        forMeshes.Run(static element => element.MeshesDone());
        isUpdating = false;
    }
}
