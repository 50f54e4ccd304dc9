using Server.players;

namespace Server.post;

/// <summary>
/// What a letter says and brings. Links are marked with the name of the place that they lead to, which the scripts know.
/// The client translates each line for itself. New letters go to the end: players' letters know theirs by its place.
/// </summary>
internal sealed record LetterText(string Title, string Text, params Thing[] Gifts)
{
    public static IReadOnlyList<LetterText> All { get; } =
    [
        new("欢迎上岛", """
            亲爱的守灯人：

            欢迎来到灯屿。塔里的床铺好了，被子晒过太阳，窗户朝着海。

            随信送上一点见面礼。木箱是昨晚退潮时捡到的，没人打开过，里面有东西在响。拆开以后到<ahref=bag>行囊</a>里看看吧。

            灯屿港务所 敬上
            """, new Thing(1003, 2), new Thing(1101, 1)),
        new("杂货铺开门了", """
            各位街坊：

            小店今晚开门。<ahref=shop>杂货铺</a>里有海螺、浮标和星砂，都可以用灯油来换。

            赊账不行，讲价可以，讲赢了也不便宜。

            掌柜 石螺
            """, new Thing(2003, 1)),
        new("咚叔的便条", """
            新来的：

            别光顾着看海。<ahref=keepers>守灯人</a>们还等着你添油呢，灯越亮，饭越香。

            饭点是三声鼓。

            咚叔
            """),
    ];
}
