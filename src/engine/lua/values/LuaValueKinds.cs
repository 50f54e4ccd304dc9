/*
 * Picks the converter for a native type and creates it. LuaValue<T>.Only calls Make while it is
 * initialised; Make tries the exact types in single first, then the type's general shape, and ends
 * with ObjectValue, which takes what nothing else claimed. RecordAt goes the other way, from a
 * table on the stack to the converter of the record that its metatable names.
 */
using System.Numerics;
using static Engine.LuaApi;

namespace Engine;

/// <summary>Decides by a type how its values travel.</summary>
internal static class LuaValueKinds
{
    /// <summary>
    /// A number type missing here, such as decimal, falls through to ObjectValue and is held by
    /// reference.
    /// </summary>
    private static readonly Type[] numbers =
    [
        typeof(double), typeof(float), typeof(int), typeof(uint), typeof(long), typeof(ulong), typeof(short), typeof(ushort), typeof(byte), typeof(sbyte),
    ];

    /// <summary>
    /// Factories, so a converter is made when its type is asked for. In the record entries the
    /// names and both functions must keep one order, because parts are matched by index.
    /// </summary>
    private static readonly Dictionary<Type, Func<LuaValue>> single = new()
    {
        [typeof(object)] = () => new AnyValue(),
        [typeof(bool)] = () => new BoolValue(),
        [typeof(string)] = () => new StringValue(),
        [typeof(byte[])] = () => new BytesValue(),
        [typeof(Type)] = () => new TypeValue(),
        [typeof(LuaTable)] = () => new HandleValue<LuaTable>("table", LUA_TTABLE, static (s, at) => new LuaTable(s, at)),
        [typeof(LuaFunction)] = () => new HandleValue<LuaFunction>("function", LUA_TFUNCTION, static (s, at) => new LuaFunction(s, at)),
        [typeof(Vector2)] = () => new RecordValue<Vector2>(["x", "y"], static (v, parts) => v.CopyTo(parts), static parts => new Vector2(parts)),
        [typeof(Vector3)] = () => new RecordValue<Vector3>(["x", "y", "z"], static (v, parts) => v.CopyTo(parts), static parts => new Vector3(parts)),
        [typeof(Vector4)] = () => new RecordValue<Vector4>(["x", "y", "z", "w"], static (v, parts) => v.CopyTo(parts), static parts => new Vector4(parts)),
        [typeof(Quaternion)] = () => new RecordValue<Quaternion>(
            ["x", "y", "z", "w"],
            static (q, parts) => (parts[0], parts[1], parts[2], parts[3]) = (q.X, q.Y, q.Z, q.W),
            static parts => new Quaternion(parts[0], parts[1], parts[2], parts[3])),
        [typeof(Color)] = () => new RecordValue<Color>(
            ["r", "g", "b", "a"],
            static (c, parts) => (parts[0], parts[1], parts[2], parts[3]) = (c.R, c.G, c.B, c.A),
            static parts => new Color(parts[0], parts[1], parts[2], parts[3])),
        [typeof(Color32)] = () => new RecordValue<Color32>(
            ["r", "g", "b", "a"],
            static (c, parts) => (parts[0], parts[1], parts[2], parts[3]) = (c.R, c.G, c.B, c.A),
            static parts => new Color32((byte)parts[0], (byte)parts[1], (byte)parts[2], (byte)parts[3])),
        [typeof(Rect)] = () => new RecordValue<Rect>(
            ["x", "y", "width", "height"],
            static (r, parts) => (parts[0], parts[1], parts[2], parts[3]) = (r.X, r.Y, r.Width, r.Height),
            static parts => new Rect(parts[0], parts[1], parts[2], parts[3])),
    };

    /// <summary>
    /// Keyed by the bare type name, which RecordAt reads from __record. A record type listed in
    /// single but not here would reach an object parameter as a plain LuaTable.
    /// </summary>
    private static readonly Dictionary<string, Type> records =
        new[] { typeof(Vector2), typeof(Vector3), typeof(Vector4), typeof(Quaternion), typeof(Color), typeof(Color32), typeof(Rect) }.ToDictionary(static type => type.Name);

    public static LuaValue Make(Type t)
    {
        // byte[] must be caught here, or ItemOf would make it a list of numbers instead of a
        // string.
        if (single.TryGetValue(t, out var make)) return make();
        if (numbers.Contains(t)) return Generic(typeof(NumberValue<>), t);
        if (t.IsEnum) return Generic(typeof(EnumValue<,>), t, Enum.GetUnderlyingType(t));
        if (Nullable.GetUnderlyingType(t) is { } inner) return Generic(typeof(NullableValue<>), inner);
        if (typeof(Delegate).IsAssignableFrom(t) && t.GetMethod("Invoke") != null) return Generic(typeof(DelegateValue<>), t);
        if (ItemOf(t) is { } item) return Generic(typeof(ListValue<,>), t, item);
        // Just Dictionary itself matches; a subclass or another map type becomes an ObjectValue.
        if (t.IsGenericType && t.GetGenericTypeDefinition() == typeof(Dictionary<,>)) return Generic(typeof(MapValue<,>), t.GetGenericArguments());
        return Generic(typeof(ObjectValue<>), t);
    }

    /// <summary>The kind of a vector, colour or rectangle; null for other tables.</summary>
    public static LuaValue? RecordAt(LuaState s, int at)
    {
        // Without a metatable nothing was pushed, so nothing is popped on this way out.
        if (lua_getmetatable(s.L, at) == 0) return null;
        LuaText.Push(s.L, "__record"u8);
        lua_rawget(s.L, -2);
        var name = lua_type(s.L, -1) == LUA_TSTRING ? LuaText.Read(s.L, -1) : null;
        lua_pop(s.L, 2);
        // The name alone is not enough: a Vector3 table whose z was set to nil fails Cost and
        // counts as a plain table.
        return name != null && records.TryGetValue(name, out var type) && LuaValue.Of(type) is var kind && kind.Cost(s, at) == 0 ? kind : null;
    }

    /// <summary>What a list holds that a table can be turned into; null for other types.</summary>
    private static Type? ItemOf(Type t)
    {
        if (t.IsArray) return t.GetArrayRank() == 1 ? t.GetElementType() : null;
        if (!t.IsGenericType || t.GetGenericArguments() is not [var item]) return null;
        // List<int> and IReadOnlyList<int> give int, since a List<int> can stand for both;
        // HashSet<int> gives null.
        return t.IsAssignableFrom(typeof(List<>).MakeGenericType(item)) ? item : null;
    }

    private static LuaValue Generic(Type kind, params Type[] of) => (LuaValue)Activator.CreateInstance(kind.MakeGenericType(of))!;
}
