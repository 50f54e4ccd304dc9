namespace Engine;

/// <summary>What the pointer does with a control.</summary>
/// <param name="IsDown">It went down on the control in this frame.</param>
/// <param name="IsPressed">It went down and up again on the control.</param>
internal readonly record struct GuiTouch(bool IsOver, bool IsDown, bool IsHeld, bool IsPressed);
