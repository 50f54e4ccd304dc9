/*
 * Composes the notice's template, a ribbon above the middle with a text that starts empty.
 */
using Content.Art;
using Engine;

namespace Content.Screens;

/// <summary>The short notice that floats over everything and fades.</summary>
internal static class LableTips
{
    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("LableTips");
        var ribbon = root.Child("Ribbon", 750, 72).At(0, 320);
        blocks.Picture(ribbon, "tip");
        // Lets presses through to whatever lies under the ribbon.
        ribbon.Add<CanvasGroup>().TakesHits = false;
        blocks.Words(ribbon.Child("Words", 640, 64), "", 30, Palette.WarmWhite);
        return root;
    }
}
