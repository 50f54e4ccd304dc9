using Engine;

/// <summary>Slides its object up or down by one piece of a background, each time it is told to.</summary>
[LuaClass("TransLateBackground")]
public sealed class TransLateBackground : Component
{
    private const float Piece = 460;

    /// <summary>In seconds.</summary>
    [Lua] public float mTime = 1;

    [Lua] public bool isMoveUp, isMoveDown;

    private Tween? slide;

    /// <summary>The height at which the slide ends.</summary>
    private float goal;

    /// <summary>A slide that is still under way counts as done: the pieces must fit.</summary>
    protected override void EachFrame()
    {
        if (!isMoveUp && !isMoveDown) return;
        var from = slide is { IsOver: false } ? goal : Transform.LocalPosition.Y;
        slide?.Kill();
        goal = from + (isMoveUp ? Piece : -Piece);
        slide = Transform.LocalMoveY(goal, mTime);
        isMoveUp = isMoveDown = false;
    }
}
