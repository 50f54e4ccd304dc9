namespace zub.util;

/// <summary>An object that goes back to its pool when it is disposed.</summary>
public interface IPoolObj
{
    /// <summary>What the object calls with itself when it is disposed.</summary>
    Action<IPoolObj> DisposeHandler { set; }

    /// <summary>Prepares the object for a new use.</summary>
    void SetupObject(params object?[] setupParameters);
}
