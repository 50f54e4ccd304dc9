using System.Numerics;
using Engine;
using uiext;

namespace Content.Screens;

/// <summary>How screens come and go: quick in, soft out, and never long enough to wait for.</summary>
internal static class Motions
{
    private const float ComeSeconds = 0.18f, GoSeconds = 0.12f;
    private const int Steady = (int)EaseKind.Linear, SoftOut = (int)EaseKind.OutCubic, BeyondAndBack = (int)EaseKind.OutBack;

    /// <summary>Appears out of nothing. It goes steadily: were it fast at first, the world would flash up between two screens.</summary>
    public static SceneObject Fades(this SceneObject part)
    {
        var motion = part.Add<QuorvinUIAni>();
        motion.ShowBehaviors.Add(new MotionStep { Fade = new() { Enabled = true, Duration = ComeSeconds, Ease = SoftOut } });
        motion.HideBehaviors.Add(new MotionStep { Hides = true, Fade = new() { Enabled = true, Duration = GoSeconds, Ease = Steady } });
        return part;
    }

    /// <summary>Springs open; a part above it fades meanwhile.</summary>
    public static SceneObject Springs(this SceneObject part)
    {
        part.Add<QuorvinUIAni>().ShowBehaviors.Add(new MotionStep
        {
            Scale = new() { Enabled = true, Duration = ComeSeconds, Ease = BeyondAndBack, Away = new Vector3(0.88f, 0.88f, 1) },
        });
        return part;
    }
}
