using System.Numerics;
using Engine;

namespace uiext;

/// <summary>An endless row, which tells the scripts at once when another child is nearest to the middle.</summary>
public abstract class LoopingRow : Carousel
{
    /// <summary>Called with the child, counted from 1, and the way of the step that brought it to the front.</summary>
    [Lua] public LuaFunction? onSelect { get; set => LuaHandles.Replace(ref field, value); }

    protected float itemWidth => childrens.Length > 0 ? childrens[0].Rect.Width : 0;

    protected override float Gap => itemWidth;

    protected override float Kept => 0.618f;

    protected override float SlowestThrow => 50;

    protected override float SettleSeconds => 0.2f;

    [Lua] public void Init() => TakeChildren();

    /// <summary>Puts a child, counted from 0, into the middle.</summary>
    [Lua]
    public virtual void Select(int idx)
    {
        if (CanSelect(idx)) Rest(idx);
    }

    protected bool CanSelect(int idx)
    {
        if (childrens.Length == 0) TakeChildren();
        return HasChildren() && idx >= 0 && idx < childrens.Length;
    }

    protected override float PlaceOf(Vector2 point) => point.X;

    protected override void WhenPassed(float way) => onSelect?.Run(Front + 1, way);

    protected override void Arrange()
    {
        Put(Front, Place);
        var after = CountAfter;
        for (var j = 1; j < childrens.Length; j++)
        {
            if (j <= after) Put(Wrap(Front + j), Place + PlaceBeside(j));
            else Put(Wrap(Front + j), Place - PlaceBeside(childrens.Length - j));
        }
    }

    /// <summary>The distance from the child in front to the one that many places further.</summary>
    protected virtual float PlaceBeside(int steps) => steps * itemWidth;

    protected virtual void Put(int child, float x) => childrens[child].anchoredPosition = new Vector2(x, 0);

    protected override void WhenDestroyed() => onSelect = null;
}
