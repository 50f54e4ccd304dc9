using System.Numerics;

namespace Engine;

/// <summary>Draws the frame: every active camera in rising depth, then what lies over all of them.</summary>
internal static class Cameras
{
    private static readonly List<Camera> turns = [];
    private static readonly DrawList overlays = new();
    private static readonly int timeId = Shader.PropertyId("_T");
    private static readonly ulong ownTime = ShaderKeywords.Bit("_CUSTOM_TIME");

    public static void DrawFrame()
    {
        Gpu.FreeUnused();
        RenderTexture.FreeUnused();
        Painter.Forget();
        if ((ShaderKeywords.Global & ownTime) == 0) Shader.SetGlobal(timeId, Clock.Now * new Vector4(0.05f, 1, 2, 3));

        var screen = DrawTarget.ScreenPicture;
        screen.Begin();
        using (DrawTarget.Use(screen, new Rect(0, 0, screen.Width, screen.Height)))
        {
            if (Gpu.Gl is { } gl) DrawTarget.Clear(gl, new Color(0, 0, 0, 1), ClearMode.All);
            DrawCameras();
            DrawOverlays(screen);
        }
        Draw.CountFrame();
    }

    /// <summary>
    /// Forgets how a scene looked, so that its fog does not lie over the next one. Textures and keywords stay: the program
    /// sets them once for all scenes.
    /// </summary>
    public static void ForgetScene()
    {
        SceneLook.ForgetScene();
        Shader.Globals.ForgetNumbers(except: timeId);
    }

    /// <summary>Draws one more thing over the finished picture; its units are the screen's pixels.</summary>
    public static void DrawOver(in DrawItem item)
    {
        var screen = DrawTarget.ScreenPicture;
        using var former = DrawTarget.Use(screen, new Rect(0, 0, screen.Width, screen.Height));
        new FrameBlock(Matrix4x4.Identity, OverlayLens(screen.Width, screen.Height), default, screen, null).Use();
        Painter.Draw(item);
    }

    /// <summary>Forgets what scenes and scripts have set for all cameras, and all stored pictures.</summary>
    public static void Reset()
    {
        PictureArray.Reset();
        SceneLook.Reset();
        Shader.Globals.Clear();
        ShaderKeywords.Global = 0;
    }

    private static void DrawCameras()
    {
        turns.Clear();
        for (var i = 0; i < Camera.InUse.Count; i++)
        {
            var camera = Camera.InUse[i];
            var at = turns.Count;
            while (at > 0 && turns[at - 1].Depth > camera.Depth) at--;
            turns.Insert(at, camera);
        }
        foreach (var camera in turns)
        {
            if (camera.IsRunning) camera.RenderNow();
        }
    }

    private static void DrawOverlays(RenderTexture screen)
    {
        var toPicture = OverlayLens(screen.Width, screen.Height);
        overlays.Collect(null, Matrix4x4.Identity, toPicture);
        new FrameBlock(Matrix4x4.Identity, toPicture, default, screen, null).Use();
        if (Gpu.Gl is { } gl && !overlays.Hides) screen.Target(gl).BindWithoutDepth(gl);
        overlays.DrawFrom(0);
    }

    /// <summary>One unit a pixel, from the bottom left.</summary>
    private static Matrix4x4 OverlayLens(float width, float height) => new(
        2 / width, 0, 0, 0,
        0, 2 / height, 0, 0,
        0, 0, 1e-5f, 0,
        -1, -1, 0, 1);
}
