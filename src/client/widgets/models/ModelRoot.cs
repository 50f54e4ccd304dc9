using Engine;

namespace zub.ui.ext;

/// <summary>A small stage far away from the world: its camera films the models on it for one image of the interface.</summary>
[Stored("ModelRoot")]
public sealed class ModelRoot : Component
{
    private const int DepthBits = 24;

    [Stored] public Camera? camera { get; set; }

    public RenderTexture? renderTexture { get; private set; }

    /// <summary>Of the picture, in pixels.</summary>
    public int width { get; set; } = 512;

    public int height { get; set; } = 512;

    [Stored] public int depth { get; set; } = 1;

    /// <summary>Holds the models.</summary>
    [Stored] public Transform? cont { get; set; }

    [Stored] public Transform? lightTran { get; set; }

    /// <summary>The image that shows the picture.</summary>
    internal FilmedImage? image { get; set; }

    /// <summary>Makes a picture of the wanted size, which the camera fills and the image shows.</summary>
    public void SetTexture(RawImage? rawImage)
    {
        removeRenderTexture();
        renderTexture = new RenderTexture(width, height, depth) { Samples = SceneLook.Samples, DepthBits = DepthBits };
        if (camera.Alive()) (camera.Target, camera.Depth) = (renderTexture, 0);
        if (rawImage.Alive()) rawImage.Texture = renderTexture;
    }

    public void removeRenderTexture()
    {
        Life.Destroy(renderTexture);
        renderTexture = null;
    }

    /// <summary>An image that nobody ever saw does not hear of its own end.</summary>
    protected override void EachLateFrame()
    {
        if (image is { } gone && !gone.Alive()) gone.End();
    }

    /// <summary>A restart ends the stages before the images.</summary>
    protected override void WhenDestroyed() => removeRenderTexture();
}
