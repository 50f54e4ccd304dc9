namespace Engine;

/// <summary>What a name stands for that clips of a timeline use.</summary>
[Stored]
public sealed class TimelineBinding
{
    public string Name = "";
    public Component? Target;
}
