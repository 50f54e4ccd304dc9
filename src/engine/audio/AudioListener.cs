namespace Engine;

/// <summary>The ear: sounds with a place in the world are heard from here.</summary>
public class AudioListener : Component;
