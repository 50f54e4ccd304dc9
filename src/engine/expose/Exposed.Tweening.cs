namespace Engine;

internal static partial class Exposed
{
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
    };
}
