using System.Numerics;
using Engine;

namespace uiext;

/// <summary>The pictures inside a text.</summary>
public partial class TextWithIcon
{
    private const string QuadStart = "<quad ", QuadEnd = "/>";

    /// <summary>One for each gap of the shown text, in its order.</summary>
    [Lua] public List<IconItem> icons { get; set; } = [];

    /// <summary>All pictures stand on the middle line.</summary>
    [Lua, Stored] public bool iconForceZeroY { get; set; }

    /// <summary>Size of emoji; the next text takes it.</summary>
    [Lua, Stored] public int ImgSize { get; set; } = 36;

    /// <summary>Called with the number of a clicked picture, from 0; without it they take no clicks.</summary>
    [Lua]
    public Action<int>? OnSubImgClick
    {
        get;
        set
        {
            field = value;
            MarkMesh();
        }
    }

    /// <summary>Where texts that share their images leave those they do not need.</summary>
    [Stored] public TextWithIconManger? mMgr { get; set; }

    private protected override IReadOnlyList<IInlinePicture> Pictures => icons;

    protected override void EachFrame()
    {
        base.EachFrame();
        foreach (var icon in icons)
        {
            if (icon.dirty && icon.img.Alive()) icon.Apply();
        }
    }

    private protected override void Place(int i, Rect gap)
    {
        var icon = icons[i];
        icon.start = 6 * Shown.Chars[icon.Tag].Quad;
        icon.end = icon.start + 6;
        var picture = icon.Placed!.Rect.Size;
        var share = Math.Min(gap.Width, gap.Height) / Math.Max(picture.X, picture.Y);
        var place = TextPlaces.FromMiddle(this, gap.Center);
        if (iconForceZeroY) place.Y = 0;
        // The letters of this font stand lower the larger they are.
        if (Font?.Name == "hk" && Size > 16) place.Y -= (Size - 26) * 0.5f;
        (icon.sz, icon.pos) = (picture * (share > 0 ? share : 1), place);
        icon.Apply();
        if (OnSubImgClick != null) Listen(i, icon.img!);
        else if (icon.img!.Object.Get<ClickListener>() is { } listener) listener.Enabled = false;
    }

    private void prepareImages()
    {
        icons = [];
        for (var at = realText.IndexOf(QuadStart, StringComparison.Ordinal); at >= 0; at = realText.IndexOf(QuadStart, at, StringComparison.Ordinal))
        {
            var end = realText.IndexOf(QuadEnd, at, StringComparison.Ordinal);
            if (end < 0) break;
            prepareImage(icons.Count, at, realText.AsSpan(at, end - at));
            at = end + QuadEnd.Length;
        }
        for (var i = trans!.ChildCount - 1; i >= icons.Count; i--) Release(trans.Child(i));
    }

    private void prepareImage(int idx, int tag, ReadOnlySpan<char> placeholder)
    {
        if (idx == trans!.ChildCount)
        {
            if (mMgr.Alive()) mMgr.GetImgTran().SetParent(trans, false);
            else InlinePictures.Make(this);
        }
        var icon = new IconItem { Tag = tag, img = trans.Child(idx).Object.Get<Image>() };
        icons.Add(icon);
        if (icon.img != null) InlinePictures.Show(icon.img, PictureOf(placeholder));
    }

    /// <summary>A name ends at a blank, and what follows its first point does not count.</summary>
    private static string PictureOf(ReadOnlySpan<char> placeholder)
    {
        const string start = " img=";
        var at = placeholder.IndexOf(start);
        if (at < 0) return "";
        var name = placeholder[(at + start.Length)..];
        var end = name.IndexOf(' ');
        if (end < 0) return "";
        name = name[..end];
        var point = name.IndexOf('.');
        return (point < 0 ? name : name[..point]).ToString();
    }

    private void Release(Transform image)
    {
        if (mMgr.Alive() && image is RectTransform rect)
        {
            Life.Destroy(image.Object.Get<ClickListener>());
            mMgr.Push(rect);
            return;
        }
        InlinePictures.Drop(image);
    }

    private void Listen(int i, Image image)
    {
        var listener = image.Object.Get<ClickListener>();
        if (listener is { Enabled: true }) return;
        listener ??= image.Object.Add<ClickListener>();
        listener.Enabled = true;
        listener.onClick = (_, _) => OnSubImgClick?.Invoke(i);
        listener.noclickfffect = true;
        listener.self = null;
        listener.selftrans = image.Transform;
        listener.scales = image.Transform.LocalScale;
        listener.size = 0.85f;
    }

    /// <summary>A picture inside the text.</summary>
    [LuaClass("uiext.TextWithIcon.IconItem")]
    public sealed class IconItem : IInlinePicture
    {
        private const float Noticeable = 0.01f;

        [Lua]
        public IconItem()
        {
        }

        [Lua] public Image? img { get; set; }

        /// <summary>The gap's first corner in the text's triangles.</summary>
        [Lua] public int start { get; set; }

        [Lua] public int end { get; set; }

        [Lua] public Vector2 sz { get; set; }

        /// <summary>From the middle of the text's rectangle.</summary>
        [Lua] public Vector2 pos { get; set; }

        /// <summary>Size or place wait to be shown.</summary>
        [Lua] public bool dirty { get; set; }

        public int Tag { get; init; }

        public Sprite? Placed { get; set; }

        internal void Apply()
        {
            var rect = img!.Object.Rect!;
            if (Vector2.Distance(rect.sizeDelta, sz) > Noticeable) rect.sizeDelta = sz;
            if (Vector2.Distance(rect.anchoredPosition, pos) > Noticeable) rect.anchoredPosition = pos;
            dirty = false;
        }
    }
}
