using System.Numerics;
using Engine;

namespace Orvy;

/// <summary>
/// Stacks its active children in a row or a column by the sizes that they have, and can take its own size from them.
/// Layouts directly below it are laid out with it, before they are measured.
/// </summary>
[LuaClass("Orvy.UILayout"), Stored("Orvy.UILayout")]
public sealed partial class UILayout : UiComponent
{
    private readonly List<UILayout> _nodes = [];

    private UILayout? _pNode;
    private int _childCount;

    public enum Align
    {
        /// <summary>Left or top.</summary>
        Left,
        Center,

        /// <summary>Right or bottom.</summary>
        Right,
    }

    /// <summary>Whether children count with their sizes at scale 1.</summary>
    public bool IgnoreScale;

    /// <summary>Whether it is laid out in every frame, and not only when somebody asks.</summary>
    [Lua] public bool RepaintInUpdate;

    /// <summary>0: a row; 1: a column.</summary>
    [Lua, Stored]
    public int Direction
    {
        get;
        set => field = value is 0 or 1 ? value : throw new ArgumentOutOfRangeException(nameof(Direction), value, "0 is a row, 1 a column.");
    }

    [Lua] public float Space;

    [Lua] public bool AutoSizeX;

    [Lua] public bool AutoSizeY;

    [Lua] public Align AlignX;

    [Lua] public Align AlignY;

    /// <summary>Top, bottom, left, right.</summary>
    [Lua] public Vector4 Padding;

    [Lua] public Vector2 Min;

    [Lua] public Vector2 Max = new(float.MaxValue);

    /// <summary>Children that stay where they are and take no room.</summary>
    [Lua] public List<Transform> IgnoreList = [];

    /// <summary>Takes the layouts of the direct children over, and lets those go that have left.</summary>
    [Lua]
    public void ReInit()
    {
        Release();
        _childCount = Transform.ChildCount;
        for (var i = 0; i < _childCount; i++)
        {
            if (Transform.Child(i).Object.Get<UILayout>() is not { } node) continue;
            _nodes.Add(node);
            node._pNode = this;
        }
    }

    [Lua] public void Layout() => Arrange(fromUpdate: false);

    protected override void WhenEnabled() => ReInit();

    protected override void WhenStarted() => Layout();

    protected override void EachFrame()
    {
        if (Transform.ChildCount != _childCount) ReInit();
        if (!_pNode.Alive()) Arrange(fromUpdate: true);
    }

    protected override void WhenDisabled() => Release();

    private void Release()
    {
        foreach (var node in _nodes)
        {
            if (node._pNode == this) node._pNode = null;
        }
        _nodes.Clear();
    }
}
