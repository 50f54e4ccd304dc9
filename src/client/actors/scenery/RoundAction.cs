using System.Numerics;
using Engine;

/// <summary>Moves its object round and round.</summary>
[LuaClass("RoundAction"), Stored("RoundAction")]
public sealed class RoundAction : Component
{
    private float temp_angle;

    /// <summary>Upwards.</summary>
    [Lua, Stored]
    public float _radius_length { get; set; } = 20;

    /// <summary>To the sides.</summary>
    [Lua, Stored]
    public float _radius_lengthX { get; set; } = 30;

    /// <summary>In radians a second.</summary>
    [Lua, Stored]
    public float _angle_speed { get; set; } = 2;

    /// <summary>In the space of the parent.</summary>
    [Lua, Stored]
    public Vector3 _center_pos { get; set; }

    /// <summary>Takes the object's first place as the centre.</summary>
    [Lua, Stored]
    public bool _round_its_center { get; set; } = true;

    [Lua, Stored]
    public bool isStart { get; set; }

    protected override void WhenStarted()
    {
        if (_round_its_center) _center_pos = Transform.LocalPosition;
    }

    protected override void EachFrame()
    {
        if (!isStart) return;
        temp_angle += _angle_speed * Clock.Step;
        var (up, side) = MathF.SinCos(temp_angle);
        Transform.LocalPosition = new Vector3(_center_pos.X + side * _radius_lengthX, _center_pos.Y + up * _radius_length, Transform.LocalPosition.Z);
    }
}
