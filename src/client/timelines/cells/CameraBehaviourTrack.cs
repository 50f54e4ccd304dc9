namespace Qelix;

/// <summary>A track of a <see cref="CameraBehaviour"/>.</summary>
public sealed class CameraBehaviourTrack : XTimelineTrackBase;
