namespace Engine;

/// <summary>How a widget shows that it is pressed or disabled.</summary>
public enum PressLook
{
    None,

    /// <summary>Tints the picture.</summary>
    Colors,

    /// <summary>Shows another picture.</summary>
    Sprites,

    /// <summary>Sets the triggers "Normal", "Pressed" and "Disabled" of the object's animator.</summary>
    Animation,
}
