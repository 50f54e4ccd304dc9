/*
 * Makes a template in which the same words can be shown in two ways: alone, or in a row behind a
 * sign. AddTo stores the picture under Sign before Compose asks for it by that name. Compose
 * leaves both texts empty and hands the parts to a LableUIPop.
 */
using Builder;
using Content.Art;
using Engine;

namespace Content.Screens;

/// <summary>The short text that flies out beside something, or rises over the world behind a sign.</summary>
internal static class PopLabel
{
    private const string Sign = "B_hero_skill01";

    public static void AddTo(PackageDraft package)
    {
        package.Picture(Sign, Icons.Medal);
        package.Template(Compose(new Blocks(package)));
    }

    private static SceneObject Compose(Blocks blocks)
    {
        var root = SceneObject.Template("LableUIPop", rect: true);
        root.Layer = SceneLayers.Interface;
        var label = root.Add<LableUIPop>();
        // The box is 360 wide with its middle at 180, so its left edge lies at 180 - 360 / 2 = 0,
        // on the root itself.
        label.txt = Rimmed(blocks, root.Child("Words", 360, 64).At(180, 0), 42);
        label.skill = root.Child("Skill", 360, 72);
        Blocks.RunsAsLine(label.skill, 0);
        var line = label.skill.Child("Line");
        Blocks.RunsAsLine(line, 8);
        // The world behind it may be as light as the words.
        var back = line.Child("Back").Fills(-12);
        // Otherwise the row would give the back a place of its own beside the sign and the words.
        back.Add<SizeElement>().IgnoresLayout = true;
        blocks.Picture(back, "chip");
        var sign = line.Child("Sign");
        var size = sign.Add<SizeElement>();
        (size.preferredWidth, size.preferredHeight) = (60, 60);
        label.SkillImg = blocks.Picture(sign, Sign);
        label.skilltxt = Rimmed(blocks, line.Child("Words"), 38);
        return root;
    }

    private static UiText Rimmed(Blocks blocks, SceneObject on, int size)
    {
        var words = blocks.Words(on, "", size, Palette.WarmWhite, TextStyle.Bold);
        (words.Wraps, words.Alignment) = (false, 3);
        return Blocks.Rimmed(words);
    }
}
