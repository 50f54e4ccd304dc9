namespace Qelix;

/// <summary>A cell of a <see cref="CameraBehaviourTrack"/>. It is empty by design.</summary>
public sealed class CameraBehaviourCell : XTimelineCellBase
{
    public override void Simple(float time)
    {
    }
}
