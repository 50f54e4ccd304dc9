namespace Engine;

/// <summary>Lets the pointer find the graphics of the canvas on the same object.</summary>
public class UiRaycaster : Component;
