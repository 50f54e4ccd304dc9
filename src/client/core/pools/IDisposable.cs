namespace zub.Common;

/// <summary>What a pool gives up when it releases it.</summary>
public interface IDisposable
{
    void Dispose();
}
