using System.Numerics;
using Engine;

namespace zub;

/// <summary>Walks an object with a character mover straight to a place.</summary>
[LuaClass("zub.SimpleMover"), Stored("zub.SimpleMover")]
public sealed class SimpleMover : Component
{
    private const float Near = 0.1f;

    /// <summary>From so high above, the ground is looked for.</summary>
    private const float Sky = 500;

    private CharacterMover? _character => field.Alive() ? field : field = Object.Get<CharacterMover>();
    private Vector3 _destination;
    private Vector3 _direction;
    private bool _running;

    /// <summary>Units a second.</summary>
    [Lua, Stored]
    public float speed { get; set; } = 1;

    [Stored] public Vector3 _startPoint { get; set; }

    [Stored] public Transform? _target { get; set; }

    [Lua]
    public void MoveTo(Vector3 p)
    {
        (_destination, _running) = (p, true);
        _direction = MathX.Normalize(p - Transform.Position) * speed;
    }

    /// <summary>Walks from its own start to its own target.</summary>
    public void MoveTo()
    {
        Transform.Position = _startPoint;
        if (_target.Alive()) MoveTo(_target.Position);
    }

    /// <summary>Puts the object on the ground there; without any, at the given height.</summary>
    [Lua]
    public void SetToPosition(Vector3 p)
    {
        var above = p + new Vector3(0, Sky, 0);
        // The object itself is no ground.
        Transform.Position = above;
        var ground = Physics.Ray(above, -Vector3.UnitY, out var hit) ? hit.Point : p;
        var height = _character == null ? 0 : _character.Center.Y + _character.Height / 2;
        Transform.Position = ground + new Vector3(0, height, 0);
    }

    protected override void EachFrame()
    {
        if (!_running) return;
        _character?.SimpleMove(_direction);
        var rest = (_destination - Transform.Position) with { Y = 0 };
        // A long step can lead beyond the place. Who has no speed never comes there.
        if (rest.Length() >= Near && Vector3.Dot(rest, _direction) >= 0) return;
        _running = false;
        Transform.Position = _destination;
    }

    /// <summary>A message of the pool: the next user does not walk on by itself.</summary>
    private void OnDespawn() => _running = false;
}
