/*
 * Builds the screen where a new player picks one of six faces and types a name or rolls the dice
 * for one. The faces are made in a loop and collected in a list, which is then joined with the
 * other parts and handed by key to the script denglu/NewKeeper.
 */
using Content.Art;
using Engine;

namespace Content.Screens.Login;

/// <summary>The player's first choice: a face and a name.</summary>
internal static class NewKeeper
{
    /// <summary>
    /// The loop needs a picture for each number, keeper_01 to keeper_06. The panel has room for two
    /// rows: a third would lie at 256 - 368 = -112, on the name field at -92.
    /// </summary>
    public const int Faces = 6;
    private const int Columns = 3;

    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("new_keeper");
        blocks.Backdrop(root);
        blocks.Words(root.Child("Welcome", 640, 64).HangsOn(0.5f, 1).At(0, -168), "欢迎来到灯屿", 48, Palette.Gold, TextStyle.Bold);
        blocks.Words(root.Child("Hint", 640, 48).HangsOn(0.5f, 1).At(0, -228), "今夜由谁来点灯？", 30, Palette.WarmWhite);

        var back = blocks.BackButton(root);

        var panel = blocks.Panel(root, "Panel", 640, 800).At(0, -48);
        List<(string, EngineObject)> parts = [];
        for (var i = 0; i < Faces; i++)
        {
            // Column and row come from i: face 5 has i = 4, so column 1 and row 1, which gives x =
            // 0 and y = 72. The - 1 centres exactly three columns and must change with Columns.
            var face = panel.Child($"Face{i + 1}", 160, 160).At((i % Columns - 1) * 184, 256 - i / Columns * 184);
            blocks.Picture(face, $"keeper_{i + 1:00}").TakesPointer = true;
            parts.Add(($"face{i + 1}", face));
        }
        // Made after the faces to lie over them, and 12 wider on each side. It has no place yet;
        // the script gets its transform.
        var ring = panel.Child("Ring", 184, 184);
        blocks.Picture(ring, "ring");

        var name = blocks.Field(panel, "Name", "给守灯人起个名字", 416, limit: 14).At(-56, -92);
        var dice = blocks.RoundButton(panel, "Dice", "dice").At(220, -92);
        var refusal = blocks.Words(panel.Child("Refusal", 560, 40).At(0, -164), "", 26, Palette.Coral);
        var begin = blocks.MainButton(panel, "Begin", "点亮第一盏灯", 440).At(0, -272);
        return root.Fades().LedBy(blocks, "denglu/NewKeeper", [.. parts,
            ("back", back), ("ring", ring.Transform), ("name", name), ("dice", dice), ("refusal", refusal),
            ("begin", begin.Object), ("beginLabel", begin.Object.GetDown<UiText>(true)!)]);
    }
}
