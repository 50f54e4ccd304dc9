using Engine;

/// <summary>Slides its object up or down by one piece of a background, each time it is told to.</summary>
[LuaClass("TransLateBackground")]
public sealed class TransLateBackground : Component
{
    private const float Piece = 460;

    /// <summary>In seconds.</summary>
    [Lua] public float mTime = 1;

    [Lua] public bool isMoveUp, isMoveDown;

    protected override void EachFrame()
    {
        if (!isMoveUp && !isMoveDown) return;
        Transform.LocalMoveY(Transform.LocalPosition.Y + (isMoveUp ? Piece : -Piece), mTime);
        isMoveUp = isMoveDown = false;
    }
}
