/// <summary>Fades the whole interface to black or white and back.</summary>
public sealed class UICameraEffect : CameraEffectBase
{
    public static UICameraEffect? Instance => null;

    public void StartFadeIn()
    {
    }

    public void StartFadeInWhite()
    {
    }

    public void StartFadeOut()
    {
    }
}
