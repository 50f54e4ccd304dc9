/*
 * Draws one renderer or image with a material that fades its edges, and gives the former material
 * back at the end. WhenCreated chooses the target, a renderer before an image. SetMaterial then
 * hands the fade values to the inherited Material in each frame, so changed properties show
 * without a further call.
 */
using System.Numerics;
using Engine;
using zub.res;

/// <summary>Lets the edges of one image, or of one thing in the scene, fade out.</summary>
[Stored("SetImageAlpha")]
public sealed class SetImageAlpha : PostEffectBase
{
    private const string ShaderName = "Unlit/ImageAlpha";

    private static readonly int leftId = Shader.PropertyId("_AlphaLX"), rightId = Shader.PropertyId("_AlphaRX");
    private static readonly int topId = Shader.PropertyId("_AlphaTY"), bottomId = Shader.PropertyId("_AlphaBY");
    private static readonly int powerId = Shader.PropertyId("_AlphaPower"), areaId = Shader.PropertyId("_AlphaArea");

    /// <summary>
    /// Stays Renderer when neither component is found; renderer is then null and Use changes
    /// nothing.
    /// </summary>
    private RendererType type;
    private Renderer? renderer;
    private Image? image;
    private Material? former;

    public enum RendererType
    {
        Renderer,
        Image,
    }

    /// <summary>How much of the picture fades on each side, as a share of its width or height.</summary>
    [Stored] public float leftX { get; set; }

    [Stored] public float rightX { get; set; }

    [Stored] public float topY { get; set; }

    [Stored] public float bottomY { get; set; }

    /// <summary>1: the edge fades evenly; more: softly towards its end; 0: not at all.</summary>
    [Stored] public float alphaSmooth { get; set; }

    /// <summary>What is drawn of its texture.</summary>
    private Sprite? Sprite => type switch
    {
        RendererType.Renderer => (renderer as SpriteRenderer)?.Sprite,
        _ => image is { Replacement: { } replacement } && replacement.Alive() ? replacement : image?.Sprite,
    };

    protected override void WhenCreated()
    {
        shader = AssetLoader2.ShaderOf(ShaderName);
        renderer = Object.Get<Renderer>();
        image = Object.Get<Image>();
        if (renderer == null && image == null)
        {
            Log.Error("不适用于不含有Renderer或Image组件的物体！" + Object.Name);
            return;
        }
        type = renderer != null ? RendererType.Renderer : RendererType.Image;
        // Read before SetMaterial replaces it, or there would be nothing to go back to.
        former = renderer != null ? renderer.Shared : image!.Material;
        if (former?.MainTexture is { } texture) Material?.MainTexture = texture;
        SetMaterial();
    }

    protected override void EachFrame() => SetMaterial();

    protected override void WhenDestroyed()
    {
        Use(former);
        base.WhenDestroyed();
    }

    private void SetMaterial()
    {
        if (Material is not { } material) return;
        material.Set(leftId, leftX * 2);
        // Right and top count from the far side: a share of 0.1 gives 0.8 here, but 0.2 for left
        // and bottom; a share of 0 gives 1 here and 0 there.
        material.Set(rightId, (0.5f - rightX) * 2);
        material.Set(topId, (0.5f - topY) * 2);
        material.Set(bottomId, bottomY * 2);
        material.Set(powerId, alphaSmooth);
        // A sprite may fill only a part of its texture, so the material is told which. The sprite
        // can change between frames; without a living one the last area stays.
        if (Sprite is { } sprite && sprite.Alive()) material.Set(areaId, new Vector4(sprite.OuterUv.Min, sprite.OuterUv.Width, sprite.OuterUv.Height));
        Use(material);
    }

    private void Use(Material? material)
    {
        // The renderer is written to only when its material differs, the image every time.
        if (type == RendererType.Image && image.Alive()) image.Material = material;
        else if (renderer.Alive() && renderer.Shared != material) renderer.Shared = material;
    }
}
