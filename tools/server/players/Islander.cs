namespace Server.players;

/// <summary>Somebody who is always there, so that nobody is alone on the isles. They like company, and answer in their own language.</summary>
internal sealed record Islander(Player Who, params string[] Answers)
{
    public const uint FirstId = 900_000_001;

    public static IReadOnlyList<Islander> All { get; } =
    [
        Make(0, "阿珠", 1, 12, "今天的鱼很新鲜，给你留一条？", "潮水要来了，记得收网。#05", "灯亮着，我就不怕走夜路。"),
        Make(1, "Marlow", 2, 18, "Evening! The sea is kind tonight.", "I once saw a lantern swim. Nobody believes me.", "Mind the third step of the pier. #07"),
        Make(2, "老许", 6, 25, "年轻人，慢慢来。", "我在这儿看了四十年潮水，它还没看腻我。", "鼓响三声就开饭，别迟到。#12"),
        Make(3, "Pim", 3, 4, "Hi! Do you want to see my crab?", "He is called Mister Button. #09", "I have to go, he ran away again!"),
        Make(4, "晓棠", 5, 9, "风往南吹，适合放风筝。", "你那边看得见月亮吗？#21", "明天还来找我玩呀。"),
    ];

    public static Islander? Find(uint id) => All.FirstOrDefault(islander => islander.Who.Id == id);

    private static Islander Make(uint number, string name, uint face, uint level, params string[] answers) =>
        new(new Player(FirstId + number, Account: "", Zone: "", name, Sex: 1, face, level), answers);
}
