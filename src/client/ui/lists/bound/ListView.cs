using System.Numerics;
using Engine;

namespace zub.ui.component;

/// <summary>
/// Shows every element of a short list with an object of its own, made from the item template. Only items whose elements
/// changed are filled again.
/// </summary>
[LuaClass("zub.ui.component.ListView"), Stored("zub.ui.component.ListView")]
public sealed class ListView : Component
{
    private const int Nothing = -1;

    /// <summary>By the numbers of the items' transforms.</summary>
    private readonly Dictionary<int, ItemRender> cacheRender = [];

    /// <summary>The template made an item that can show nothing. Another template or other data get a new chance.</summary>
    private bool isRefused;

    /// <summary>The items by the indices of their elements.</summary>
    [Lua] public Dictionary<int, SceneObject> rendererItem { get; set; } = [];

    /// <summary>Whether a click selects an item.</summary>
    [Lua, Stored] public bool selectable { get; set; }

    /// <summary>Index of the selected item, -1 for none.</summary>
    [Lua] public int lastSelected { get; set; } = Nothing;

    /// <summary>Told the index and the element of a clicked item.</summary>
    [Lua] public Action<int, object?>? OnItemClick { get; set; }

    /// <summary>Told whenever the items show the current elements.</summary>
    [Lua] public Action? OnListReady { get; set; }

    [Lua]
    public ListData? Data
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            isRefused = false;
            // Its elements may have been shown before, but the items hold those of another list now.
            value?.FlagFrom(0);
            if (value != null) value.IsDirty = true;
        }
    }

    [Lua, Stored]
    public SceneObject? ItemPrefab
    {
        get;
        set
        {
            field = value;
            isRefused = false;
        }
    }

    [Lua]
    public void Rebuild()
    {
        if (Data is not { } data) return;
        for (var i = 0; i < data.Count; i++)
        {
            if (data.ModifyFlag[i]) Fill(i, data[i]);
        }
        while (Transform.ChildCount > data.Count) DropLast();
        data.IsDirty = false;
        OnListReady?.Invoke();
    }

    /// <summary>Selects an item, as a click on it does.</summary>
    [Lua]
    public void onItemClick(int idx)
    {
        if (!selectable || idx < 0 || idx >= Transform.ChildCount) return;
        if (idx != lastSelected)
        {
            Select(lastSelected, false);
            Select(idx, true);
            lastSelected = idx;
        }
        if (idx < Data?.Count) OnItemClick?.Invoke(idx, Data[idx]);
    }

    protected override void EachFrame()
    {
        if (Data is { IsDirty: true } && ItemPrefab.Alive() && !isRefused) Rebuild();
    }

    private void Fill(int index, object? element)
    {
        if (index > Transform.ChildCount)
        {
            Log.Error("data is invalid");
            return;
        }
        var render = index < Transform.ChildCount ? RenderOf(index) : Make(index);
        if (render == null) return;
        render.UpdateData(element);
        render.index = index;
        if (selectable && render is SelectableItemRender item) item.selected = index == lastSelected;
    }

    private ItemRender Make(int index)
    {
        var made = ItemPrefab.Alive() ? ItemPrefab.Copy() : null;
        if (made?.Get<ItemRender>() is not { } render)
        {
            if (made != null) Life.DestroyNow(made);
            isRefused = true;
            throw new InvalidOperationException("invalid item prefab");
        }
        made.Layer = Object.Layer;
        made.Transform.SetParent(Transform, keepWorld: false);
        made.Transform.LocalScale = Vector3.One;
        rendererItem[index] = made;
        cacheRender[made.Transform.Id] = render;
        if (selectable && render is SelectableItemRender item) item.OnItemClick = onItemClick;
        return render;
    }

    private void DropLast()
    {
        var index = Transform.ChildCount - 1;
        var last = Transform.Child(index);
        cacheRender.Remove(last.Id);
        rendererItem.Remove(index);
        Life.DestroyNow(last.Object);
    }

    private void Select(int index, bool isSelected)
    {
        if (index >= 0 && index < Transform.ChildCount && RenderOf(index) is SelectableItemRender item) item.selected = isSelected;
    }

    /// <summary>Null for a child that somebody else placed here.</summary>
    private ItemRender? RenderOf(int index) => cacheRender.GetValueOrDefault(Transform.Child(index).Id);
}
