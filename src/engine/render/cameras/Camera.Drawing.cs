/*
 * Draws one picture of the camera: components are told, visible things collected, the target
 * cleared, then solid things, the rest and attached commands drawn in turn. RenderNow guards this
 * path, and DrawPicture keeps its order.
 */
namespace Engine;

public sealed partial class Camera
{
    private readonly List<(CameraPoint At, DrawCommands Commands)> attached = [];
    private readonly DrawList list = new();
    private bool isDrawing;

    /// <summary>Draws at once, whether or not the camera is enabled.</summary>
    public void RenderNow()
    {
        // A component called during the drawing may ask for it again; that inner call does nothing
        // instead of recursing.
        if (isDrawing) return;
        isDrawing = true;
        try
        {
            DrawPicture();
        }
        finally
        {
            isDrawing = false;
        }
    }

    /// <summary>Runs the commands at that point of every drawing from now on.</summary>
    public void Attach(CameraPoint at, DrawCommands c) => attached.Add((at, c));

    /// <summary>
    /// Takes away one matching entry, so commands attached twice still run once.
    /// </summary>
    public void Detach(CameraPoint at, DrawCommands c) => attached.Remove((at, c));

    private void DrawPicture()
    {
        // A destroyed target draws nothing, whereas null means the shared screen picture.
        if (Target is { IsGone: true }) return;
        Tell(static component => component.RunBeforeCull());
        // Read after the components ran, so that a camera they moved is collected from its new
        // place.
        var toPicture = View * Projection;
        list.Collect(this, View, toPicture);

        var target = Target ?? DrawTarget.ScreenPicture;
        using var former = DrawTarget.Use(target, PixelRect);
        UseFrame(target);
        if (Gpu.Gl is { } gl)
        {
            // Depth is asked for before clearing, and only if something in the list needs it.
            if (list.Hides) target.TargetBesideWindow(gl).NeedDepth(gl);
            DrawTarget.Clear(gl, Background, Clear);
            if (!list.Hides && Clear != ClearMode.Nothing) target.Target(gl).BindWithoutDepth(gl);
        }
        if (Clear == ClearMode.All && SceneLook.Sky.Alive() && !Orthographic) Painter.Fill(SceneLook.Sky, 0, null);
        Tell(static component => component.RunBeforeRender());

        // Set again, because the components just called may have drawn with another frame's
        // matrices.
        UseFrame(target);
        var formerFaces = Painter.FlipFaces;
        Painter.FlipFaces = FlipFaces;
        // The result is where the remaining items begin, which lets the AfterOpaque commands run
        // between the two halves.
        var rest = list.DrawSolid();
        RunCommands(CameraPoint.AfterOpaque);
        list.DrawFrom(rest);
        RunCommands(CameraPoint.AfterTransparent);
        Painter.FlipFaces = formerFaces;
        Tell(static component => component.RunAfterRender());
    }

    /// <summary>Calls every active component on the camera's own object; an error ends only that call.</summary>
    private void Tell(Action<Component> call)
    {
        var components = ListPool<Component>.Take();
        Object.GetAll(components);
        foreach (var component in components)
        {
            // Checked right before each call, since an earlier component may have switched this
            // one off.
            if (!component.IsActive()) continue;
            try
            {
                call(component);
            }
            catch (Exception failure)
            {
                Log.Exception(failure);
            }
        }
        ListPool<Component>.Return(components);
    }

    private void UseFrame(RenderTexture target) => new FrameBlock(View, View * Projection, Transform.Position, target, this).Use();

    private void RunCommands(CameraPoint point)
    {
        foreach (var (at, commands) in attached)
        {
            if (at == point) commands.Run();
        }
    }
}
