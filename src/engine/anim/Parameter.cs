namespace Engine;

/// <summary>A value by which the game steers an animator.</summary>
[Stored]
public sealed class Parameter
{
    public string Name = "";
    public ParameterKind Kind;

    /// <summary>The value after each activation; 1 stands for true.</summary>
    public float Default;
}
