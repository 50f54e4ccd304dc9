namespace Engine;

/// <summary>What the scripts' modules <c>pb</c> and <c>protobuf_c</c> do: turn tables into messages and back.</summary>
public static class LuaMessages
{
    /// <summary>The bytes of a message of the named type with the table's values.</summary>
    public static Func<string, LuaTable, byte[]>? Encode { get; set; }

    /// <summary>Reads a message of the named type into an empty table.</summary>
    public static Action<string, byte[], LuaTable>? Decode { get; set; }
}
