using Engine;

namespace uiext;

/// <summary>
/// A text with coloured links that can be clicked, emoji by their numbers, and pictures by their names:
/// <c>&lt;ahref=shop&gt;Buy&lt;/a&gt; #05 &lt;quad img=icon_gold size=36 /&gt;</c>.
/// </summary>
[LuaClass("uiext.TextWithIcon"), Stored("uiext.TextWithIcon")]
public partial class TextWithIcon : PicturedText, IPointerClick
{
    /// <summary>How far above or below the middle of a link a finger may come down, in heights of its line: almost to the middle of the next.</summary>
    private const float Reach = 0.95f;

    private Transform? trans;

    /// <summary>Kept for scripts.</summary>
    [Lua, Stored] public bool isSimplePat { get; set; }

    /// <summary>Kept for scripts.</summary>
    [Lua, Stored] public string DefaultSpriteCat { get; set; } = "";

    /// <summary>What is measured and drawn.</summary>
    [Lua] public string realText { get; set => field = value ?? ""; } = "";

    /// <summary>The tag before every link; the next text takes it.</summary>
    [Lua, Stored] public string linkColor { get; set; } = "<color=yellow>";

    /// <summary>What a click on a link does, by the link's name.</summary>
    [Lua] public Dictionary<string, Action<string>> clickActs { get; set => field = value ?? []; } = [];

    /// <summary>Kept for scripts; links call what stands in <see cref="clickActs"/>.</summary>
    [Lua] public HrefClickEvent onHrefClick { get; set; } = new();

    /// <summary>The text as it was written.</summary>
    public override string text
    {
        get => base.text;
        set
        {
            value ??= "";
            var isNew = value != base.text;
            realText = GetOutputText(value);
            base.text = value;
            if (isNew && trans != null) prepareImages();
        }
    }

    protected override string DrawnText => realText;

    [Lua]
    public void OnPointerClick(PointerEvent e)
    {
        if (!UiSpace.ScreenToLocal(OwnRect, e.Position, e.PressCamera, out var point)) return;
        LayOut();
        var nearest = m_HrefInfos.Where(link => clickActs.ContainsKey(link.name)).MinBy(DistanceTo);
        if (nearest != null && DistanceTo(nearest) <= Reach) clickActs[nearest.name](nearest.name);

        float DistanceTo(HrefInfo link)
        {
            TextPlaces.Boxes(this, link.startIndex, link.endIndex, link.boxes);
            var around = link.boxes.Where(box => point.X >= box.X && point.X <= box.Max.X);
            return around.Select(box => MathF.Abs(point.Y - box.Center.Y) / box.Size.Y).DefaultIfEmpty(float.MaxValue).Min();
        }
    }

    /// <summary>The next user of a pooled text has links and pictures of its own.</summary>
    public void OnDespawn()
    {
        clickActs.Clear();
        OnSubImgClick = null;
    }

    protected override void WhenCreated()
    {
        trans = Transform;
        if (text.Length == 0) return;
        realText = GetOutputText(text);
        prepareImages();
    }

    [LuaClass("uiext.TextWithIcon.HrefClickEvent")]
    public sealed class HrefClickEvent : UiEvent<string>
    {
        [Lua]
        public HrefClickEvent()
        {
        }
    }

    /// <summary>A link, by the characters of the shown text from the first up to the one behind the last.</summary>
    private sealed record HrefInfo(string name, int startIndex, int endIndex)
    {
        public List<Rect> boxes { get; } = [];
    }
}
