using System.Numerics;
using Engine;

namespace uiext;

/// <summary>What both kinds of stubs do with the template that they stand for.</summary>
internal static class StubTemplates
{
    /// <summary>Anchors that are further apart than this stretch the object with its parent.</summary>
    private const float Stretched = 0.1f;

    /// <summary>Package and name of the template at the end of a path; the package is empty when nobody knows it.</summary>
    public static (string Package, string Model) Find(string prefab)
    {
        var model = prefab[(prefab.LastIndexOf('/') + 1)..];
        return (ResUtil.GetBundleName(model + ".prefab"), model);
    }

    /// <summary>Gives a placed object its preferred size, scaled to the stub's width. False when it has no such size.</summary>
    public static bool FitPreferred(RectTransform stub, RectTransform placed)
    {
        if (placed.Object.Get<SizeElement>() == null) return false;
        var size = placed.sizeDelta = SizeOf(placed);
        if (size.X > 0) placed.LocalScale = new Vector3(MathF.Round(SizeOf(stub).X / size.X, 2));
        return true;
    }

    /// <summary>The size that an object prefers, or has where it prefers none.</summary>
    public static Vector2 SizeOf(RectTransform part)
    {
        var (size, wish) = (part.Rect.Size, part.Object.Get<SizeElement>());
        return new Vector2(wish is { preferredWidth: >= 0 } ? wish.preferredWidth : size.X, wish is { preferredHeight: >= 0 } ? wish.preferredHeight : size.Y);
    }

    public static bool IsStretched(RectTransform placed) => (placed.anchorMax - placed.anchorMin).Length() >= Stretched;
}
