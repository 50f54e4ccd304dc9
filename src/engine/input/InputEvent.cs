using System.Numerics;

namespace Engine;

/// <summary>One thing that the player's devices reported, waiting for the frame that shows it.</summary>
/// <param name="Code">The key, button or finger.</param>
/// <param name="At">The place of pointer and finger; the wheel's notches in y.</param>
internal readonly record struct InputEvent(InputKind Kind, long Code = 0, Vector2 At = default, TouchPhase Phase = default, string Text = "");
