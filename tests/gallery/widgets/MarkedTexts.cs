/*
 * Shows marked text in several kinds of text part and reports what was clicked. Build passes Fill
 * to OwnPackages.OpenGame, and Fill lays the parts out from top to bottom. The reports of clicks
 * end in one shared text at the top, heard, which the handlers capture. Emoji and links report
 * through members of the text part itself, while click tags and notice links come through
 * Messenger.
 */
using System.Numerics;
using common;
using uiext;
using zub;
using zub.game.evt;

namespace Gallery;

/// <summary>Texts with links, emoji and pictures, as a chat and a notice show them.</summary>
internal static class MarkedTexts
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

        // Starts empty so that ImgSize is set before the real text, which runs from #01 to #27
        // with two digits each.
        var all = Put<TextWithIcon>(canvas, 80, 170, "");
        (all.ImgSize, all.text) = (56, string.Concat(Enumerable.Range(1, 27).Select(static n => $"#{n:00}")));
        // Adds one so that index 0 reads "emoji 1", in step with the codes above.
        all.OnSubImgClick = i => heard.text = $"emoji {i + 1}";

        // The third line holds what is close to valid markup: a code of one digit, an a tag where
        // the others use ahref, and a quad that is not closed before the next tag.
        string[] lines =
        [
            "<b>Hi</b> #05 <ahref=shop>去商店</a> #07，再看看 <color=#FF6B5EFF>红字</color> <ahref=map>灯塔群岛的地图</a>，它在很远很远的地方，那里的灯一直亮着 #21#22。",
            "Meet me at the <ahref=pier>old pier by the lantern market, behind the fishing boats</a> before dawn #24, and bring <quad img=icon_oil size=30 width=1 height=1 /> 500!",
            "#28 #5 <a href=x>不是链接</a> <quad img=http://127.0.0.1/x size=60 width=999999 /> <quad img=icon_star <b>x</b> />",
        ];
        for (var i = 0; i < lines.Length; i++)
        {
            var text = Put<TextWithIcon>(canvas, 270 + 130 * i, 120, lines[i]);
            // The three names are registered on each text, whether or not it has such a link; the
            // cast gives the collection expression a type to loop over.
            foreach (var name in (string[])["shop", "map", "pier"]) text.clickActs[name] = link => heard.text = "link " + link;
        }

        var custom = Put<CustomText>(canvas, 760, 170,
            "点<click param=oil>添些灯油</click>给守灯人 <quad img=icon_oil size=30 /> 或者<click param=festival>去看看灯屿港今晚开始的灯会，那里有一百盏新灯</click>，然后早点回家。");
        (custom.ClickBgColor, custom.lineColor) = (Shapes.Sea, Shapes.Gold);
        // The event carries three values and the string in the middle is what gets shown; the
        // other two are ignored.
        Messenger.AddListener<UiText, string, Vector2>(UIEventType.TEXT_CLICK, (_, param, _) => heard.text = "click " + param);

        Put<LinkButton>(canvas, 950, 120, "维护公告：<a href=https://example.org/news>今夜的详情</a>，or read <a href=https://example.org/en>the English notice that is long enough for two lines</a>.");
        // The target is shown without a word before it, unlike the other reports.
        Messenger.AddListener<string>(UIEventType.NOTICE_LINK, target => heard.text = target);
    }

    private static T Put<T>(Transform canvas, float y, float height, string text) where T : UiText
    {
        var put = Panel.Put<T>(canvas, 40, y, 670, height);
        (put.Size, put.Color, put.text) = (30, Shapes.Warm, text);
        return put;
    }
}
