/*
 * Builds the Lua tables and metatables through which scripts use native types, and keeps them per
 * type. Register stores the named classes for the scripts, while metatables of objects are made
 * when one is first pushed. Both kinds get a lookup function that ends in FindMember, which hands
 * out the native functions of a member by name. The tables themselves are put together by script
 * helpers, which take their arguments in a fixed order.
 */
using static Engine.LuaApi;

namespace Engine;

/// <summary>The native classes and objects that scripts see.</summary>
public sealed partial class LuaState
{
    /// <summary>
    /// Places in the interpreter's registry, not tables: PushObjectClass fetches the metatable from
    /// there.
    /// </summary>
    private readonly Dictionary<Type, int> objectClasses = [];
    private readonly Dictionary<Type, LuaTable> classes = [];
    /// <summary>
    /// A null is kept as well, so a type without a record class is looked up only once.
    /// </summary>
    private readonly Dictionary<Type, LuaTable?> recordClasses = [];

    /// <summary>Shows the exposed classes to the scripts.</summary>
    public void Register()
    {
        foreach (var (type, name) in ExposedType.Named())
        {
            // Types already shown are skipped, so a repeated call adds only what is new.
            if (!IsOpen || classes.ContainsKey(type)) continue;
            var table = classes[type] = MakeClass(type, name);
            Helpers.Store.Call(name, table);
        }
    }

    /// <summary>Pushes the table of a class that scripts know by name.</summary>
    internal bool PushClass(Type type)
    {
        if (!classes.TryGetValue(type, out var table)) return false;
        table.Push(this);
        return true;
    }

    /// <summary>Pushes the metatable of a vector, colour or rectangle.</summary>
    internal bool PushRecordClass(Type type)
    {
        if (!recordClasses.TryGetValue(type, out var table)) recordClasses[type] = table = records[type.Name] as LuaTable;
        // Pushes nothing when it returns false, so the caller's stack is unchanged.
        table?.Push(this);
        return table != null;
    }

    /// <summary>Pushes the metatable of the objects of a native type.</summary>
    internal void PushObjectClass(Type type)
    {
        if (!objectClasses.TryGetValue(type, out var reference)) objectClasses[type] = reference = MakeObjectClass(type);
        lua_rawgeti(L, LUA_REGISTRYINDEX, reference);
    }

    /// <summary>The object whose member is called; it must be alive.</summary>
    internal T Self<T>(string member)
    {
        // The object before the ':' arrives as the first argument, hence place 1.
        if (Objects.At(1) is not T self) throw NotCalledOnObject(member);
        return self.Alive() ? self : throw new LuaError($"'{member}' was called on a destroyed {self.GetType().Name}");
    }

    internal LuaError NotCalledOnObject(string member) =>
        new($"'{member}' must be called with ':' on an object that has it, not on {LuaValue.Describe(this, 1)}");

    private LuaTable MakeClass(Type type, string name)
    {
        using var frame = new LuaFrame(this, Helpers.Class.Reference);
        LuaText.Push(L, name);
        PushCall((_, _) => FindMember(type, isStatic: true));
        Objects.Push(type);
        frame.Run(3, 1);
        return new LuaTable(this, frame.First);
    }

    private int MakeObjectClass(Type type)
    {
        // Maps answer by key instead of by member name, so they get a metatable of their own.
        if (LuaValue.Of(type) is ILuaMap map) return MakeMapClass(type, map);
        using var frame = new LuaFrame(this, Helpers.ObjectClass.Reference);
        LuaText.Push(L, type.Name);
        PushCall((_, _) => FindMember(type, isStatic: false));
        PushFinaliser();
        PushCall(PushText);
        // Each boxed value is a separate object, so scripts need Equals to compare two of them.
        // This function is the fifth argument, and the count given to Run must follow.
        if (type.IsValueType)
        {
            PushCall(static (s, _) =>
            {
                lua_pushboolean(s.L, Equals(s.Objects.At(1), s.Objects.At(2)) ? 1 : 0);
                return 1;
            });
        }
        frame.Run(type.IsValueType ? 5 : 4, 1);
        // luaL_ref pops what it stores, so it gets a copy and the frame keeps its own result.
        lua_pushvalue(L, frame.First);
        return luaL_ref(L, LUA_REGISTRYINDEX);
    }

    private int MakeMapClass(Type type, ILuaMap map)
    {
        using var frame = new LuaFrame(this, Helpers.MapClass.Reference);
        LuaText.Push(L, type.Name);
        PushCall((s, _) => map.Get(s));
        PushCall((s, _) => map.Set(s));
        PushCall((s, _) => map.Count(s));
        PushFinaliser();
        PushCall(PushText);
        frame.Run(6, 1);
        lua_pushvalue(L, frame.First);
        return luaL_ref(L, LUA_REGISTRYINDEX);
    }

    private static int PushText(LuaState s, int count)
    {
        LuaText.Push(s.L, s.Objects.At(1)?.ToString());
        return 1;
    }

    /// <summary>
    /// Answers a script's first use of a name: with the member's kind and native functions, with "missing" and why, or
    /// with nothing.
    /// </summary>
    private int FindMember(Type type, bool isStatic)
    {
        // The script passes the name and whether it wants to write.
        var name = LuaText.Read(L, 1);
        var writes = lua_toboolean(L, 2) != 0;
        var member = ExposedType.Of(type).Find(name, isStatic);
        // Reading an unknown name yields no answer, while writing to one goes on to "missing".
        if (member == null && !writes) return 0;

        var isValue = member is { Kind: "value" };
        // For a "value", First reads and Second writes; members of other kinds cannot be written.
        // A value without Second is therefore "missing" for a write, yet can be read.
        var first = writes ? isValue ? member!.Second : null : member!.First;
        if (first == null)
        {
            LuaText.Push(L, "missing");
            LuaText.Push(L, $"{type.Name} has no member '{name}' to {(writes ? "write to" : "read")}");
            return 2;
        }
        LuaText.Push(L, member!.Kind);
        PushCall(first);
        // A value gets just the function for the access asked for: reading gives "value" and its
        // reader, so 2. Other kinds also hand over Second if they have one, which makes 3.
        if (isValue || member.Second == null) return 2;
        PushCall(member.Second);
        return 3;
    }
}
