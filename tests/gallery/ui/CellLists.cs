using System.Numerics;
using Orvy;

namespace Gallery;

/// <summary>Ten thousand badges in rows of five, shown by the cells of one view.</summary>
public static class CellLists
{
    public const int Badges = 10_000;

    private static readonly string[] names = ["阿澜", "小满", "老礁", "星禾", "渡川", "灯婆", "海棠"];
    private static readonly Color[] colors = [Shapes.Sea, Shapes.Gold, Shapes.Coral, Shapes.Warm];

    /// <summary>An empty list in a frame; its cells are made from the template.</summary>
    public static XUIList Put(Transform parent, string cell, float x, float y, float width, float height)
    {
        var frame = Panel.PutImage(parent, Panel.Frame, x, y, width, height, ImageKind.Sliced);
        var view = Panel.Put<ClipMask>(frame.Transform, 15, 15, width - 30, height - 30).Object.Rect!;
        var scroll = frame.Object.Add<ScrollView>();
        (scroll.Content, scroll.Viewport) = (new SceneObject("content", view, rect: true).Rect, view);
        var list = frame.Object.Add<XUIList>();
        list.SetCell($"ui/{cell}.qpk", cell);
        return list;
    }

    /// <summary>A list of badges, as soon as their template is there.</summary>
    public static void WithBadges(Transform canvas, Action<XUIList> ready) => OwnPackages.Open([Badge()], () =>
    {
        var list = Put(canvas, "badge", 30, 110, 690, 1190);
        (list.Layout, list.Selectable, list.Object.Get<ScrollView>()!.Horizontal) = (UIListLayout.Grid, true, false);
        var grid = (UIListGrid)list._uiList!;
        (grid.XCount, grid.Space) = (5, new Vector2(12, 12));
        list.SetCellRender<BadgeCell>();
        list.SetData(Enumerable.Range(0, Badges).Cast<object>().ToArray());
        ready(list);
    });

    [GalleryScene("cell-list")]
    private static void Build()
    {
        var canvas = Panel.Open().Transform;
        Panel.PutText(canvas, "徽章册", 40, 36, 670, 60, 40).Alignment = 4;
        WithBadges(canvas, list => list.SetSelectIndex(7));
    }

    private static SceneObject Badge()
    {
        var badge = new SceneObject("badge", rect: true);
        badge.Rect!.sizeDelta = new Vector2(122, 150);
        badge.Add<UIListCell>();
        Panel.PutImage(badge.Transform, null, 0, 0, 122, 150).Object.Name = "back";
        Panel.PutImage(badge.Transform, null, 21, 15, 80, 80).Object.Name = "disc";
        Panel.PutText(badge.Transform, "", 0, 102, 122, 40, 26).Object.Name = "name";
        return badge;
    }

    private sealed class BadgeCell : IUIListCell
    {
        private Image back = null!;
        private Image disc = null!;
        private UiText name = null!;

        public override void OnAwake()
        {
            (back, disc) = (Part<Image>("back"), Part<Image>("disc"));
            (name, disc.Sprite, back.Color) = (Part<UiText>("name"), Shapes.Disc, Shapes.Night);
            name.Alignment = 4;
        }

        public override void OnData(object? data)
        {
            var index = (int)data!;
            disc.Color = colors[index % colors.Length];
            name.text = names[index % names.Length];
        }

        public override void OnSelect(bool select) => back.Color = select ? Shapes.Coral : Shapes.Night;

        private T Part<T>(string part) where T : Component => Obj.Transform.Find(part)!.Object.Get<T>()!;
    }
}
