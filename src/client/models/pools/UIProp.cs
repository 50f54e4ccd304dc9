using System.Numerics;
using Engine;

namespace zub.res;

/// <summary>What the users of an interface object may change of its size, as the template has it.</summary>
internal readonly record struct UIProp(
    Vector2 sizeDelta, Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot, float preferredHeight, float preferredWidth)
{
    public static UIProp Of(SceneObject template)
    {
        var (rect, element) = (template.Rect, template.Get<SizeElement>());
        return new UIProp(
            rect?.sizeDelta ?? default, rect?.anchorMin ?? default, rect?.anchorMax ?? default, rect?.pivot ?? default,
            element?.preferredHeight ?? 0, element?.preferredWidth ?? 0);
    }

    public void Restore(SceneObject instance)
    {
        if (instance.Rect is { } rect)
        {
            rect.anchorMax = anchorMax;
            rect.anchorMin = anchorMin;
            rect.sizeDelta = sizeDelta;
            rect.pivot = pivot;
        }
        if (instance.Get<SizeElement>() is not { } element) return;
        element.preferredHeight = preferredHeight;
        element.preferredWidth = preferredWidth;
    }
}
