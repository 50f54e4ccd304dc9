/*
 * Builds the home screen in layers: a shade along the bottom, the head with the player's face,
 * name, rank and oil, a place for news, and the foot with the buttons. Head and news hang on the
 * top edge and the foot on the bottom edge, so a taller window only widens the gap between them.
 * Texts that depend on the player start empty, and the script main/Jaxo_MainUI gets them by key
 * together with the buttons.
 */
using Content.Art;
using Engine;
using uiext;

namespace Content.Screens.Home;

/// <summary>What stands over the home island: who plays, what they own, and the ways to all other places.</summary>
internal static class MainScreen
{
    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("jaxo_mainui");
        // The width of 0 is added to anchors that run from the left edge to the right, so the
        // shade is as wide as the window. Its centre lies 225 up, half of its 450, which puts its
        // lower edge on the window's; the foot, which ends 390 up, lies wholly over it.
        var shade = root.Child("Shade", 0, 450).At(0, 225);
        (shade.Rect!.anchorMin, shade.Rect.anchorMax) = (new(0, 0), new(1, 0));
        blocks.Picture(shade, "shade");

        var head = root.Child("Head", 750, 144).HangsOn(0.5f, 1).At(0, -96);
        // No wider: behind it stands the tower with its lamp.
        blocks.Picture(head.Child("Plate", 284, 100).HangsOn(0, 0.5f).At(222, 0), "chip");
        var face = blocks.Picture(head.Child("Face", 112, 112).HangsOn(0, 0.5f).At(80, 0), "keeper_01");
        blocks.Picture(head.Child("Rim", 132, 132).HangsOn(0, 0.5f).At(80, 0), "ring");
        // The ring around the face ends 146 from the head's left edge (80 + 66) and the texts
        // begin at 156 (256 - 100), so there are 10 to spare between them.
        var name = blocks.Words(head.Child("Name", 200, 48).HangsOn(0, 0.5f).At(256, 24), "", 34, Palette.WarmWhite, TextStyle.Bold);
        var rank = blocks.Words(head.Child("Rank", 200, 40).HangsOn(0, 0.5f).At(256, -22), "", 26, Palette.Gold);
        foreach (var line in (UiText[])[name, rank]) Blocks.OnOneLine(Blocks.Rimmed(line), 16).Alignment = 3;
        var (chip, oil) = blocks.Chip(head, "Oil", "oil", 200);
        chip.HangsOn(1, 0.5f).At(-124, 0);

        var news = root.Child("News").HangsOn(0.5f, 1).At(0, -316).Add<CommonBox>();
        // The three boxes lie on the same spot and are inactive at first, so nothing shows until
        // one is switched on.
        for (var i = 0; i < 3; i++) news.boxlist.Add(NewsBox(blocks, news.Object));

        var foot = root.Child("Foot", 750, 360).HangsOn(0.5f, 0).At(0, 210);
        var collect = blocks.MainButton(foot, "Collect", "收取灯油", 360).At(0, 84);
        var chat = blocks.RoundButton(foot, "Chat", "chat").At(-300, 92);
        var gathered = Blocks.Rimmed(blocks.Words(foot.Child("Gathered", 480, 40).At(0, 164), "", 28, Palette.WarmWhite));
        var settings = blocks.RoundButton(foot, "Settings", "settings").At(300, 92);
        // The five places stand 144 apart, from -288 to 288. A sixth at this step would need 864,
        // more than the foot's 750.
        var keepers = blocks.PlaceButton(foot, "Keepers", "keepers", "守灯人").At(-288, -68);
        var bag = blocks.PlaceButton(foot, "Bag", "bag", "行囊").At(-144, -68);
        var sail = blocks.PlaceButton(foot, "Sail", "sail", "出海").At(0, -68);
        var shop = blocks.PlaceButton(foot, "Shop", "shop", "杂货铺").At(144, -68);
        var letters = blocks.PlaceButton(foot, "Letters", "letter", "信箱").At(288, -68);
        return root.Fades().LedBy(blocks, "main/Jaxo_MainUI",
            ("face", face), ("name", name), ("rank", rank), ("oil", oil), ("gathered", gathered), ("collect", collect.Object),
            ("chat", chat), ("settings", settings), ("keepers", keepers), ("bag", bag), ("sail", sail), ("shop", shop), ("letters", letters),
            ("newThings", blocks.Mark(bag, 40, 58)), ("newLetters", blocks.Mark(letters, 40, 58)), ("newTalk", blocks.Mark(chat, 34, 34)), ("news", news));
    }

    /// <summary>A line of news, which shows when it is its turn.</summary>
    private static SceneObject NewsBox(Blocks blocks, SceneObject parent)
    {
        var box = parent.Child("Box", 600, 64);
        // Lets touches through to what lies beneath the news.
        box.Add<CanvasGroup>().TakesHits = false;
        blocks.Picture(box.Child("Back").Fills(), "chip");
        blocks.Icon(box, "chat", 32, Palette.Gold).HangsOn(0, 0.5f).At(40, 0);
        var words = box.Child("Words", 500, 40).At(26, 0).Add<TextWithIcon>();
        (words.Size, words.Color, words.Alignment, words.TakesPointer) = (28, Palette.WarmWhite.ToUi(), 3, false);
        // Of a long line the beginning is enough.
        words.Truncates = true;
        box.SetActive(false);
        return box;
    }
}
