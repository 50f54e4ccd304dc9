namespace Engine;

/// <summary>What scripts do with a map: the map lies first on the stack, then the key, then the new item.</summary>
internal interface ILuaMap
{
    /// <summary>The item; nothing for a key that the map has not.</summary>
    int Get(LuaState s);

    /// <summary>Stores an item; nil takes the key out.</summary>
    int Set(LuaState s);

    int Count(LuaState s);
}
