namespace Engine;

/// <summary>How a web request ended.</summary>
public enum WebResult
{
    InProgress,
    Success,

    /// <summary>No answer, or none in time.</summary>
    ConnectionError,

    /// <summary>An answer with a status of 400 or above.</summary>
    ProtocolError,

    /// <summary>A body that could not be unpacked.</summary>
    DataProcessingError,
}
