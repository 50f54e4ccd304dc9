namespace Engine;

/// <summary>A table of the scripts.</summary>
public sealed class LuaTable : LuaHandle
{
    public int Length => throw new NotImplementedException();

    public object? this[string key]
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    public object? this[int key]
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    /// <summary>A further handle of the same table, released on its own.</summary>
    public LuaTable Share() => throw new NotImplementedException();

    /// <summary>Stores a new, empty table under the key.</summary>
    public LuaTable NewTable(string key) => throw new NotImplementedException();

    public LuaTable NewTable(int key) => throw new NotImplementedException();

    /// <summary>The values from 1 to the length.</summary>
    public object?[] ToArray() => throw new NotImplementedException();

    /// <summary>All keys and values in their text forms.</summary>
    public Dictionary<string, string> ToTexts() => throw new NotImplementedException();

    /// <summary>The entries as they are now.</summary>
    public IEnumerable<(object Key, object? Value)> Pairs() => throw new NotImplementedException();

    public LuaFunction? GetFunction(string name) => throw new NotImplementedException();
}
