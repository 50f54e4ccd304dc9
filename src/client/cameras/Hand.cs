using System.Numerics;
using Engine;

namespace zub.view;

/// <summary>What the player's hand does to a scene: fingers, mouse and wheel as one.</summary>
/// <param name="Fingers">How many are on the screen; a pressed mouse is one.</param>
/// <param name="Place">The point between the first two, in pixels.</param>
/// <param name="Spread">How far the first two are apart.</param>
public readonly record struct Hand(int Fingers, Vector2 Place, float Spread)
{
    /// <summary>The hand in this frame.</summary>
    public static Hand Now
    {
        get
        {
            var count = 0;
            var (first, second) = (Vector2.Zero, Vector2.Zero);
            for (var i = 0; i < Input.Touches.Count; i++)
            {
                var touch = Input.Touches[i];
                if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled) continue;
                if (count == 0) first = touch.Position;
                if (count == 1) second = touch.Position;
                count++;
            }
            if (count == 0 && Input.Held(0)) return new Hand(1, new Vector2(Input.Pointer.X, Input.Pointer.Y), 0);
            return count < 2 ? new Hand(count, first, 0) : new Hand(count, (first + second) / 2, Vector2.Distance(first, second));
        }
    }

    /// <summary>Notches that the wheel turned over the scene, away from the player is positive.</summary>
    public static float Wheel => Input.Wheel != 0 && EventSystem.Current?.IsOverUi() != true ? Input.Wheel : 0;

    /// <summary>Whether the first finger, or the mouse, is on the interface.</summary>
    public static bool IsOnInterface => EventSystem.Current is { } ui && ui.IsOverUi(Input.Touches is [var first, ..] ? first.Finger : -1);
}
