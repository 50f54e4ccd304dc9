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
    private DrawCommands? cbAirDistortion;
    private int cbAirDistortionUserCount;
    private (int Width, int Height) shifts;

    /// <summary>Begins a use; <see cref="DisableAirDistortion"/> ends it.</summary>
    public void EnableAirDistortion(int cullingMask)
    {
        cbAirDistortionUserCount++;
        if (cbAirDistortionUserCount == 1) ChangeAirDistortionRTSize();
    }

    public void DisableAirDistortion(int cullingMask)
    {
        cbAirDistortionUserCount--;
        if (cbAirDistortionUserCount == 0) ChangeAirDistortionRTSize();
    }

    /// <summary>Attaches a copy of the present size while there are users, and none otherwise.</summary>
    public void ChangeAirDistortionRTSize()
    {
        if (!mainCamera.Alive()) mainCamera = Object.Get<Camera>();
        if (mainCamera == null) return;
        if (cbAirDistortion != null) mainCamera.Detach(CameraPoint.AfterOpaque, cbAirDistortion);
        cbAirDistortion = null;
        shifts = (AirDistortionRTWidthDownSample, AirDistortionRTHeightDownSampl);
        if (cbAirDistortionUserCount <= 0) return;
        cbAirDistortion = new DrawCommands();
        cbAirDistortion.Grab(PictureName, shifts.Width, shifts.Height);
        mainCamera.Attach(CameraPoint.AfterOpaque, cbAirDistortion);
    }

    protected override void EachFrame()
    {
        if (shifts != (AirDistortionRTWidthDownSample, AirDistortionRTHeightDownSampl)) ChangeAirDistortionRTSize();
    }
}
