using System.Numerics;

namespace Engine;

/// <summary>
/// Draws the developers' tools. A component calls it in <c>WhenGui</c>, every frame anew, and hears at once what was
/// pressed. Places and sizes are pixels ÷ <see cref="Scale"/> from the top left. All settings return to their defaults
/// before each component's turn. Beside the controls, the pointer reaches the game's own interface below.
/// </summary>
public static partial class Gui
{
    /// <summary>Pixels a unit; to be set before the first control.</summary>
    public static float Scale
    {
        get;
        set
        {
            field = value;
            BeginScreen();
        }
    } = 1;

    /// <summary>Multiplies everything.</summary>
    public static Color Color { get; set; } = Color.White;

    /// <summary>Multiplies what lies behind the texts.</summary>
    public static Color BackColor { get; set; } = Color.White;

    public static Color TextColor { get; set; } = Color.White;

    /// <summary>Off: controls can only be read.</summary>
    public static bool Enabled { get; set; } = true;

    public static Vector2 Pointer => new Vector2(Input.Pointer.X, Screen.Height - Input.Pointer.Y) / Scale;

    /// <summary>Whether one of its text fields has the keyboard.</summary>
    public static bool IsWriting => writing != null;
}
