using uiext;

namespace Gallery;

/// <summary>Texts with links, emoji and pictures, as a chat shows them.</summary>
public static class MarkedTexts
{
    [GalleryScene("texts")]
    private static void Build()
    {
        var canvas = Panel.Open().Transform;
        OwnPackages.OpenGame(() => Fill(canvas));
    }

    private static void Fill(Transform canvas)
    {
        var heard = Panel.PutText(canvas, "点一点链接或表情", 40, 20, 670, 40, 26);
        heard.Alignment = 4;

        var all = Put<TextWithIcon>(canvas, 80, 110, string.Concat(Enumerable.Range(1, 27).Select(static n => $"#{n:00}")), 30);
        (all.ImgSize, all.text) = (56, all.text + " ");
        all.OnSubImgClick = i => heard.text = $"emoji {i + 1}";

        string[] lines =
        [
            "<b>Hi</b> #05 <ahref=shop>去商店</a> #07，再看看 <color=#FF6B5EFF>红字</color> <ahref=map>灯塔群岛的地图</a>，它在很远很远的地方，那里的灯一直亮着 #21#22。",
            "Meet me at the <ahref=pier>old pier by the lantern market, behind the fishing boats</a> before dawn #24, and bring <quad img=icon_oil size=30 width=1 height=1 /> 500!",
            "#28 #5 <a href=x>不是链接</a> <quad img=http://127.0.0.1/x size=99999 width=9 /> <quad img=icon_star <b>x</b> />",
        ];
        var y = 240f;
        foreach (var line in lines)
        {
            var text = Put<TextWithIcon>(canvas, y, 170, line, 30);
            foreach (var name in (string[])["shop", "map", "pier"]) text.clickActs[name] = link => heard.text = "link " + link;
            y += 180;
        }
    }

    private static T Put<T>(Transform canvas, float y, float height, string text, int size) where T : UiText
    {
        var put = Panel.Put<T>(canvas, 40, y, 670, height);
        (put.Size, put.Color, put.text) = (size, Shapes.Warm, text);
        return put;
    }
}
