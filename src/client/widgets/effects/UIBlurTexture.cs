using System.Collections;
using Engine;

/// <summary>Shows a blurred copy of its raw image's texture. The copy is made once, and again for each further texture.</summary>
[Stored("UIBlurTexture")]
public sealed class UIBlurTexture : Component
{
    private const string Width = "_DownSampleValue";
    private const int Smaller = 0, Across = 1, Down = 2;

    /// <summary>How often the picture is halved before it is blurred: 2 is a quarter of each side.</summary>
    public int CurDownSampleNum;

    /// <summary>How far the first round reaches, in pixels of the texture. Each round reaches one further.</summary>
    public float CurBlurSpreadSize = 0.5f;

    public int CurBlurIterations = 4;

    /// <summary>Kept for templates.</summary>
    public int OldDownSampleNum, OldBlurIterations = 4;

    /// <inheritdoc cref="OldDownSampleNum"/>
    public float OldBlurSpreadSize;

    private RawImage? mImg;
    private Texture? mTex;
    private RenderTexture? mScreenShotRenderTex;
    private bool isDue;

    /// <summary>Blurs this texture at the end of the frame, or as soon as the image is shown.</summary>
    public void RefreshTexture(Texture texture)
    {
        (mTex, isDue) = (texture, true);
        if (IsActive()) Run(Blur());
    }

    protected override void WhenCreated()
    {
        mImg = Object.Get<RawImage>()!;
        if (mTex == null && mImg.Texture is { } shown) (mTex, isDue) = (shown, true);
        // Without a texture it would be a white area.
        if (mImg.Texture == null) mImg.Enabled = false;
    }

    protected override void WhenEnabled()
    {
        if (isDue) Run(Blur());
    }

    /// <summary>The copy goes back to where others take it from.</summary>
    protected override void WhenDestroyed()
    {
        if (mImg.Alive() && mImg.Texture == mScreenShotRenderTex) mImg.Texture = mTex;
        mScreenShotRenderTex?.Release();
    }

    private IEnumerator Blur()
    {
        yield return Wait.FrameEnd;
        if (!isDue || !mTex.Alive() || BuiltIn.Load<Material>("bgBlur") is not { } material) yield break;
        isDue = false;
        mTex.Smooth = true;
        mScreenShotRenderTex ??= RenderTexture.Take(mTex.Width, mTex.Height);

        var first = CurBlurSpreadSize / (1 << CurDownSampleNum);
        material.Set(Width, first);
        var picture = Room();
        Draw.Copy(mTex, picture, material, Smaller);
        var spare = Room();
        for (var i = 0; i < CurBlurIterations; i++)
        {
            material.Set(Width, first + i);
            Draw.Copy(picture, spare, material, Across);
            Draw.Copy(spare, picture, material, Down);
        }
        Draw.Copy(picture, mScreenShotRenderTex);
        picture.Release();
        spare.Release();
        mImg!.Texture = mScreenShotRenderTex;
        mImg.Enabled = true;

        RenderTexture Room() => RenderTexture.Take(Math.Max(1, mTex.Width >> CurDownSampleNum), Math.Max(1, mTex.Height >> CurDownSampleNum));
    }
}
