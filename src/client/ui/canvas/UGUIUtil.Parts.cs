using System.Numerics;
using Engine;
using Teskor;
using uiext;

namespace zub.util;

public static partial class UGUIUtil
{
    /// <summary>Gives a part of the interface an invisible square of this size that takes its clicks.</summary>
    [Lua]
    public static void ExpandClick(SceneObject? go, float sz)
    {
        if (!go.Alive() || go.Rect == null) return;
        var area = go.Transform.Find("_click")?.Object;
        if (area == null)
        {
            area = new SceneObject("_click", go.Transform, rect: true);
            area.Add<EventGraphic>();
            area.Add<SizeElement>().IgnoresLayout = true;
        }
        area.Rect!.sizeDelta = new Vector2(sz, sz);
    }

    /// <summary>A copy of an interface template that stands in the world, with its script started.</summary>
    [Lua]
    public static RectTransform? CreateUIInWorldSpace(string assetName, Transform parent)
    {
        var template = AssetBundleHelper.LoadUI<SceneObject>(ResUtil.GetBundleName(assetName + ".prefab"), assetName)
            ?? throw new ArgumentException("no template " + assetName);
        var copy = template.Copy(parent);
        copy.Get<LuaBehaviour>()!.OnAwake();
        copy.GetOrAddComponent<Canvas>();
        copy.GetOrAddComponent<UiRaycaster>();
        return copy.Rect;
    }
}
