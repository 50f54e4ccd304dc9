using System.Numerics;

namespace Engine.Tests.ui;

/// <summary>An interface without a window: one overlay canvas of 800 by 600 pixels, and a pointer to play with.</summary>
public abstract class UiFixture : IDisposable
{
    protected UiFixture()
    {
        Runner.Open(RunMode.NoWindow, 800, 600, "");
        Root = new SceneObject("root").Add<Canvas>();
        Root.Object.Add<UiRaycaster>();
        new SceneObject("events").Add<EventSystem>();
        Runner.Tick();
    }

    protected Canvas Root { get; }

    public void Dispose()
    {
        Runner.Close();
        GC.SuppressFinalize(this);
    }

    /// <summary>A rectangle by its lower left corner, as seen from that of its parent.</summary>
    protected RectTransform Box(string name, float x, float y, float width, float height, Transform? parent = null)
    {
        var rect = new SceneObject(name, parent ?? Root.Transform, rect: true).Rect!;
        rect.anchorMin = rect.anchorMax = rect.pivot = Vector2.Zero;
        rect.anchoredPosition = new Vector2(x, y);
        rect.sizeDelta = new Vector2(width, height);
        return rect;
    }

    protected static string Show(Rect r) => FormattableString.Invariant($"{r.X:0.##},{r.Y:0.##},{r.Width:0.##},{r.Height:0.##}");

    /// <summary>Where a rectangle lies in its parent, from the upper left corner and downwards.</summary>
    protected static string PlaceOf(RectTransform r)
    {
        var parent = ((RectTransform)r.Parent!).Rect;
        var corner = new Vector2(r.LocalPosition.X, r.LocalPosition.Y) + new Vector2(r.Rect.X, r.Rect.Max.Y);
        return Show(new Rect(corner.X - parent.X, parent.Max.Y - corner.Y, r.Rect.Width, r.Rect.Height));
    }
}
