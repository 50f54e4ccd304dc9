using Engine;

namespace zub.ui.ext;

/// <summary>A scroll view under the name that templates of pages have for it.</summary>
[Stored("zub.ui.ext.PageScrollRect")]
public sealed class PageScrollRect : ScrollView
{
    /// <summary>Kept for the templates.</summary>
    [Stored] public float pageSize { get; set; }
}
