using System.Numerics;

namespace Engine;

/// <summary>A finger on the screen. Fingers are numbered from 0; a number is used again once its finger is lifted.</summary>
public readonly record struct Touch(int Finger, TouchPhase Phase, Vector2 Position, Vector2 Delta);
