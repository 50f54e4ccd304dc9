/*
 * Keeps an object's place, turn and scale relative to its parent and builds the world matrix from
 * them only when it is read. The local setters store a value and call Moved(), which marks this
 * transform and those below it; reading ToWorld or MoveCount runs FollowMoves(), which rebuilds
 * marked matrices up the chain of parents. World setters convert through the parent and end in the
 * local ones. A change to anything the matrix is built from, Parent included, must be followed by
 * Moved(), or readers get a stale matrix.
 */
using System.Numerics;

namespace Engine;

/// <summary>Place, turn and scale of an object, seen from its parent and from the world.</summary>
public partial class Transform : Component
{
    private Vector3 position;
    private Quaternion rotation = Quaternion.Identity;
    private Vector3 scale = Vector3.One;
    private Matrix4x4 toWorld = Matrix4x4.Identity;
    private bool isMoved = true;
    private int moveCount;

    public virtual Vector3 LocalPosition
    {
        get => position;
        set
        {
            if (IsGone) return;
            position = value;
            Moved();
        }
    }

    public Quaternion LocalRotation
    {
        get => rotation;
        set
        {
            if (IsGone) return;
            rotation = value;
            Moved();
        }
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            if (IsGone) return;
            scale = value;
            Moved();
        }
    }

    public Vector3 LocalEuler
    {
        get => MathX.ToEuler(rotation);
        set => LocalRotation = MathX.FromEuler(value);
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent?.PointToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Parent == null ? rotation : Parent.Rotation * rotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 Euler
    {
        get => MathX.ToEuler(Rotation);
        set => Rotation = MathX.FromEuler(value);
    }

    /// <summary>The scales of all parents together, along the own axes.</summary>
    public Vector3 WorldScale
    {
        // Measures how long each own axis has become in the world, along its turned direction.
        // Under an unturned parent scaled (2, 1, 1), a child of scale 1 turned 90 degrees about Z
        // gets (1, 2, 1): its Y axis now lies along the parent's stretched X.
        get
        {
            if (Parent == null) return scale;
            var m = ToWorld;
            return new Vector3(
                Vector3.Dot(new Vector3(m.M11, m.M12, m.M13), Right),
                Vector3.Dot(new Vector3(m.M21, m.M22, m.M23), Up),
                Vector3.Dot(new Vector3(m.M31, m.M32, m.M33), Forward));
        }
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Matrix4x4 ToWorld
    {
        get
        {
            FollowMoves();
            return toWorld;
        }
    }

    /// <summary>Another number whenever the place in the world or in the tree has changed since it was last read.</summary>
    internal int MoveCount
    {
        get
        {
            // Clears the mark before the number is read. Moved() returns early on a marked
            // transform, so without this a later change would not be counted and the reader would
            // miss it.
            FollowMoves();
            return moveCount;
        }
    }

    public Vector3 PointToWorld(Vector3 p) => Vector3.Transform(p, ToWorld);

    public Vector3 PointToLocal(Vector3 p) =>
        Matrix4x4.Invert(ToWorld, out var toLocal) ? Vector3.Transform(p, toLocal) : PointToFlat(p);

    /// <summary>
    /// Only turns: unlike PointToWorld, neither place nor scale has a part in it.
    /// </summary>
    public Vector3 DirToWorld(Vector3 d) => Vector3.Transform(d, Rotation);

    public Vector3 DirToLocal(Vector3 d) => Vector3.Transform(d, Quaternion.Inverse(Rotation));

    /// <summary>Moves along the own axes, or along the world's.</summary>
    public void Move(Vector3 d, bool own = true) => Position += own ? DirToWorld(d) : d;

    public void Turn(Vector3 axis, float degrees, bool own = true)
    {
        var turn = Quaternion.CreateFromAxisAngle(MathX.Normalize(axis), degrees * MathX.Degree);
        // The right-hand factor acts first, so the turn happens about the own axes here and about
        // the world's axes below.
        if (own) LocalRotation = rotation * turn;
        else Rotation = turn * Rotation;
    }

    public void TurnAround(Vector3 point, Vector3 axis, float degrees)
    {
        var turn = Quaternion.CreateFromAxisAngle(MathX.Normalize(axis), degrees * MathX.Degree);
        Position = point + Vector3.Transform(Position - point, turn);
        Rotation = turn * Rotation;
    }

    public void LookAt(Vector3 point, Vector3 up) => Rotation = MathX.Look(point - Position, up);

    /// <summary>Marks this place and all below it as changed. What is marked already has nothing unmarked below it.</summary>
    protected void Moved()
    {
        if (isMoved) return;
        isMoved = true;
        moveCount++;
        foreach (var child in children) child.Moved();
    }

    internal virtual void CopyPlace(Transform from)
    {
        position = from.position;
        rotation = from.rotation;
        scale = from.scale;
        Moved();
    }

    /// <summary>
    /// The three values are read before anything here changes, so the source may even lie below
    /// this transform.
    /// </summary>
    internal void CopyWorldPlace(Transform from) => PlaceInWorld(from.Position, from.Rotation, from.WorldScale);

    private void PlaceInWorld(Vector3 place, Quaternion turn, Vector3 size)
    {
        Rotation = turn;
        // A world size of 6 under a parent scale of 2 gives 3. Where the parent's scale is 0 no
        // local value could reach the size, so that axis keeps its present scale.
        LocalScale = Parent == null ? size : Divide(size, Parent.WorldScale, scale);
        Position = place;
    }

    private void FollowMoves()
    {
        if (!isMoved) return;
        isMoved = false;
        toWorld = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation);
        // Read through the virtual property, not the field, so that an override's place gets into
        // the matrix.
        toWorld.Translation = LocalPosition;
        if (Parent == null) return;
        // Must come before the product, which reads the parent's field directly. It also leaves no
        // marked parent above an unmarked child, on which the early return in Moved() relies.
        Parent.FollowMoves();
        toWorld *= Parent.toWorld;
    }

    /// <summary>The way through a place where some scale is zero: what lost its extent is at zero.</summary>
    private Vector3 PointToFlat(Vector3 p)
    {
        // Undoes one level at a time, as the whole matrix has no inverse. Without a parent, at
        // place (1, 0, 0) with scale (2, 0, 1) and no turn, the point (5, 3, 4) becomes (4, 3, 4)
        // and then (2, 0, 4).
        var seen = (Parent?.PointToLocal(p) ?? p) - LocalPosition;
        return Divide(Vector3.Transform(seen, Quaternion.Inverse(rotation)), scale, Vector3.Zero);
    }

    private static Vector3 Divide(Vector3 v, Vector3 by, Vector3 whereZero) => new(
        by.X == 0 ? whereZero.X : v.X / by.X, by.Y == 0 ? whereZero.Y : v.Y / by.Y, by.Z == 0 ? whereZero.Z : v.Z / by.Z);
}
