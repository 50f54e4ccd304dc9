namespace Engine;

/// <summary>A scene on its way.</summary>
public sealed class SceneRequest : IRequest
{
    public bool Done { get; internal set; }

    /// <summary>Whether nobody had the scene.</summary>
    public bool Failed { get; internal set; }
}
