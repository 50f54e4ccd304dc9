/*
 * Builds a chat scene of five hundred numbered lines to show how a reused-cell list copes with
 * links and emoji codes. Build opens a canvas and hands Put to OwnPackages.OpenGame; Put writes
 * the strings and gives them to RenderedLists together with Make, which builds a row, and Line,
 * which fills it. Written is static and counts across the whole run.
 */
using Model;
using uiext;

namespace Gallery;

/// <summary>What keepers said in a long night: five hundred lines with links and emoji.</summary>
public static class LongChat
{
    private const int Count = 500, Width = 640, Height = 84;

    private static readonly string[] names = ["阿澜", "小满", "Ada", "老礁", "星禾"];
    private static readonly string[] words =
    [
        "灯塔的灯亮了 #05 #12", "谁去 <ahref=map>北边的礁石</a> 看看？#07", "Bring oil to the <ahref=pier>old pier</a> before dawn #24",
        "今晚有灯会 #21#22，大家都来", "我在 <ahref=shop>集市</a> 买到了新灯 #03 #09",
    ];

    /// <summary>How many lines were written so far.</summary>
    public static int Written { get; private set; }

    public static UIList2 Put(Transform canvas)
    {
        // Both tables have five entries, so a name keeps its own sentence and the number tells the
        // lines apart: i = 7 gives index 2 in both, hence Ada with "8. Bring oil...".
        var lines = Enumerable.Range(0, Count).Select(static i => $"<ahref=name>{names[i % names.Length]}</a>  {i + 1}. {words[i % words.Length]}").ToArray();
        return RenderedLists.Put<Line>(canvas, Make, lines, 30, 110, 690, 1190);
    }

    [GalleryScene("long-chat")]
    private static void Build()
    {
        var canvas = Panel.Open().Transform;
        Panel.PutText(canvas, "灯下长谈", 40, 36, 670, 60, 40).Alignment = 4;
        OwnPackages.OpenGame(() => Put(canvas));
    }

    private static SceneObject Make(Transform parent)
    {
        var line = new SceneObject("line", parent, rect: true);
        line.Rect!.sizeDelta = new(Width, Height);
        // The text starts 10 from the left and is 630 wide, so it ends at the row's right edge of
        // 640; 76 of 84 in height leaves 4 above and below.
        var text = Panel.Put<TextWithIcon>(line.Transform, 10, 4, Width - 10, Height - 8);
        (text.Size, text.Color, text.ImgSize, text.linkColor, text.Alignment) = (28, Shapes.Warm, 34, "<color=#FFC857>", 3);
        return line;
    }

    private sealed class Line : UIListCellBase
    {
        private TextWithIcon text = null!;

        /// <summary>
        /// Finds the text that Make put below the row, which OnData then relies on.
        /// </summary>
        public override void OnAwake() => text = Parent.Object.GetDown<TextWithIcon>()!;

        public override void OnData(object? data)
        {
            text.text = (string)data!;
            // Counts fillings, not different lines: a line that is shown again adds one again.
            Written++;
        }
    }
}
