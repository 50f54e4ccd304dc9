using Engine;

namespace Qelix;

/// <summary>Tells for every asset file in which package it lies.</summary>
[Stored]
public sealed class PathMap : DataAsset
{
    public List<PathMapObj> Objs = [];
}
