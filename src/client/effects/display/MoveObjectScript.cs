using System.Numerics;
using Engine;

/// <summary>Lets its object float up and down.</summary>
[LuaClass("MoveObjectScript")]
public sealed class MoveObjectScript : Component
{
    /// <summary>Where in the swing it is, in radians.</summary>
    [Lua] public float moveY;

    /// <summary>Radians a second.</summary>
    [Lua] public float speed = 7.34f;

    /// <summary>How far it goes up, and down.</summary>
    [Lua] public float lengh = 11.69f;

    [Lua] public Vector3 initPos;

    [Lua] public bool isStart;

    protected override void WhenStarted() => initPos = Transform.LocalPosition;

    protected override void EachFrame()
    {
        if (!isStart) return;
        moveY += Clock.Step * speed;
        Transform.LocalPosition = new Vector3(Transform.LocalPosition.X, initPos.Y + lengh * MathF.Sin(moveY), 0);
    }
}
