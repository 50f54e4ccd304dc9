/*
 * Sends a view of five pages to random pages and checks that it comes to rest at a whole one.
 * Pages are 600 wide, as is the view, and together fill the content of 3000.
 */
using Engine;
using Gallery;
using uiext;

namespace Client.Tests.ui.shaken;

/// <summary>A scroll view that rests at whole pages.</summary>
public sealed class ShakenPageView : Shaken
{
    private readonly PageView pages;
    private readonly ScrollRectEx scroll;

    public ShakenPageView(Transform canvas)
    {
        var view = Panel.PutImage(canvas, null, 50, 100, 600, 300);
        var content = Panel.PutImage(view.Transform, null, 0, 0, 3000, 300);
        for (var i = 0; i < 5; i++) Panel.PutImage(content.Transform, null, i * 600, 0, 600, 300);
        scroll = view.Object.Add<ScrollRectEx>();
        (scroll.Content, scroll.Vertical) = (content.Object.Rect, false);
        pages = view.Object.Add<PageView>();
        pages.pageTo(0);
    }

    public override Component Widget => pages;

    public override string Listening => "it.OnPageChanged = shaky";

    public override RectTransform View => scroll.Object.Rect!;

    /// <summary>
    /// The pages are fixed, so the count is ignored and the list of pages is merely read again.
    /// </summary>
    public override void Fill(int count) => pages.RefreshPageList();

    public override void Wish(Random random) => pages.pageTo(random.Next(5));

    public override string? Fault()
    {
        // Five pages lie four steps apart from first to last, so a position of 0.5 is page 2 and
        // 0.6 is page 2.4, a fault.
        var page = scroll.horizontalNormalizedPosition * 4;
        return MathF.Abs(page - MathF.Round(page)) < 0.01f && page is > -0.01f and < 4.01f ? null : $"it rests at page {page}";
    }
}
