using Engine;

namespace zub.util;

/// <summary>An effect that starts as soon as its clip is loaded.</summary>
internal readonly record struct DelayPlayItem(AudioClip ac, bool needScale);
