using System.Collections;
using Engine;

/// <summary>
/// The last that the player saw of a place. Its raw image lies over everything and fades while the next place is already
/// there, so that no way through the game is a cut.
/// </summary>
[LuaClass("PartingPicture"), Stored("PartingPicture")]
public sealed class PartingPicture : Component
{
    /// <summary>The first frames of a place may be long ones; they shall not swallow the movement.</summary>
    private const float LongestStep = 1 / 30f;

    private RawImage image = null!;
    private RenderTexture? kept;
    private RenderTexture? shown;
    private Routine? keeping;
    private Routine? fading;

    /// <summary>Keeps what the screen shows at the end of this frame and of each further one.</summary>
    [Lua]
    public void Keep() => keeping ??= Run(KeepEachFrame());

    /// <summary>Lays the picture that was kept last over what comes now, and lets it fade.</summary>
    [Lua]
    public void Fade(float seconds)
    {
        Stop(keeping);
        keeping = null;
        if (kept == null) return;
        Stop(fading);
        shown?.Release();
        (shown, kept) = (kept, null);
        (image.Texture, image.Enabled) = (shown, true);
        fading = Run(FadeAway(seconds));
    }

    protected override void WhenCreated()
    {
        image = Object.Get<RawImage>()!;
        (image.Enabled, image.TakesPointer) = (false, false);
    }

    protected override void WhenDestroyed()
    {
        kept?.Release();
        shown?.Release();
    }

    private IEnumerator KeepEachFrame()
    {
        while (true)
        {
            yield return Wait.FrameEnd;
            if (kept != null && (kept.Width, kept.Height) != (Screen.Width, Screen.Height))
            {
                kept.Release();
                kept = null;
            }
            kept ??= RenderTexture.Take(Screen.Width, Screen.Height);
            Draw.CopyTarget(kept);
        }
    }

    private IEnumerator FadeAway(float seconds)
    {
        for (var left = 1f; left > 0; left -= Math.Min(Clock.RealStep, LongestStep) / Math.Max(seconds, 0))
        {
            image.Color = new Color(1, 1, 1, left);
            yield return null;
        }
        (image.Texture, image.Enabled) = (null, false);
        shown?.Release();
        shown = null;
    }
}
