using Engine;

/// <summary>
/// On a camera: copies what stands solid in its picture, so that hot air can show it distorted. It does so only while
/// something asks for it, once for all of them.
/// </summary>
public sealed class CB_CustomGrabPass : Component
{
    private const string PictureName = "_CustomGrabTexture";

    /// <summary>How often the copy is halved in width and height.</summary>
    public int AirDistortionRTWidthDownSample, AirDistortionRTHeightDownSampl;

    private Camera? mainCamera;

    /// <summary>Kept while nobody asks: hot air comes and goes.</summary>
    private DrawCommands? cbAirDistortion;

    private int cbAirDistortionUserCount;
    private int iRTWidthDownSample, iRTHeightDownSample;

    /// <summary>The one of the present copy; another one makes a new copy.</summary>
    public int cbAirDistortionRTWidthDownSample
    {
        get => iRTWidthDownSample;
        set
        {
            iRTWidthDownSample = value;
            ChangeAirDistortionRTSize();
        }
    }

    /// <inheritdoc cref="cbAirDistortionRTWidthDownSample"/>
    public int cbAirDistortionRTHeightDownSample
    {
        get => iRTHeightDownSample;
        set
        {
            iRTHeightDownSample = value;
            ChangeAirDistortionRTSize();
        }
    }

    /// <summary>Begins a use; <see cref="DisableAirDistortion"/> ends it.</summary>
    public void EnableAirDistortion(int cullingMask)
    {
        cbAirDistortionUserCount++;
        if (cbAirDistortionUserCount == 1) Attach();
    }

    public void DisableAirDistortion(int cullingMask)
    {
        cbAirDistortionUserCount--;
        if (cbAirDistortionUserCount == 0) Detach();
    }

    /// <summary>Replaces the copy by one of the present size.</summary>
    public void ChangeAirDistortionRTSize()
    {
        Forget();
        if (cbAirDistortionUserCount > 0) Attach();
    }

    protected override void EachFrame()
    {
        if (iRTHeightDownSample != AirDistortionRTHeightDownSampl) cbAirDistortionRTHeightDownSample = AirDistortionRTHeightDownSampl;
        if (iRTWidthDownSample != AirDistortionRTWidthDownSample) cbAirDistortionRTWidthDownSample = AirDistortionRTWidthDownSample;
    }

    protected override void WhenDestroyed() => Forget();

    private void Attach()
    {
        if (!mainCamera.Alive()) mainCamera = Object.Get<Camera>();
        if (mainCamera == null) return;
        if (cbAirDistortion == null)
        {
            cbAirDistortion = new DrawCommands();
            cbAirDistortion.Grab(PictureName, iRTWidthDownSample, iRTHeightDownSample);
        }
        mainCamera.Attach(CameraPoint.AfterOpaque, cbAirDistortion);
    }

    private void Detach()
    {
        if (mainCamera.Alive() && cbAirDistortion != null) mainCamera.Detach(CameraPoint.AfterOpaque, cbAirDistortion);
    }

    private void Forget()
    {
        Detach();
        cbAirDistortion?.Release();
        cbAirDistortion = null;
    }
}
