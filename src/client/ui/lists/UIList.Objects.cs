using System.Numerics;
using Engine;
using Teskor;
using uiext;
using zub.res;
using zub.util;

namespace zub.ui.ext;

/// <summary>Making the objects of entries from the template.</summary>
public sealed partial class UIList
{
    private string assetBundleName = "";
    private string assetName = "";

    /// <summary>Path of the template; only its last part counts.</summary>
    [Lua, Stored] public string? prefab { get; set; }

    /// <summary>The width of an entry; 0 = that of the template.</summary>
    [Lua, Stored] public float pWide { get; set; }

    /// <summary>The height of an entry; 0 = that of the template.</summary>
    [Lua, Stored] public float pHigh { get; set; }

    /// <summary>Whether objects are scaled to the size of an entry.</summary>
    [Lua, Stored] public bool autoScaleChild { get; set; }

    private bool HasTemplate
    {
        get
        {
            if (assetBundleName.Length == 0 && !string.IsNullOrEmpty(prefab)) (assetBundleName, assetName) = StubTemplates.Find(prefab);
            return assetBundleName.Length > 0;
        }
    }

    /// <summary>Calls back when objects can be made within a call.</summary>
    private void WithTemplate(Action ready)
    {
        if (HasTemplate) UIModelPool.GetInst().LoadUIEnterPoolAsync(assetBundleName, assetName, ready);
        else if (!string.IsNullOrEmpty(prefab)) LogMissing();
    }

    private SceneObject? CreateItem(int index)
    {
        if (string.IsNullOrEmpty(prefab)) return null;
        var made = HasTemplate ? UIModelPool.GetInst().LoadUI(assetBundleName, assetName, false, trans, true) : null;
        if (made == null) LogMissing();
        else Prepare(made, SizeOf(index));
        return made;
    }

    private void LogMissing() => LoggerHelper.Error("预制体不存在" + (assetName.Length > 0 ? assetName : prefab), true);

    private void Prepare(SceneObject made, Vector2 size)
    {
        GameObjectUtil.ChangeObjLayer(made.Transform, Object.Layer);
        UICanvasLayerAddition.OrderInside(made, Object);
        if (made.Get<LuaBehaviour>() is { } behaviour)
        {
            behaviour.instantiate = true;
            behaviour.OnAwake();
        }
        if ((made.Get<SizeElement>() ?? (MeasuresItself(made) ? null : made.Add<SizeElement>())) is { } wish)
        {
            // The layout measures objects in view; they keep the length that the scripts gave the entry.
            if (size.Y > 0) wish.preferredHeight = size.Y;
            if (size.X > 0) wish.preferredWidth = size.X;
        }
        if (!autoScaleChild || pWide <= 0 || pHigh <= 0 || made.Rect is not { } rect) return;
        var own = rect.Rect.Size;
        if (own.X <= 0 || own.Y <= 0) return;
        rect.LocalScale = new Vector3(pWide / own.X, pHigh / own.Y, pWide / own.X);
        rect.SetSize(0, pWide);
        rect.SetSize(1, pHigh);
    }

    /// <summary>An entry of a short list may grow with its texts. A picture alone says nothing of the entry's size.</summary>
    private bool MeasuresItself(SceneObject made) => !delay && (made.Get<LayoutGroup>() != null || made.Get<UiText>() != null);

    /// <summary>Takes the size of an entry from the template when nobody gave one.</summary>
    private void ProbeSize()
    {
        if (pWide > 0 || pHigh > 0 || !HasTemplate) return;
        UIModelPool.GetInst().LoadUIAsync(assetBundleName, assetName, probe =>
        {
            if (this.Alive()) TakeSize(probe);
            GameObjectUtil.DisposeGameObject(probe);
        }, false, null, true);
    }

    private void TakeSize(SceneObject probe)
    {
        if (probe.Rect is not { } rect) return;
        // Where the template prefers no size, the entries of a short list take that of what they hold.
        var size = !delay && probe.Get<SizeElement>() is { } wish ? new Vector2(wish.preferredWidth, wish.preferredHeight) : StubTemplates.SizeOf(rect);
        (pWide, pHigh) = (size.X, size.Y);
        if (virtualLayout.Alive() && !SizeTable.Alive()) virtualLayout.UpdateChildrenSize(pWide, pHigh);
    }

    /// <summary>The object's own behaviour, or that of what its stub placed.</summary>
    private static LuaBehaviour? getLuaBehaviour(SceneObject item)
    {
        if (item.Get<LuaBehaviour>() is { } own) return own;
        return item.Get<PrefabStub>() != null && item.Transform.ChildCount > 0 ? item.Transform.Child(0).Object.Get<LuaBehaviour>() : null;
    }
}
