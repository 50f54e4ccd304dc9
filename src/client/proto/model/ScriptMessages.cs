/*
 * Converts between Lua tables and records, using the members that RecordType describes. Register
 * installs two delegates: encoding goes through Find, ToRecord and MessageCodec, and decoding goes
 * through MessageCodec and then Show, which fills the table the script handed over. Nested records
 * recurse on both ways, and each nested table is disposed by the method that converts or fills it,
 * while the outermost one is left to the caller.
 */
using System.Collections;
using Engine;
using zub;

namespace ProtoCmd;

/// <summary>
/// Lets scripts encode and decode by the same declarations as native code: a table has a value for each member, lists
/// count from 1, and an absent record or byte string is nil.
/// </summary>
public static class ScriptMessages
{
    /// <summary>
    /// A plain dictionary without a lock, so encoding for scripts must stay on one thread at a
    /// time.
    /// </summary>
    private static readonly Dictionary<RecordType, TableKeys> keys = [];

    /// <summary>Offers the catalogue to the scripts' modules <c>pb</c> and <c>protobuf_c</c>.</summary>
    public static void Register()
    {
        LuaMessages.Encode = (name, values) => MessageCodec.Encode(ToRecord(Find(name), values));
        LuaMessages.Decode = (name, body, values) => Show(MessageCodec.Decode(Find(name), body), values);
    }

    /// <summary>
    /// Case matters, and abstract classes such as Message are refused. Records that are not
    /// messages are found too.
    /// </summary>
    private static Type Find(string name) =>
        typeof(Record).Assembly.GetType($"{nameof(ProtoCmd)}.{name}") is { IsAbstract: false } type && type.IsSubclassOf(typeof(Record))
            ? type
            : throw new ArgumentException($"There is no message type '{name}'.");

    private static Record ToRecord(Type type, LuaTable values)
    {
        var description = RecordType.Of(type);
        KeysOf(description).Check(values);
        var record = description.New();
        foreach (var member in description.Members)
        {
            // Members the script leaves out keep the value from New, so byCmd and byParam are
            // already right. A byte[] member with a value that Bytes does not deliver falls
            // through to Assign and is refused there.
            if (member.Type == typeof(byte[]) && values.Bytes(member.Name) is { } bytes) member.Set(record, bytes);
            else if (values[member.Name] is { } value) Assign(record, member, value);
        }
        return record;
    }

    private static TableKeys KeysOf(RecordType type) =>
        keys.TryGetValue(type, out var known) ? known : keys[type] = new(type.Name, [.. type.Members.Select(static member => member.Name)]);

    private static void Assign(Record record, Member member, object value)
    {
        if (!member.Type.IsGenericType)
        {
            member.Set(record, Convert(member, member.Type, value));
            return;
        }
        using var elements = value as LuaTable ?? throw Unfit(member, member.Type, value);
        var list = (IList)member.Get(record)!;
        var type = member.Type.GetGenericArguments()[0];
        // A nil within the length is not skipped: Convert refuses it.
        for (var i = 1; i <= elements.Length; i++) list.Add(Convert(member, type, elements[i]));
    }

    /// <summary>Numbers are cut and wrapped to the member's width, as everywhere between scripts and native code.</summary>
    private static object Convert(Member member, Type type, object? value)
    {
        switch (value)
        {
            // The step through long makes the wrap predictable: -1 becomes 4294967295 and 3.7
            // becomes 3. A direct cast of a negative double to uint has no defined result.
            case double number when type == typeof(uint): return (uint)(long)number;
            case double number when type == typeof(int): return (int)(long)number;
            // Only negatives go through long; values from 2^63 up would not fit into it.
            case double number when type == typeof(ulong): return number < 0 ? (ulong)(long)number : (ulong)number;
            case double when type == typeof(double): return value;
            case string when type == typeof(string): return value;
            case LuaTable table when type.IsSubclassOf(typeof(Record)):
                using (table) return ToRecord(type, table);
            default: throw Unfit(member, type, value);
        }
    }

    /// <summary>
    /// For a list that did not come as a table, type is the list type itself, which ends in the
    /// word "table".
    /// </summary>
    private static ArgumentException Unfit(Member member, Type type, object? value) =>
        new($"'{member.Name}' takes a {(type == typeof(string) || type == typeof(byte[]) ? "string" : type.IsPrimitive ? "number" : "table")}, not {WordOf(value)}.");

    private static string WordOf(object? value) => value switch
    {
        null => "nil",
        double => "a number",
        string => "a string",
        bool => "a boolean",
        LuaTable => "a table",
        _ => "an object",
    };

    private static void Show(Record record, LuaTable values)
    {
        foreach (var member in RecordType.Of(record.GetType()).Members)
        {
            var value = member.Get(record);
            if (value is Record nested) ShowIn(nested, values.NewTable(member.Name));
            else if (value is IList list and not byte[]) ShowList(list, values.NewTable(member.Name));
            else if (value != null) values[member.Name] = value;
        }
    }

    private static void ShowList(IList list, LuaTable values)
    {
        using (values)
        {
            for (var i = 0; i < list.Count; i++)
            {
                // Index 0 of the list lands at key 1 of the table.
                if (list[i] is Record nested) ShowIn(nested, values.NewTable(i + 1));
                else values[i + 1] = list[i];
            }
        }
    }

    private static void ShowIn(Record record, LuaTable values)
    {
        using (values) Show(record, values);
    }
}
