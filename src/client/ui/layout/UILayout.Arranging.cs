/*
 * Arrange lays out nested layouts first, then lets Measure add up the content, then walks the
 * children again and puts each at a running position. Measure also sets anchors and pivot to the
 * upper left corner, which those positions rely on. Vectors are indexed by axis, 0 for x and 1 for
 * y, so Direction picks the axis along the stack.
 */
using System.Numerics;
using Engine;

namespace Orvy;

/// <summary>The arithmetic: every child gets its place anew from the upper left corner, so a second pass changes nothing.</summary>
public sealed partial class UILayout
{
    private void Arrange(bool fromUpdate)
    {
        foreach (var node in _nodes)
        {
            if (node.Alive() && node.Enabled && !IgnoreList.Contains(node.Transform)) node.Arrange(fromUpdate);
        }
        // Stands after the loop, so nested layouts with RepaintInUpdate of their own get their
        // turn even when this one does not repaint.
        if (fromUpdate && !RepaintInUpdate) return;

        var content = Measure();
        // Takes off the gap after the last child: heights 30 and 50 with Space 10 measure 100, so
        // the sum is 90.
        var sum = Limited(content[Direction] - Space, Direction);
        var (width, height) = Direction == 1 ? (content.X, sum) : (sum, content.Y);
        if (AutoSizeX) OwnRect.SetSize(0, Limited(width + Padding.Z + Padding.W, 0));
        if (AutoSizeY) OwnRect.SetSize(1, Limited(height + Padding.X + Padding.Y, 1));

        // The own size must be set by now, as both shifts read OwnRect. Downwards is negative y.
        var at = new Vector2(Padding.Z, -Padding.X) + StackShift(sum);
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            if (Placed(i) is not { } child) continue;
            var size = SizeOf(child);
            child.anchoredPosition = at + CrossShift(size);
            if (Direction == 1) at.Y -= size.Y + Space;
            else at.X += size.X + Space;
        }
    }

    /// <summary>Along the stack the sum of all sizes, a gap after each; across it the largest one.</summary>
    private Vector2 Measure()
    {
        var content = Vector2.Zero;
        var across = 1 - Direction;
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            // Fitters run before SizeOf reads the child, or the stack would use outdated sizes.
            if (Transform.Child(i).Object is { ActiveSelf: true } go && go.Get<SizeFitter>() is { } fitter)
            {
                fitter.SetLayoutHorizontal();
                fitter.SetLayoutVertical();
            }
            if (Placed(i) is not { } child) continue;
            child.anchorMin = child.anchorMax = child.pivot = Vector2.UnitY;
            var size = SizeOf(child);
            content[Direction] += size[Direction] + Space;
            content[across] = MathF.Max(content[across], size[across]);
        }
        return content;
    }

    /// <summary>How far alignment moves the whole stack; a stack that the own size follows stays.</summary>
    private Vector2 StackShift(float content)
    {
        if (Direction == 1) return AutoSizeY ? default : new Vector2(0, -Spare(AlignY, OwnRect.Rect.Height - content, Padding.Y));
        return AutoSizeX ? default : new Vector2(Spare(AlignX, OwnRect.Rect.Width - content, Padding.W), 0);
    }

    /// <summary>How far alignment moves one child across the stack.</summary>
    private Vector2 CrossShift(Vector2 size)
    {
        if (Direction == 1) return new Vector2(Spare(AlignX, OwnRect.Rect.Width - size.X, Padding.W), 0);
        var height = OwnRect.Rect.Height + (AutoSizeY ? 0 : Padding.X + Padding.Y);
        return new Vector2(0, -Spare(AlignY, height - size.Y, Padding.X));
    }

    /// <summary>
    /// With room 100 and edge 10, Center gives 50, Right 90 and Left 0. Room is negative when the
    /// content is larger than the rectangle, and Center then moves it back past the start.
    /// </summary>
    private static float Spare(Align align, float room, float edge) => align switch
    {
        Align.Center => room / 2,
        Align.Right => room - edge,
        _ => 0,
    };

    /// <summary>
    /// Min wins where it exceeds Max.
    /// </summary>
    private float Limited(float size, int axis) => MathF.Max(Min[axis], MathF.Min(size, Max[axis]));

    private RectTransform? Placed(int index) =>
        Transform.Child(index) is RectTransform child && child.Object.ActiveSelf && !IgnoreList.Contains(child) ? child : null;

    private Vector2 SizeOf(RectTransform child) =>
        IgnoreScale ? child.Rect.Size : child.Rect.Size * new Vector2(child.LocalScale.X, child.LocalScale.Y);
}
