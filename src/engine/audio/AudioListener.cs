namespace Engine;

/// <summary>The ear: sounds with a place in the world are heard from here.</summary>
public class AudioListener : Component
{
    private static readonly List<AudioListener> active = [];

    /// <summary>The one switched on last.</summary>
    internal static AudioListener? Current => active.Count > 0 ? active[^1] : null;

    protected override void WhenEnabled() => active.Add(this);

    protected override void WhenDisabled() => active.Remove(this);
}
