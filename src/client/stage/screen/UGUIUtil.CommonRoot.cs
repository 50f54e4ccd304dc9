using System.Numerics;
using Engine;

namespace zub.util;

public static partial class UGUIUtil
{
    private const string UiRootPath = "/Root/UIRoot";

    /// <summary>Above every dialog.</summary>
    private const int MaskOrder = 5000;

    /// <summary>How far the masks reach beyond the screen, in units.</summary>
    private const float MaskReach = 500;

    private static Transform? commonRoot;

    /// <summary>
    /// The root that all dialogs lie under, made on first use. It keeps clear of the screen's notch, and masks cover
    /// what would show above and below.
    /// </summary>
    [Lua]
    public static Transform? AddCommonRoot()
    {
        if (commonRoot.Alive()) return commonRoot;
        if (SceneObject.Find(UiRootPath) is not { } uiRootObject)
        {
            LoggerHelper.Error("failed to found UIRoot", true);
            return null;
        }
        var root = NewRect("commonRoot", uiRootObject.Transform);
        Stretch(root, Vector2.Zero, Vector2.One);
        AddMask(root, "topImg", new Vector2(0, 1), Vector2.One, 0, MaskReach, new Vector2(750, 300), 0);
        AddMask(root, "BottomImg", Vector2.Zero, new Vector2(1, 0), -MaskReach, 0, new Vector2(750, 62), 1);
        commonRoot = root;
        root.Object.Add<UIScreenFilter>();
        UIScreenFilter.FilterTop = 0;
        if (!ZubPlayerPrefs.HasKey("setting.bottom.filter.value")) UIScreenFilter.FilterBottom = 0;
        return commonRoot;
    }

    [Lua]
    public static void AddToCommonRoot(SceneObject obj) => obj.Transform.SetParent(AddCommonRoot(), keepWorld: false);

    [Lua]
    public static void ClearCommonRoot()
    {
        if (commonRoot.Alive()) Life.Destroy(commonRoot.Object);
        commonRoot = null;
    }

    /// <summary>A band outside one edge of the screen, with a picture that begins at that edge.</summary>
    private static void AddMask(
        Transform root, string name, Vector2 anchorMin, Vector2 anchorMax, float from, float to, Vector2 size, float edge)
    {
        var band = NewRect(name, root);
        var canvas = band.Object.Add<Canvas>();
        canvas.OverrideSorting = true;
        canvas.SortingOrder = MaskOrder;
        Stretch(band, anchorMin, anchorMax);
        band.offsetMin = new Vector2(0, from);
        band.offsetMax = new Vector2(0, to);

        var picture = NewRect("Image", band);
        picture.anchorMin = picture.anchorMax = new Vector2(0.5f, edge);
        picture.sizeDelta = size;
        picture.anchoredPosition = new Vector2(0, edge == 0 ? size.Y / 2 : -size.Y / 2);
        picture.Object.Add<Image>().Sprite = BuiltIn.Load<Sprite>("notch_top");
    }

    private static RectTransform NewRect(string name, Transform parent) =>
        new SceneObject(name, parent, rect: true) { Layer = Layers.Number("UI") }.Rect!;

    private static void Stretch(RectTransform rect, Vector2 anchorMin, Vector2 anchorMax)
    {
        rect.anchorMin = anchorMin;
        rect.anchorMax = anchorMax;
        rect.offsetMin = rect.offsetMax = Vector2.Zero;
    }
}
