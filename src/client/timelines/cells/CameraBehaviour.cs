namespace Qelix;

/// <summary>A timeline for cameras, with <see cref="CameraBehaviourTrack"/>s. Templates may carry it; its cells do nothing.</summary>
public sealed class CameraBehaviour : XTimeline;
