/*
 * Reads and writes the layout values of interface rectangles for scripts. Each call finds the
 * rectangle through RectOf, then sets one property from plain numbers or splits one with the
 * shared Parts. Nothing is remembered between calls.
 */
using System.Numerics;
using Engine;

namespace Teskor;

/// <summary>Place and size of interface parts. What has no rectangle takes nothing and gives zeros.</summary>
public static partial class LuaUtil
{
    [Lua]
    public static void SetAnchoredPosition3D(EngineObject? target, float x, float y, float z)
    {
        if (RectOf(target) is { } rect) rect.AnchoredPosition3D = new Vector3(x, y, z);
    }

    /// <summary>
    /// Passes only x and y; SetAnchoredPosition3D is the one that also takes a depth.
    /// </summary>
    [Lua]
    public static void SetAnchoredPosition(EngineObject? target, float x, float y)
    {
        if (RectOf(target) is { } rect) rect.anchoredPosition = new Vector2(x, y);
    }

    /// <summary>
    /// Here x is the width and y the height. SetUp, which prepares new items, receives height
    /// before width and swaps them for this call, so keep the order.
    /// </summary>
    [Lua]
    public static void SetSizeDelta(EngineObject? target, float x, float y)
    {
        if (RectOf(target) is { } rect) rect.sizeDelta = new Vector2(x, y);
    }

    [Lua]
    public static void SetAnchorMin(EngineObject? target, float x, float y)
    {
        if (RectOf(target) is { } rect) rect.anchorMin = new Vector2(x, y);
    }

    [Lua]
    public static void SetAnchorMax(EngineObject? target, float x, float y)
    {
        if (RectOf(target) is { } rect) rect.anchorMax = new Vector2(x, y);
    }

    [Lua]
    public static void GetAnchoredPosition3D(EngineObject? target, out float x, out float y, out float z) =>
        (x, y, z) = Parts(RectOf(target)?.AnchoredPosition3D);

    [Lua]
    public static void GetAnchoredPosition(EngineObject? target, out float x, out float y) =>
        (x, y) = Parts(RectOf(target)?.anchoredPosition);

    [Lua] public static void GetSizeDelta(EngineObject? target, out float x, out float y) => (x, y) = Parts(RectOf(target)?.sizeDelta);

    [Lua] public static void GetAnchorMin(EngineObject? target, out float x, out float y) => (x, y) = Parts(RectOf(target)?.anchorMin);

    [Lua] public static void GetAnchorMax(EngineObject? target, out float x, out float y) => (x, y) = Parts(RectOf(target)?.anchorMax);

    /// <summary>
    /// Null both for a target that ObjectOf rejects and for a living object without a rectangle, so
    /// setters skip either case and getters return zeros.
    /// </summary>
    private static RectTransform? RectOf(EngineObject? target) => ObjectOf(target)?.Rect;
}
