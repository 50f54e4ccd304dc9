/*
 * Gives one shared material to the sprites below it, so that a single change of its colour fades
 * them together. SetAllMaterials walks down the tree and gathers them in dict, at creation and
 * when forceRebuild asks; EachFrame writes alpha only when it has changed, and WhenDestroyed takes
 * the material off again.
 */
using Engine;
using zub.res;

/// <summary>Fades all sprites below it with one value, up to the next group.</summary>
[Stored("SpriteGroup")]
public sealed class SpriteGroup : PostEffectBase
{
    private const string ShaderName = "Sprites/Default";

    private readonly Dictionary<Transform, SpriteRenderer> dict = [];
    /// <summary>
    /// Below any usual alpha, so that the first frame writes it.
    /// </summary>
    private float lastAlpha = -1;

    [Stored] public float alpha { get; set; } = 1;

    /// <summary>Looks for sprites again in the next frame.</summary>
    [Stored] public bool forceRebuild { get; set; }

    protected override void WhenCreated()
    {
        shader = AssetLoader2.ShaderOf(ShaderName);
        SetAllMaterials(Transform);
    }

    protected override void EachFrame()
    {
        if (forceRebuild) SetAllMaterials(Transform);
        forceRebuild = false;
        // Without a material lastAlpha stays as it was, and the next frame tries again.
        if (alpha == lastAlpha || Material is not { } material) return;
        lastAlpha = alpha;
        material.Color = material.Color with { A = alpha };
    }

    protected override void WhenDestroyed()
    {
        foreach (var sprite in dict.Values)
        {
            if (sprite.Alive()) sprite.Shared = null;
        }
        dict.Clear();
        base.WhenDestroyed();
    }

    private void SetAllMaterials(Transform node)
    {
        if (!SetMaterial(node)) return;
        for (var i = 0; i < node.ChildCount; i++) SetAllMaterials(node.Child(i));
    }

    /// <summary>False where another group begins.</summary>
    private bool SetMaterial(Transform node)
    {
        if (!dict.TryGetValue(node, out var sprite))
        {
            if (node != Transform && node.Object.Get<SpriteGroup>() != null) return false;
            sprite = node.Object.Get<SpriteRenderer>();
            // A node without a sprite may still have some below it, so the walk goes on.
            if (sprite == null) return true;
            dict.Add(node, sprite);
        }
        if (sprite.Alive()) sprite.Shared = Material;
        return true;
    }
}
