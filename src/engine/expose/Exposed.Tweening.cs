/*
 * Lists the classes for scripts that move and fade things over time: tweens, sequences and the
 * channels of a motion step.
 */
namespace Engine;

internal static partial class Exposed
{
    /// <summary>
    /// MotionChannel and MotionChannel&lt;&gt; are different types with different names, so each
    /// needs its own entry; the generic one lists just From and To.
    /// </summary>
    private static Dictionary<Type, string> Tweening => new()
    {
        [typeof(Tweens)] = "Kill Ease",
        [typeof(Tween)] = "Ease Delay Loops RealTime Id Target OnStart OnUpdate OnDone Play Pause Kill IsRunning",
        [typeof(Sequence)] = "New Append Join Insert Wait Call",
        [typeof(TransformTweens)] = """
            Move MoveX MoveY MoveZ LocalMove LocalMoveX LocalMoveY LocalMoveZ Rotate LocalRotate Scale Anchor Path
            ShakePosition ShakeRotation
            """,
        [typeof(GraphicTweens)] = "Color Fade Fill Type",
        [typeof(RenderTweens)] = "FieldOfView Color Fade",
        [typeof(MotionStep)] = "New Hides HasMotion Move Rotate Scale Fade Size",
        [typeof(MotionChannel)] = "Enabled Duration Delay EaseType Ease Curve",
        [typeof(MotionChannel<>)] = "From To",
        [typeof(ValueChannel<>)] = "Away",
        [typeof(MoveChannel)] = "Direction CustomPosition CustomOffset UsesFrom FromPosition FromAnchorMin",
        [typeof(MotionDirection)] = "",
    };
}
