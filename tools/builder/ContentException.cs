namespace Builder;

/// <summary>Content that cannot be built, with the place that must be mended.</summary>
internal sealed class ContentException(string message, Exception? inner = null) : Exception(message, inner);
