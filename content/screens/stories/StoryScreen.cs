/*
 * Builds the layer over a story from back to front: a full-size room that takes presses, a skip
 * button near the upper right corner, and a dark curtain. The script story/Story gets them under
 * the names given at the end, while fades on the root show the screen faster than they hide it.
 */
using Content.Art;
using Engine;
using uiext;

namespace Content.Screens.Stories;

/// <summary>What lies over a story: a curtain, and the way out.</summary>
internal static class StoryScreen
{
    private const float ComeSeconds = 0.2f, GoSeconds = 0.5f;

    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("story");
        var room = root.Child("Room").Fills();
        Blocks.TakesPresses(room);
        var skip = blocks.QuietButton(root, "Skip", "跳过", 152).Object.HangsOn(1, 1).At(-116, -84);
        // Added last, so it is drawn over the room and the button; it must not take the pointer,
        // or it would keep presses from both.
        var curtain = root.Child("Curtain").Fills().Add<Image>();
        (curtain.Color, curtain.TakesPointer) = (Palette.DeepNight.ToUi(), false);
        var motion = root.Add<QuorvinUIAni>();
        motion.ShowBehaviors.Add(new MotionStep { Fade = new() { Enabled = true, Duration = ComeSeconds, Ease = (int)EaseKind.Linear } });
        motion.HideBehaviors.Add(new MotionStep { Hides = true, Fade = new() { Enabled = true, Duration = GoSeconds, Ease = (int)EaseKind.Linear } });
        return root.LedBy(blocks, "story/Story", ("room", room), ("skip", skip), ("curtain", curtain));
    }
}
