using System.Numerics;
using Engine;

namespace zub.ui.ext;

/// <summary>An image of the interface that shows what the camera of a stage elsewhere films.</summary>
public abstract class FilmedImage : Component
{
    /// <summary>The pose that was told last.</summary>
    private protected Vector3 _pos, _scale;
    private protected Quaternion _rot;

    [Lua] public SceneObject? target => Shown?.Object;

    [Lua]
    public Vector3 pos
    {
        get => Shown?.LocalPosition ?? _pos;
        set
        {
            _pos = value;
            Shown?.LocalPosition = value;
        }
    }

    [Lua]
    public Vector3 scale
    {
        get => Shown?.LocalScale ?? _scale;
        set
        {
            _scale = value;
            Shown?.LocalScale = value;
        }
    }

    [Lua]
    public Quaternion rot
    {
        get => Shown?.LocalRotation ?? _rot;
        set
        {
            _rot = value;
            Shown?.LocalRotation = value;
        }
    }

    private protected ModelRoot? mr { get; private set; }

    /// <summary>The model that is there now.</summary>
    private protected abstract Transform? Shown { get; }

    protected override void WhenEnabled()
    {
        // Without a picture it would be a white rectangle.
        ShowImage(mr is { Object.ActiveSelf: true });
        Film();
    }

    protected override void WhenDisabled() => Film();

    protected override void WhenDestroyed() => End();

    protected override void EachLateFrame()
    {
        if (mr.Alive()) FitPicture(mr);
    }

    /// <summary>Gives everything back.</summary>
    internal abstract void End();

    private protected void Enter(ModelRoot stage)
    {
        (mr, stage.image) = (stage, this);
        FitPicture(stage);
        ShowStage(stage, true);
        Film();
    }

    /// <summary>Without its stage the image would keep the last picture.</summary>
    private protected void ShowStage(ModelRoot stage, bool visible)
    {
        stage.Object.SetActive(visible);
        ShowImage(visible);
    }

    /// <summary>Gives the picture back; the stage itself is its owner's affair.</summary>
    private protected void Leave()
    {
        mr?.image = null;
        if (mr.Alive()) mr.removeRenderTexture();
        mr = null;
        ShowImage(false);
    }

    /// <summary>Only while somebody can see it. The stage itself goes on: models that were switched off would forget what they do.</summary>
    private void Film()
    {
        if (mr.Alive() && mr.camera.Alive()) mr.camera.Enabled = IsActive();
    }

    private void ShowImage(bool visible)
    {
        if (Object.Get<RawImage>() is { } image) image.Enabled = visible;
    }

    /// <summary>Makes a picture as large as the image now is on the screen.</summary>
    private void FitPicture(ModelRoot stage)
    {
        var image = Object.Get<RawImage>();
        var size = (Object.Rect?.Rect.Size ?? Vector2.One) * (image?.PixelsPerUnit ?? 1);
        var (width, height) = (Math.Max(1, (int)size.X), Math.Max(1, (int)size.Y));
        if (stage.renderTexture != null && (stage.width, stage.height) == (width, height)) return;
        (stage.width, stage.height) = (width, height);
        stage.SetTexture(image);
    }
}
