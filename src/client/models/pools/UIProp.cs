/*
 * Takes a snapshot of a template's rect, preferred sizes, rotation and alpha, and writes it back
 * to an instance. Of reads the template into an immutable value, so one snapshot can serve any
 * number of Restore calls. Restore sets only components that the instance has and adds none.
 */
using System.Numerics;
using Engine;

namespace zub.res;

/// <summary>What the users of an interface object may change of its size and looks, as the template has it.</summary>
internal readonly record struct UIProp(
    Vector2 sizeDelta, Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot, float preferredHeight, float preferredWidth,
    Quaternion rotation, float alpha)
{
    public static UIProp Of(SceneObject template)
    {
        var (rect, element) = (template.Rect, template.Get<SizeElement>());
        // A part that the template lacks gives zeros, except for alpha: its default is 1, since 0
        // would make an instance invisible.
        return new UIProp(
            rect?.sizeDelta ?? default, rect?.anchorMin ?? default, rect?.anchorMax ?? default, rect?.pivot ?? default,
            element?.preferredHeight ?? 0, element?.preferredWidth ?? 0,
            template.Transform.LocalRotation, template.Get<CanvasGroup>()?.Alpha ?? 1);
    }

    public void Restore(SceneObject instance)
    {
        instance.Transform.LocalRotation = rotation;
        instance.Get<CanvasGroup>()?.Alpha = alpha;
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
