using Engine;
using zub.util;

namespace zub.ui.ext;

/// <summary>A scroll view that notes for developers where a drag left its content.</summary>
[Stored("zub.ui.ext.PageScrollRect")]
public sealed class PageScrollRect : ScrollView
{
    /// <summary>Kept for the templates.</summary>
    [Stored] public float pageSize { get; set; }

    public override void OnEndDrag(PointerEvent e)
    {
        base.OnEndDrag(e);
        if (e.Button == 0 && Content.Alive()) LoggerHelper.Debug($"position:{Content.anchoredPosition},size:{ContentBounds.Size}", false);
    }
}
