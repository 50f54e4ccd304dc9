using System.Numerics;
using Engine;
using zub;
using zub.game.evt;

namespace uiext;

/// <summary>
/// A text with pictures and underlined words that can be clicked:
/// <c>&lt;click param=shop&gt;Buy&lt;/click&gt; &lt;quad img=gold size=30 /&gt;</c>.
/// </summary>
[LuaClass("uiext.CustomText"), Stored("uiext.CustomText")]
public sealed partial class CustomText : PicturedText, IPointerClick
{
    private const float GrowSeconds = 0.2f;

    /// <summary>How far a highlight reaches beyond its words on both sides.</summary>
    private const float Margin = 2;

    private LuaFunction? OnClickFunc;
    private bool isAlive;

    /// <summary>Behind the words that were clicked last.</summary>
    [Lua, Stored] public Color ClickBgColor { get; set; } = Color.White;

    /// <summary>Thickness of the lines under the words.</summary>
    [Lua, Stored] public int lineH { get; set; } = 2;

    /// <summary>Kept for scripts.</summary>
    [Lua, Stored] public int lineOffset { get; set; } = 2;

    [Lua, Stored] public Color lineColor { get; set; } = Color.White;

    /// <summary>The text as it was written; <see cref="text"/> gives what is shown.</summary>
    [Lua, Stored] public string mOriginalText { get; set; } = "";

    public override string text
    {
        get => base.text;
        set
        {
            var shown = Convert(value ?? "");
            mOriginalText = value ?? "";
            if (isAlive) MakeImages();
            base.text = shown;
            MarkMesh();
        }
    }

    private protected override IReadOnlyList<IInlinePicture> Pictures => mImgList;

    /// <summary>Who hears of clicks, with the parameter of the words and the middle of their line.</summary>
    [Lua] public void AddClick(LuaFunction? luafunc) => LuaHandles.Replace(ref OnClickFunc, luafunc);

    /// <summary>Takes all highlights away.</summary>
    [Lua]
    public void ClearClick()
    {
        foreach (var stretch in mClickList) (stretch.isClickEffect, stretch.clickEffectValue) = (false, 1);
        MarkMesh();
    }

    [Lua]
    public void OnPointerClick(PointerEvent e)
    {
        if (!UiSpace.ScreenToLocal(OwnRect, e.Position, e.PressCamera, out var point)) return;
        LayOut();
        // Whoever hears of a click may write another text, or close the dialog.
        foreach (var stretch in mClickList.ToArray())
        {
            stretch.isClickEffect = false;
            TextPlaces.Boxes(this, stretch.pos, stretch.pos + stretch.len, stretch.boxes);
            foreach (var box in stretch.boxes.ToArray())
            {
                if (!box.Contains(point)) continue;
                Highlight(stretch);
                OnClickFunc?.Run(stretch.clickParam, box.Center);
                Messenger.Broadcast<UiText, string, Vector2>(UIEventType.TEXT_CLICK, this, stretch.clickParam, box.Center);
                if (!this.Alive()) return;
            }
        }
    }

    protected override void WhenCreated()
    {
        isAlive = true;
        if (mOriginalText.Length > 0) text = mOriginalText;
    }

    protected override void WhenDestroyed() => AddClick(null);

    /// <summary>Highlights lie below the letters, and lines in the lowest part of their row.</summary>
    protected override void FillMesh(UiMesh mesh)
    {
        LayOut();
        foreach (var stretch in mClickList)
        {
            TextPlaces.Boxes(this, stretch.pos, stretch.pos + stretch.len, stretch.boxes);
            if (!stretch.isClickEffect) continue;
            foreach (var box in stretch.boxes)
            {
                AddBox(mesh, new Rect(box.X - Margin, box.Y, box.Width + 2 * Margin, box.Height * Math.Clamp(stretch.clickEffectValue, 0, 1)), ClickBgColor);
            }
        }
        base.FillMesh(mesh);
        foreach (var stretch in mClickList)
        {
            foreach (var box in stretch.boxes) AddBox(mesh, new Rect(box.X, box.Y, box.Width, lineH), lineColor);
        }
    }

    private protected override void Place(int i, Rect gap)
    {
        var (picture, rect) = (mImgList[i], mImgList[i].img!.Object.Rect!);
        rect.sizeDelta = new Vector2(picture.size);
        rect.anchoredPosition = TextPlaces.FromMiddle(this, gap.Center) - new Vector2(0, Size / 10);
    }

    private void Highlight(ClickInfo stretch)
    {
        (stretch.isClickEffect, stretch.clickEffectValue) = (true, 0);
        Tweens.To(() => stretch.clickEffectValue, value =>
        {
            stretch.clickEffectValue = value;
            MarkMesh();
        }, 1f, GrowSeconds).Target(this);
    }

    private static void AddBox(UiMesh mesh, Rect box, Color32 color)
    {
        Span<UiVertex> quad = stackalloc UiVertex[4];
        quad.Fill(UiVertex.Default with { Color = color });
        quad[0].Position = new Vector3(box.X, box.Max.Y, 0);
        quad[1].Position = new Vector3(box.Max, 0);
        quad[2].Position = new Vector3(box.Max.X, box.Y, 0);
        quad[3].Position = new Vector3(box.Min, 0);
        mesh.AddQuad(quad);
    }
}
