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
        if (placed.Object.Get<SizeElement>() is not { } wish) return false;
        placed.sizeDelta = new Vector2(wish.preferredWidth, wish.preferredHeight);
        var width = stub.Object.Get<SizeElement>()?.preferredWidth ?? stub.Rect.Width;
        if (wish.preferredWidth > 0) placed.LocalScale = new Vector3(MathF.Round(width / wish.preferredWidth, 2));
        return true;
    }

    public static bool IsStretched(RectTransform placed) => (placed.anchorMax - placed.anchorMin).Length() >= Stretched;
}
