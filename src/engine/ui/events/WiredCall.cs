namespace Engine;

/// <summary>A call that a template connects with an event.</summary>
[Stored]
internal sealed class WiredCall
{
    public EngineObject? Target;
    public string Method = "";

    /// <summary>The argument as text; empty: the event's own value, if it has one.</summary>
    public string Value = "";
}
