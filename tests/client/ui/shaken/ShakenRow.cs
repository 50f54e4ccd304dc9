using Engine;
using Gallery;
using uiext;

namespace Client.Tests.ui.shaken;

/// <summary>An endless row, which must not lose its order when cards come and go.</summary>
public sealed class ShakenRow<T>(Transform canvas) : Shaken
    where T : LoopingRow
{
    private readonly T row = Rolling.PutRow<T>(canvas, 100, 5);

    public override Component Widget => row;

    public override string Listening => "it.onSelect = shaky";

    public override RectTransform View => row.Object.Rect!;

    /// <summary>Cards come at the end, or go from anywhere.</summary>
    public override void Fill(int count)
    {
        var cards = row.Transform.ChildCount;
        if (count % 2 == 0 && cards > 1)
        {
            Life.Destroy(row.Transform.Child(count % cards).Object);
            return;
        }
        Panel.PutImage(row.Transform, Panel.Frame, 0, 0, 200, 220).TakesPointer = false;
        row.Init();
        row.Select(0);
    }

    public override void Wish(Random random) => row.Select(random.Next(row.Transform.ChildCount));

    public override string? Fault()
    {
        // The first lies in the middle, the others beside it; around an empty place they are one step further away.
        var places = Enumerable.Range(0, row.Transform.ChildCount).Select(i => ((RectTransform)row.Transform.Child(i)).anchoredPosition.X / 200).Order().ToList();
        var isWhole = places.All(static place => MathF.Abs(place - MathF.Round(place)) < 0.01f);
        return isWhole && places.Distinct().Count() == places.Count && places.Exists(static place => MathF.Abs(place) < 0.01f) ? null : "the cards lie at " + string.Join(' ', places);
    }
}
