namespace Qelix;

/// <summary>Movements of a text's characters that belong together.</summary>
public sealed class TextAnimationTrack : XTimelineTrackBase;
