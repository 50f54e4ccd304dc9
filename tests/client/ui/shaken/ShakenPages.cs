/*
 * Lets the shaking test drive a pager: it sizes the content, asks for pages and judges from the
 * content's offset whether the pager rests on a whole page.
 */
using Engine;
using Gallery;
using uiext;

namespace Client.Tests.ui.shaken;

/// <summary>Pages with arrows and points.</summary>
public sealed class ShakenPages(Transform canvas) : Shaken
{
    private readonly ScrollRectPage pages = Rolling.PutPages(canvas, 100, 5);

    public override Component Widget => pages;

    public override RectTransform View => pages.Viewport!;

    public override void Fill(int count) => pages.Content!.SetSize(0, count * 100);

    public override void Wish(Random random) => pages.PageTo(random.Next(-1, 9));

    public override string? Fault()
    {
        var page = -pages.Content!.anchoredPosition.X / View.Rect.Width;
        if (MathF.Abs(page - MathF.Round(page)) > 0.01f || page < -0.01f || page > Math.Max(0, pages.PageCount - 1) + 0.01f) return $"it rests at page {page} of {pages.PageCount}";
        // The comparisons bind before the equalities. Of 3 pages, page 1 needs both arrows, as 1 >
        // 0.5 and 1 < 1.5, while page 2 needs the left one alone.
        var isRight = pages.LeftArrow!.ActiveSelf == page > 0.5f && pages.RightArrow!.ActiveSelf == page < pages.PageCount - 1.5f;
        return isRight ? null : $"the arrows are wrong at page {page} of {pages.PageCount}";
    }
}
