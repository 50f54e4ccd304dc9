namespace Engine;

/// <summary>
/// Looks into the scene and draws what it sees, into its target texture or into the picture that all cameras without a
/// target share, in rising <see cref="Depth"/>.
/// </summary>
public sealed partial class Camera : Component
{
    private static readonly List<Camera> active = [];

    /// <summary>The first active camera whose object has the tag "MainCamera".</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in active)
            {
                if (camera.IsRunning && camera.Object.Tag == "MainCamera") return camera;
            }
            return null;
        }
    }

    /// <summary>The active cameras: a copy, safe to walk while cameras come and go.</summary>
    public static IReadOnlyList<Camera> All => active.FindAll(static camera => camera.IsRunning);

    internal static List<Camera> InUse => active;

    /// <summary>One bit a layer.</summary>
    [Stored] public int CullingMask { get; set; } = -1;

    [Stored] public float Depth { get; set; }

    /// <summary>Vertical opening in degrees.</summary>
    [Stored] public float FieldOfView { get; set; } = 60;

    /// <summary>Half the height of the picture in units, when <see cref="Orthographic"/>.</summary>
    [Stored] public float OrthoSize { get; set; } = 5;

    [Stored] public float Near { get; set; } = 0.3f;

    [Stored] public float Far { get; set; } = 1000;

    [Stored] public bool Orthographic { get; set; }

    [Stored] public ClearMode Clear { get; set; }

    [Stored] public Color Background { get; set; } = new(0, 0, 0, 1);

    /// <summary>The part of the picture that it fills, in shares from the bottom left.</summary>
    [Stored] public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    [Stored] public RenderTexture? Target { get; set; }

    /// <summary>What lights its picture alone; null = the scene's light.</summary>
    [Stored]
    public Light? Light
    {
        get;
        set
        {
            field = value;
            if (value != null) value.IsForCameras = true;
        }
    }

    /// <summary>Only keeps its value: no shader reads the depth.</summary>
    [Stored] public bool DepthTexture { get; set; }

    /// <summary>Only keeps its value.</summary>
    public bool Physical { get; set; }

    /// <summary>Draws the back of every face instead of its front, as a mirrored view needs it.</summary>
    public bool FlipFaces { get; set; }

    public void CopyFrom(Camera c)
    {
        (CullingMask, Depth, FieldOfView, OrthoSize, Near, Far) = (c.CullingMask, c.Depth, c.FieldOfView, c.OrthoSize, c.Near, c.Far);
        (Orthographic, Clear, Background, Viewport, Target, Light) = (c.Orthographic, c.Clear, c.Background, c.Viewport, c.Target, c.Light);
        (DepthTexture, Physical, FlipFaces, view, projection) = (c.DepthTexture, c.Physical, c.FlipFaces, c.view, c.projection);
        Transform.Position = c.Transform.Position;
        Transform.Rotation = c.Transform.Rotation;
    }

    protected override void WhenEnabled() => active.Add(this);

    protected override void WhenDisabled() => active.Remove(this);
}
