/*
 * Lays a dark mask over the screen, then a rim to mark a spot, then a bubble with a face, words
 * and a way to skip. The rim's size and place and the bubble's words are left open here, and the
 * parts go to the script duihua/GuideSteps.
 */
using Content.Art;
using Engine;

namespace Content.Screens.Guide;

/// <summary>Dims everything but the part that a new player shall press, and says why, beside it.</summary>
internal static class GuideSteps
{
    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("GuideSteps");
        var mask = root.Child("Mask").Fills().Add<GuideMask>();
        mask.Color = Palette.DeepNight.Fade(0.72f).ToUi();
        var rim = root.Child("Rim");
        blocks.Picture(rim, "spot");

        var bubble = blocks.Panel(root, "Bubble", 640, 232);
        blocks.Picture(bubble.Child("Face", 144, 144).At(-216, 12), "keeper_03");
        blocks.Picture(bubble.Child("Rim", 168, 168).At(-216, 12), "ring");
        var words = blocks.Body(bubble, "Words", "", 400, 104).At(84, 36);
        words.Alignment = 3;
        // Has a label but no picture, so TakesPresses gives it an area to press that is wider than
        // the letters.
        var skip = bubble.Child("Skip", 240, Blocks.ButtonHeight).At(176, -68);
        Blocks.TakesPresses(skip);
        blocks.Words(skip.Child("Label").Fills(), "自己逛逛", 26, Palette.Gold).Alignment = 5;
        // Fades goes on these three and not on the root, so that each can fade by itself.
        foreach (var part in (SceneObject[])[mask.Object, rim, bubble]) part.Fades();
        return root.LedBy(blocks, "duihua/GuideSteps", ("mask", mask), ("rim", rim), ("bubble", bubble), ("words", words), ("skip", skip));
    }
}
