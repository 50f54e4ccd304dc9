using Engine;
using zub.res;

namespace zub;

/// <summary>The materials that buffs put on its model, and the model's own, which come back afterwards.</summary>
public sealed partial class Role
{
    private const int FreezeMechanism = 117;
    private const string FreezePackage = "materials/role_binfeng.qpk", FreezeMaterial = "role_binfeng";

    /// <summary>Parts with this end of their name are effects and keep their material.</summary>
    private const string EffectPart = "_ef";

    private static readonly List<Renderer> found = [];

    private readonly Dictionary<Renderer, Material> dicMaterial = [];

    /// <summary>What the parts of the model wear in the hero's other look.</summary>
    private readonly Dictionary<Renderer, Material> otherLook = [];

    /// <summary>What put a special material on the model; 0 for none.</summary>
    private int mecOfSpecialBuff;

    private bool isCovered => mecOfSpecialBuff != 0;

    /// <summary>It glows because nothing can hurt it.</summary>
    public bool isPetrifaction { get; set; }

    /// <summary>A buff has asked for a special material.</summary>
    public bool isForfrozen { get; set; }

    [Lua]
    public bool isChangeBody { get; set; }

    /// <summary>Remembers the materials of a part that the unit got.</summary>
    public void CacheOriginalMaterial(Transform t)
    {
        if (t == body) dicMaterial.Clear();
        t.Object.GetAllDown(found, inactive: true);
        foreach (var renderer in found)
        {
            if (renderer.Shared is { } material) dicMaterial[renderer] = material;
        }
        found.Clear();
    }

    public void ReSetTransformMatrialState(Transform root)
    {
        isForfrozen = false;
        root.Object.GetAllDown(found, inactive: true);
        foreach (var renderer in found)
        {
            if (otherLook.TryGetValue(renderer, out var own) || dicMaterial.TryGetValue(renderer, out own)) PutBack(renderer, own);
        }
        found.Clear();
    }

    /// <summary>Takes everything off that was put on the model.</summary>
    public void ReSetMatrialState()
    {
        otherLook.Clear();
        foreach (var part in (Transform?[])[body, weapon, weapon2, shadow])
        {
            if (part != null) ReSetTransformMatrialState(part);
        }
        (isPetrifaction, isForfrozen, isChangeBody, mecOfSpecialBuff) = (false, false, false, 0);
    }

    /// <summary>Puts a material on the model and its weapons, or takes it off. While the unit glows it stays as it is.</summary>
    public void UpdateMatrialForSpecialBuff(bool isShow, int buffMec, string materialAb, string materialName)
    {
        if (body == null || isShow && (string.IsNullOrEmpty(materialAb) || string.IsNullOrEmpty(materialName))) return;
        isForfrozen = isShow;
        if (isPetrifaction || isShow && buffMec == mecOfSpecialBuff) return;
        if (!isShow)
        {
            mecOfSpecialBuff = 0;
            ReSetTransformMatrialState(body);
            ctrl?.roleRender?.Refresh(isCovered);
            return;
        }
        mecOfSpecialBuff = buffMec;
        var target = body;
        AssetLoader2.Instance?.LoadAsset(materialAb, materialName, typeof(Material), (asset, _) =>
        {
            if (asset is Material material && body == target && mecOfSpecialBuff == buffMec && !isPetrifaction) Cover(target, material);
        }, []);
    }

    /// <summary>Covers it with ice.</summary>
    public void UpdateMatrialForPetrifaction(bool isShow) => UpdateMatrialForSpecialBuff(isShow, FreezeMechanism, FreezePackage, FreezeMaterial);

    public void UpdateMatrialForInvincibilityBuff(bool isShow)
    {
        if (body == null) return;
        if (isForfrozen) UpdateMatrialForSpecialBuff(false, 0, "", "");
        isPetrifaction = isShow;
        if (isShow) ctrl?.StartInvincibility();
        else ctrl?.roleRender?.RevertShader();
    }

    /// <summary>
    /// Gives each part the material of its name from the folder of the hero's other look. Below ice it changes when that goes.
    /// </summary>
    [Lua]
    public void UpdateMaterialForChangeBody(bool isShow)
    {
        if (body == null || isShow && isChangeBody) return;
        isChangeBody = isShow;
        otherLook.Clear();
        for (var i = 0; i < body.ChildCount; i++)
        {
            var part = body.Child(i);
            if (part.Object.Get<Renderer>() is not { } renderer) continue;
            if (!isShow)
            {
                if (!isCovered && dicMaterial.TryGetValue(renderer, out var own)) PutBack(renderer, own);
                continue;
            }
            var name = part.Object.Name.ToLowerInvariant();
            AssetLoader2.Instance?.LoadAsset($"material/{cfg?.changebody}/{name}.qpk", name, typeof(Material), (asset, _) =>
            {
                if (asset is not Material material || !isChangeBody || !renderer.Alive() || !dicMaterial.ContainsKey(renderer)) return;
                otherLook[renderer] = material;
                if (!isCovered) renderer.Shared = material;
                ctrl?.roleRender?.Refresh(isCovered);
            }, []);
        }
        ctrl?.roleRender?.Refresh(isCovered);
    }

    private static void PutBack(Renderer renderer, Material material)
    {
        if (material.Alive()) renderer.Shared = material;
    }

    private void Cover(Transform model, Material material)
    {
        model.Object.GetAllDown(found, inactive: true);
        foreach (var renderer in found)
        {
            var isPart = renderer is SkinnedRenderer || renderer is MeshRenderer && (IsBelow(renderer, weapon) || IsBelow(renderer, weapon2));
            if (isPart && !renderer.Object.Name.EndsWith(EffectPart, StringComparison.Ordinal)) renderer.Shared = material;
        }
        found.Clear();
        ctrl?.roleRender?.Refresh(isCovered);
    }

    private static bool IsBelow(Renderer renderer, Transform? part)
    {
        var at = part == null ? null : renderer.Transform;
        while (at != null && at != part) at = at.Parent;
        return at != null;
    }
}
