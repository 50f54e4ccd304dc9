/*
 * Shows a long list whose entries are made from one template and filled by index. WithEntries
 * opens the package that holds the template and calls back when it can be used; only then may a
 * list from Put be given its number of items. The list calls Fill with an index and an entry, and
 * Fill finds the parts by the names that Entry gave them.
 */
using System.Numerics;
using Teskor;
using uiext;
using zub.ui.common;
using zub.ui.ext;

namespace Gallery;

/// <summary>Ten thousand keepers to scroll through, of whom only those in view have objects.</summary>
public static class KeeperList
{
    public const int Keepers = 10_000;

    /// <summary>
    /// An entry fills the column exactly in a frame 690 wide: 690 - 20 for the view's inset - 20
    /// for the column's padding = 650.
    /// </summary>
    private const int Width = 650, Height = 120, Portraits = 24;

    private static readonly string[] names = ["阿澜", "小满", "老礁", "星禾", "渡川", "灯婆"];

    /// <summary>Opens the scene's loader with the entries' template, and calls back when lists can be filled.</summary>
    public static void WithEntries(Action ready) => OwnPackages.Open([Entry()], ready);

    /// <summary>An empty list in a frame, which shows a keeper for each of its entries.</summary>
    public static UIList Put(Transform parent, float x, float y, float width, float height)
    {
        var frame = Panel.PutImage(parent, Panel.Frame, x, y, width, height, ImageKind.Sliced);
        var view = Panel.Put<ClipMask>(frame.Transform, 10, 10, width - 20, height - 20).Object.Rect!;
        var column = Panel.Put<ColumnGroup>(view, 0, 0, width - 20, 0);
        (column.Spacing, column.ExpandHeight, column.Padding) = (12, false, new Padding(10, 10, 10, 10));
        var content = column.Object.Rect!;
        // With the pivot at the top, the content grows downwards as the fitter makes it higher,
        // and its first entry stays in place.
        content.pivot = new Vector2(0.5f, 1);
        content.anchoredPosition = new Vector2((width - 20) / 2, 0);
        content.Object.Add<SizeFitter>().Vertical = FitMode.Preferred;

        var scroll = frame.Object.Add<ScrollRectEx>();
        (scroll.Content, scroll.Viewport, scroll.Horizontal) = (content, view, false);
        var list = content.Object.Add<UIList>();
        (list.prefab, list.pWide, list.pHigh, list.isDelay) = ("lists/keeper-entry", Width, Height, true);
        // Has to be set before UpdateItems, which makes the list ask for entries.
        list.createItemAction = Fill;
        return list;
    }

    [GalleryScene("keeper-list")]
    private static void Build()
    {
        var canvas = Panel.Open().Transform;
        Panel.PutText(canvas, "守灯人名册", 40, 36, 670, 60, 40).Alignment = 4;
        WithEntries(() => Put(canvas, 30, 110, 690, 1190).UpdateItems(Keepers));
    }

    private static SceneObject Entry()
    {
        var entry = new SceneObject("keeper-entry", rect: true);
        entry.Rect!.sizeDelta = new Vector2(Width, Height);
        entry.Add<Image>().Kind = ImageKind.Sliced;
        // Fill receives each entry as this component, so the template must carry it.
        entry.Add<LuaBehaviour>();
        Panel.PutImage(entry.Transform, null, 18, 12, 96, 96).Object.Name = "portrait";
        Panel.PutText(entry.Transform, "", 136, 18, 300, 44, 32).Object.Name = "name";
        Panel.PutText(entry.Transform, "", 136, 66, 300, 36, 24).Object.Name = "level";
        Panel.PutText(entry.Transform, "", 430, 38, 190, 44, 30).Object.Name = "strength";
        return entry;
    }

    /// <summary>
    /// Sets all that depends on the index, so nothing remains of a keeper whom the entry showed
    /// before.
    /// </summary>
    private static void Fill(int index, LuaBehaviour entry)
    {
        var at = entry.Transform;
        entry.Object.Get<Image>()!.Sprite = Panel.Frame;
        // Portraits count from 01 and start over after 24: index 23 gives keeper_24, index 24
        // gives keeper_01.
        SpritePool.instance.SetSprite("atlas/keepers.qpk", $"keeper_{index % Portraits + 1:00}", at.Find("portrait")!.Object.Get<Image>(), false);
        at.Find("name")!.Object.Get<UiText>()!.text = names[index % names.Length];
        at.Find("level")!.Object.Get<UiText>()!.text = $"第 {index + 1} 位";
        // Falls by 7 with each entry and stays positive to the end: the last index, 9999, gives
        // 20007.
        var strength = at.Find("strength")!.Object.Get<UiText>()!;
        (strength.text, strength.Color, strength.Alignment) = ($"{90_000 - index * 7} 战力", Shapes.Gold, 2);
    }
}
