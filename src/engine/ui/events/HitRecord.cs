using System.Numerics;

namespace Engine;

/// <summary>One object under the pointer, with all that decides whether it lies above another.</summary>
public struct HitRecord
{
    public SceneObject? Object { get; set; }

    /// <summary>Way from the camera to the object's plane; 0 on canvases without a camera.</summary>
    public float Distance { get; set; }

    /// <summary>The hit place in the world.</summary>
    public Vector3 Point { get; set; }

    /// <summary>Place in the order of finding.</summary>
    public int Index { get; set; }

    /// <summary>Place in the canvas's drawing order.</summary>
    public int Depth { get; set; }

    public int SortingLayer { get; set; }

    public int SortingOrder { get; set; }
}
