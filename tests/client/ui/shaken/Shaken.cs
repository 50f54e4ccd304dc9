using System.Numerics;
using Engine;

namespace Client.Tests.ui.shaken;

/// <summary>Something that is dragged or scrolls by itself, and how to see whether it lies and shows what it should.</summary>
public abstract class Shaken
{
    /// <summary>What scripts know as <c>it</c>.</summary>
    public abstract Component Widget { get; }

    /// <summary>A script that gives it listeners which fail now and then, by calling <c>shaky</c>.</summary>
    public virtual string Listening => "";

    /// <summary>What a dialog hides and shows.</summary>
    public virtual SceneObject Root => Widget.Object;

    /// <summary>The window onto the content, whose size follows the player's window.</summary>
    public abstract RectTransform View { get; }

    /// <summary>Gives it other data.</summary>
    public abstract void Fill(int count);

    /// <summary>What scripts may ask of it at any time.</summary>
    public abstract void Wish(Random random);

    /// <summary>What is wrong once it has come to rest; null when nothing is.</summary>
    public abstract string? Fault();

    /// <summary>Whether a content lies within the bounds that its view gives it.</summary>
    private protected static string? FaultOf(ScrollView scroll)
    {
        var beyond = Vector2.Abs(scroll.normalizedPosition - new Vector2(0.5f)) - new Vector2(0.5f);
        var hidden = scroll.ContentBounds.Size - scroll.ViewBounds.Size;
        var isInside = (!scroll.Horizontal || beyond.X * hidden.X < 1) && (!scroll.Vertical || beyond.Y * hidden.Y < 1);
        return isInside ? null : $"the content lies outside, at {scroll.normalizedPosition}";
    }

    /// <summary>Whether any of a rectangle, given by its middle in the world and its size, can be seen.</summary>
    private protected bool Sees(Vector3 middle, Vector2 size)
    {
        var (at, view) = (View.PointToLocal(middle), View.Rect);
        return MathF.Abs(at.X - view.Center.X) < (view.Width + size.X) / 2 - 1 && MathF.Abs(at.Y - view.Center.Y) < (view.Height + size.Y) / 2 - 1;
    }
}
