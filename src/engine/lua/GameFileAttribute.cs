namespace Engine;

/// <summary>
/// Marks an argument that names a file or folder. Scripts reach those of <see cref="ScriptFiles"/>, and the operation gets
/// the full path; native callers name any.
/// </summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class GameFileAttribute : Attribute
{
    public bool Writes { get; init; }
}
