using System.Numerics;
using Engine;

namespace Orvy;

/// <summary>A sample for list authors: ten numbered cells, each a little higher than the one before.</summary>
[Stored("Orvy.UIListTest")]
public sealed class UIListTest : Component
{
    private const int Cells = 10;

    protected override void WhenStarted()
    {
        var list = Object.Get<XUIList>()!;
        list.SetCellRender<UITestCell>();
        for (var i = 0; i < Cells; i++) list.SetFlexibleCellSize(i, new Vector2(100, 30 + i));
        list.SetData(Enumerable.Range(1, Cells).Select(number => number.ToString()).ToArray());
    }
}
