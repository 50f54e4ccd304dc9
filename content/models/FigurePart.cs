using System.Numerics;

namespace Content.Models;

/// <summary>A part of a figure that moves on its own: it hangs at a point and rocks by some degrees in some seconds.</summary>
internal sealed record FigurePart(string Name, Vector3 Hangs, Clay Clay, Vector3 Turn, float Seconds);
