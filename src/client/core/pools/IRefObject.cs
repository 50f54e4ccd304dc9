namespace zub.Common;

/// <summary>A shared object that counts its users.</summary>
public interface IRefObject
{
    /// <summary>The game time, in seconds, at which the last user left.</summary>
    float idleTime { get; }

    void addref();

    void release();

    int refCount { get; }
}
