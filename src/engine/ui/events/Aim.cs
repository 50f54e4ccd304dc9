namespace Engine;

/// <summary>What a press was meant for. It may be gone by now.</summary>
/// <param name="There">What lay under the finger when the player decided.</param>
/// <param name="OnPart">What could be pressed then on the same spot of the part that lies there now, wherever that was.</param>
/// <param name="IsOpen">Whether the press may be for anything.</param>
internal readonly record struct Aim(SceneObject? There, SceneObject? OnPart, bool IsOpen = false)
{
    public static readonly Aim Anywhere = new(null, null, IsOpen: true);

    /// <param name="o">None: the world below the interface, which is also meant where something has only moved aside.</param>
    public bool IsAt(SceneObject? o) => IsOpen || (o == null
        ? There == null || Events.Hears(There)
        : o.Transform.Holds(There?.Transform) || o.Transform.Holds(OnPart?.Transform));
}
