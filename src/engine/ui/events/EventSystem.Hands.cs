using System.Numerics;

namespace Engine;

// Hands are slower than the screen: something new may lie under the finger before it comes down.
public partial class EventSystem
{
    private readonly Glances glances = new();

    /// <summary>
    /// Seconds from a player's decision to the press. What could not be pressed that long ago was not meant, and hears nothing.
    /// With 0, and as long as an <see cref="Observer"/> plays, every press counts.
    /// </summary>
    [Stored] public float HandSeconds { get; set; }

    /// <summary>Whether the player has had the time to see a part, also through an overlay that passes presses on.</summary>
    public bool HasShown(SceneObject part) => HandSeconds <= 0 || Observer != null || glances.Show(part, HandSeconds);

    /// <summary>What was shown is gone for good. Until it is forgotten, its pictures stay in memory.</summary>
    public void ForgetShown() => glances.Clear();

    /// <summary>Whether a press runs that was meant for something else.</summary>
    internal bool IsRefusing => pointers.Exists(static pointer => pointer.IsUnmeant);

    /// <summary>What a press was meant for that falls on this place, where <paramref name="top"/> lies by now.</summary>
    internal Aim AimAt(Vector2 place, SceneObject? top) =>
        HandSeconds > 0 && Observer == null ? glances.AimAt(place, top, HandSeconds) : Aim.Anywhere;

    /// <summary>After a press that was not meant.</summary>
    internal void KeepAim() => glances.Keep(HandSeconds);

    private void Look()
    {
        if (HandSeconds > 0) glances.Take(HandSeconds);
    }
}
