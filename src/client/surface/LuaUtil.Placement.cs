/*
 * Moves, turns and scales objects on behalf of scripts. Each call resolves its target through
 * PlaceOf, which builds on ObjectOf, then either writes one property of the transform or reads one
 * and splits it with Parts. No call keeps state for a later one. ObjectOf and Parts also serve the
 * rectangle methods, and ObjectOf those that grey objects or hide shadows, so a change to either
 * reaches beyond placement.
 */
using System.Numerics;
using Engine;

namespace Teskor;

/// <summary>
/// Place, turn and size of objects as plain numbers. The target is a scene object, its transform or any other component
/// on it. A missing one takes nothing and gives zeros.
/// </summary>
public static partial class LuaUtil
{
    [Lua]
    public static void SetLocalPosition(EngineObject? target, float x, float y, float z)
    {
        if (PlaceOf(target) is { } place) place.LocalPosition = new Vector3(x, y, z);
    }

    /// <summary>
    /// One factor serves all three axes: 2 becomes (2, 2, 2) in the overload below.
    /// </summary>
    [Lua] public static void SetLocalScale(EngineObject? target, float scale) => SetLocalScale(target, scale, scale, scale);

    [Lua]
    public static void SetLocalScale(EngineObject? target, float x, float y, float z)
    {
        if (PlaceOf(target) is { } place) place.LocalScale = new Vector3(x, y, z);
    }

    /// <summary>By angles in degrees.</summary>
    [Lua]
    public static void SetLocalRotation(EngineObject? target, float x, float y, float z)
    {
        if (PlaceOf(target) is { } place) place.LocalRotation = MathX.FromEuler(new Vector3(x, y, z));
    }

    /// <summary>
    /// Takes the four parts of a quaternion, not degrees; the number of arguments tells it from the
    /// overload above. The parts go on as given, with no normalising here.
    /// </summary>
    [Lua]
    public static void SetLocalRotation(EngineObject? target, float x, float y, float z, float w)
    {
        if (PlaceOf(target) is { } place) place.LocalRotation = new Quaternion(x, y, z, w);
    }

    /// <summary>
    /// Hands the angles to the transform as they are, whereas SetLocalRotation turns them into a
    /// quaternion first.
    /// </summary>
    [Lua]
    public static void SetLocalEulerAngles(EngineObject? target, float x, float y, float z)
    {
        if (PlaceOf(target) is { } place) place.LocalEuler = new Vector3(x, y, z);
    }

    [Lua]
    public static void SetPosition(EngineObject? target, float x, float y, float z)
    {
        if (PlaceOf(target) is { } place) place.Position = new Vector3(x, y, z);
    }

    /// <summary>By angles in degrees.</summary>
    [Lua]
    public static void SetRotation(EngineObject? target, float x, float y, float z)
    {
        if (PlaceOf(target) is { } place) place.Rotation = MathX.FromEuler(new Vector3(x, y, z));
    }

    [Lua]
    public static void SetRotation(EngineObject? target, float x, float y, float z, float w)
    {
        if (PlaceOf(target) is { } place) place.Rotation = new Quaternion(x, y, z, w);
    }

    [Lua]
    public static void SetEulerAngles(EngineObject? target, float x, float y, float z)
    {
        if (PlaceOf(target) is { } place) place.Euler = new Vector3(x, y, z);
    }

    [Lua]
    public static void GetLocalPosition(EngineObject? target, out float x, out float y, out float z) =>
        (x, y, z) = Parts(PlaceOf(target)?.LocalPosition);

    [Lua]
    public static void GetPosition(EngineObject? target, out float x, out float y, out float z) =>
        (x, y, z) = Parts(PlaceOf(target)?.Position);

    /// <summary>
    /// A missing target reads as scale 0, not 1, so copying the result onto another object would
    /// shrink it to nothing.
    /// </summary>
    [Lua]
    public static void GetLocalScale(EngineObject? target, out float x, out float y, out float z) =>
        (x, y, z) = Parts(PlaceOf(target)?.LocalScale);

    /// <summary>
    /// A missing target gives (0, 0, 0, 0), which is not the identity rotation (0, 0, 0, 1) and
    /// describes no turn at all.
    /// </summary>
    [Lua]
    public static void GetLocalRotation(EngineObject? target, out float x, out float y, out float z, out float w) =>
        (x, y, z, w) = Parts(PlaceOf(target)?.LocalRotation);

    [Lua]
    public static void GetLocalEulerAngles(EngineObject? target, out float x, out float y, out float z) =>
        (x, y, z) = Parts(PlaceOf(target)?.LocalEuler);

    [Lua]
    public static void GetRotation(EngineObject? target, out float x, out float y, out float z, out float w) =>
        (x, y, z, w) = Parts(PlaceOf(target)?.Rotation);

    [Lua]
    public static void GetEulerAngles(EngineObject? target, out float x, out float y, out float z) =>
        (x, y, z) = Parts(PlaceOf(target)?.Euler);

    private static Transform? PlaceOf(EngineObject? target) => ObjectOf(target)?.Transform;

    /// <summary>
    /// Tests for life first, so that Object is not read from a target that fails the test. A scene
    /// object stands for itself and a component for the object it sits on; any other kind gives
    /// null, which callers take as nothing to do.
    /// </summary>
    private static SceneObject? ObjectOf(EngineObject? target) => !target.Alive() ? null : target as SceneObject ?? (target as Component)?.Object;

    /// <summary>
    /// The ?. in a getter makes its value nullable, and the value's type picks the overload; null
    /// becomes zeros.
    /// </summary>
    private static (float X, float Y) Parts(Vector2? v) => v is { } given ? (given.X, given.Y) : default;

    private static (float X, float Y, float Z) Parts(Vector3? v) => v is { } given ? (given.X, given.Y, given.Z) : default;

    private static (float X, float Y, float Z, float W) Parts(Quaternion? q) => q is { } given ? (given.X, given.Y, given.Z, given.W) : default;
}
