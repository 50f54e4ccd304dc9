using Content.Art;
using Engine;

namespace Content.Screens.Battle;

/// <summary>What stands over a battle: its wave, pause and speed, and the heroes whose special skills wait for a tap.</summary>
internal static class BattleScreen
{
    private const float CardWidth = 156, CardHeight = 208;

    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("battle");
        // Dark behind the heroes only: in a wide window others fight beside them.
        blocks.Picture(root.Child("Shade", 1500, 620).HangsOn(0, 0).At(Placing.Screen.X / 2, 60), "glow").Color = Palette.DeepNight.ToUi();

        var pause = blocks.RoundButton(root, "Pause", "pause").HangsOn(0, 1).At(72, -80);
        var wave = Blocks.Rimmed(blocks.Words(root.Child("Wave", 360, 56).HangsOn(0.5f, 1).At(0, -58), "", 36, Palette.WarmWhite, TextStyle.Bold));
        var balance = Balance(blocks, root);
        var banner = Blocks.Rimmed(blocks.Words(root.Child("Banner", 700, 140).At(0, 300), "", 104, Palette.Gold, TextStyle.Bold | TextStyle.Italic));
        // The lights that the dark gives back fly here.
        var (chip, found) = blocks.Chip(root, "Found", "quality", 136);
        chip.HangsOn(0.5f, 1).At(0, -158);
        var light = chip.Transform.Find("Icon")!.Object;
        var speed = blocks.RoundButton(root, "Speed", "speed").HangsOn(1, 1).At(-72, -80);
        // In the middle of a phone, and in the left corner of a wide window, where nobody fights.
        var heroes = root.Child("Heroes", 700, CardHeight).HangsOn(0, 0).At(Placing.Screen.X / 2, 140);
        Blocks.ArrangesInColumns(heroes, 4, CardWidth, CardHeight);
        return root.Fades().LedBy(blocks, "battle/Battle",
            ("pause", pause), ("wave", wave), ("light", light), ("found", found), ("balance", balance), ("banner", banner), ("speed", speed), ("speedIcon", speed.Transform.Find("Icon")!.Object.Get<Image>()!), ("heroes", blocks.ListOf(heroes, "battle_hero")));
    }

    /// <summary>A hero of the player, with the light that gathers for the special skill.</summary>
    public static SceneObject ComposeHero(Blocks blocks)
    {
        var card = SceneObject.Template("battle_hero", rect: true);
        card.Layer = SceneLayers.Interface;
        card.Size(CardWidth, CardHeight);
        var light = blocks.Picture(card.Child("Light", 236, 236).At(0, 16), "glow");
        light.Color = Palette.Gold.ToUi();
        blocks.Picture(card.Child("Back").Fills(-4), "card").TakesPointer = true;
        var rim = card.Child("Rim").Fills(-10);
        blocks.Picture(rim, "spot");
        // The guide points at this, as the light reaches far beyond the card.
        var place = card.Child("Place").Fills();
        var face = blocks.Picture(card.Child("Face", 128, 128).At(0, 26), "keeper_01");
        var hp = Bar(card, "Hp", -58, 16, Palette.SeaGreen);
        var anger = Bar(card, "Anger", -80, 12, Palette.Gold);
        var ready = Blocks.Rimmed(blocks.Words(card.Child("Ready", 150, 36).At(0, 87), "点灯！", 26, Palette.Gold, TextStyle.Bold));
        var skill = blocks.Picture(ready.Object.Child("Skill", 56, 56).At(46, -93), "keeper_01");
        return card.ItemOf(blocks, "battle/BattleHero", ("light", light), ("rim", rim), ("place", place), ("face", face), ("hp", hp), ("anger", anger), ("ready", ready), ("skill", skill));
    }

    public static SceneObject ComposePause(Blocks blocks)
    {
        var root = Blocks.Screen("battle_pause");
        Blocks.Veil(root);
        var panel = blocks.Panel(root, "Panel", 560, 400).Springs();
        blocks.Title(panel, "Title", "歇一口气");
        var on = blocks.MainButton(panel, "On", "继续", 400).At(0, -8);
        var leave = blocks.QuietButton(panel, "Leave", "撤回船上", 400).At(0, -116);
        return root.Fades().LedBy(blocks, "battle/BattlePause", ("on", on.Object), ("leave", leave.Object));
    }

    /// <summary>
    /// After a victory, as it is composed, nothing covers the keepers who cheer; after a defeat the night does. The scripts put
    /// the gold on the button that the player shall press, and that one in the first place.
    /// </summary>
    public static SceneObject ComposeResult(Blocks blocks)
    {
        var root = Blocks.Screen("battle_result");
        var veil = root.Child("Veil").Fills().Add<Image>();
        veil.Color = default;
        var title = blocks.Words(root.Child("Title", 640, 120).HangsOn(0.5f, 1).At(0, -216), "", 88, Palette.Gold, TextStyle.Bold);
        Blocks.Rimmed(Blocks.OnOneLine(title, 40));
        var text = Blocks.Rimmed(blocks.Body(root, "Text", "", 720, 96));
        (text.Size, text.MaxSize) = (34, 34);
        text.Object.HangsOn(0.5f, 1).At(0, -332);
        var found = blocks.Words(root.Child("Found", 620, 64).HangsOn(0.5f, 1).At(0, -396), "", 40, Palette.Gold, TextStyle.Bold);
        Blocks.Rimmed(found);
        var heroes = root.Child("Heroes", 680, 156);
        Blocks.ArrangesInColumns(heroes, 4, 156, 156);
        var home = blocks.MainButton(root, "Home", "回海图", 360).Object.HangsOn(0.5f, 0).At(0, 232);
        var again = blocks.QuietButton(root, "Again", "再来一次", 360).Object.HangsOn(0.5f, 0).At(0, 120);
        return root.Fades().LedBy(blocks, "battle/BattleResult",
            ("veil", veil), ("title", title), ("text", text), ("found", found), ("heroes", blocks.ListOf(heroes, "result_hero")), ("home", home), ("again", again),
            ("gold", home.Get<Image>()!.Sprite!), ("blue", again.Get<Image>()!.Sprite!));
    }

    public static SceneObject ComposeResultHero(Blocks blocks)
    {
        var card = SceneObject.Template("result_hero", rect: true);
        card.Layer = SceneLayers.Interface;
        card.Size(156, 156);
        var face = blocks.Picture(card.Child("Face", 132, 132), "keeper_01");
        blocks.Picture(card.Child("Rim", 156, 156), "ring");
        return card.ItemOf(blocks, "battle/ResultHero", ("face", face));
    }

    /// <summary>Light against dark: how far the gold reaches tells who is winning.</summary>
    private static Transform Balance(Blocks blocks, SceneObject root)
    {
        var groove = root.Child("Balance", 380, 28).HangsOn(0.5f, 1).At(0, -106);
        blocks.Picture(groove, "bar_groove");
        var room = groove.Child("Room").Fills(6);
        blocks.Picture(room.Child("Dark").Fills(), "bar_fill").Color = new Color(0.86f, 0.38f, 0.62f, 1);
        var light = room.Child("Light").Fills();
        blocks.Picture(light, "bar_fill");
        blocks.Picture(light.Child("Tip", 64, 64).HangsOn(1, 0.5f), "glow").Color = Palette.Gold.ToUi();
        return light.Transform;
    }

    /// <summary>The scripts set how far the inner part reaches.</summary>
    private static Transform Bar(SceneObject card, string name, float y, float height, SkiaSharp.SKColor colour)
    {
        var groove = card.Child(name, 132, height).At(0, y);
        groove.Add<Image>().Color = Palette.DeepNight.ToUi();
        var fill = groove.Child("Room").Fills(2).Child("Fill").Fills();
        fill.Add<Image>().Color = colour.ToUi();
        return fill.Transform;
    }
}
