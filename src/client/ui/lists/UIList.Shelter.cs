using Engine;
using uiext;

namespace zub.ui.ext;

/// <summary>Entries of a vertical list fade as they slide under a rectangle that covers its end.</summary>
public sealed partial class UIList
{
    private const string MainColor = "_MainColor";

    /// <summary>What is fainter than this is not drawn at all.</summary>
    private const float LeastAlpha = 0.002f;

    /// <summary>What the content is longer than its entries.</summary>
    private float covered;

    [Lua] public RectTransform? ShelterAlphaRect { get => shelterAlphaRect; set => shelterAlphaRect = value; }

    [Stored] public RectTransform? shelterAlphaRect { get; set; }

    /// <summary>The last entries can be scrolled out from under the cover.</summary>
    private void GrowByShelter()
    {
        if (!shelterAlphaRect.Alive() || contentTrans is not { } content) return;
        var height = content.Rect.Height - covered;
        if (csf.Alive())
        {
            csf.Enabled = true;
            Layout.RebuildNow(content);
            csf.Enabled = false;
            height = content.Rect.Height;
        }
        covered = shelterAlphaRect.Rect.Height;
        content.SetSize(1, height + covered);
    }

    private void OnItemInShelterAlpha()
    {
        if (!scroll.Alive() || !virtualLayout.Alive() || !shelterAlphaRect.Alive()) return;
        var shelter = PlaceOf(shelterAlphaRect);
        foreach (var item in items)
        {
            if (!item.trans.Alive()) continue;
            var target = item.trans.Object;
            ResetAlpha(target);
            var place = virtualLayout.GetChildRect(item.idx);
            if (scroll.Horizontal || !place.Overlaps(shelter)) continue;
            var alpha = Math.Min(1, Math.Max(0, place.Y - shelter.Y) / ((place.Height + shelter.Height) / 2));
            var group = target.GetOrAddComponent<CanvasGroup>();
            group.Alpha = alpha <= LeastAlpha ? 0 : alpha;
            SetRenderers(target, alpha);
        }
    }

    private static void ResetAlpha(SceneObject target)
    {
        if (target.Get<CanvasGroup>() is not { } group) return;
        group.Alpha = 1;
        SetRenderers(target, 1);
    }

    /// <summary>Materials are shared by all entries, so each renderer gets its own value.</summary>
    private static void SetRenderers(SceneObject target, float alpha)
    {
        var renderers = ListPool<Renderer>.Get();
        target.GetAllDown(renderers, inactive: true);
        foreach (var renderer in renderers)
        {
            if (renderer.Shared is { } material && material.Has(MainColor)) renderer.Values.Set(MainColor, material.ColorOf(MainColor) with { A = alpha });
        }
        ListPool<Renderer>.Release(renderers);
    }
}
