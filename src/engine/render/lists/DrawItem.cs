using System.Numerics;

namespace Engine;

/// <summary>One draw call to be: what is drawn, how, and what decides about its turn.</summary>
internal struct DrawItem
{
    public int SortingLayer;
    public int SortingOrder;
    public int Queue;

    /// <summary>From the camera along the view: <see cref="DrawList.DistanceTo"/>.</summary>
    public float Distance;

    /// <summary>Decides last, by its place in the hierarchy; items of one transform keep the order of adding.</summary>
    public Transform Transform;

    public Matrix4x4 ToWorld;
    public Geometry Geometry;
    public int FirstIndex;
    public int IndexCount;
    public Material Material;

    /// <summary>Overrides the material's values.</summary>
    public PropertyBlock? Block;

    /// <summary>What bends the geometry; null = it is drawn as it rests.</summary>
    public BoneBlock? Bones;

    /// <summary>Taken as "_MainTex"; null = the material's own, or the picture array for a canvas.</summary>
    public Texture? Texture;

    /// <summary>Light that was worked out beforehand; null = none.</summary>
    public Texture? Lightmap;

    /// <summary>Whether it belongs to a canvas before the camera, which covers what is drawn below it, however near that stands.</summary>
    public bool Covers;

    /// <summary>Whether <see cref="Texture"/> repeats outside 0 to 1.</summary>
    public bool Repeats;

    /// <summary>Whether any of it belongs to a grey group.</summary>
    public bool HasGrey;
}
