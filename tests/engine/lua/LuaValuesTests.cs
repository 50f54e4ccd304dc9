/*
 * Passes values through the static fields of Values and checks both ends: what native code finds
 * after a script has written, and what the script reads back. Two tables drive the plain
 * conversions and the refusals; the other tests cover identity, lists, maps and the stricter
 * conversion for listeners. The fields keep their values from one test to the next, so each test
 * first sets the ones it checks.
 */
using System.Collections;
using System.Numerics;

namespace Engine.Tests.lua;

[Collection("engine")]
public sealed class LuaValuesTests : LuaFixture
{
    /// <summary>A place, what a script writes there, what native code finds, and what the script reads back as text.</summary>
    private static readonly (string Place, string Script, object? Native, string Back)[] cases =
    [
        ("Bool", "true", true, "true"),
        ("String", "'grün \\0 刀'", "grün \0 刀", "grün \0 刀"),
        ("String", "12", "12", "12"),
        ("String", "nil", null, "nil"),
        ("Bytes", "'\\0\\255\\128'", new byte[] { 0, 255, 128 }, "\0\ufffd\ufffd"),
        ("Int", "-3.9", -3, "-3"),
        ("Int", "2^32 + 5", 5, "5"),
        ("UInt", "4294967295", uint.MaxValue, "4294967295"),
        ("UInt", "-1", uint.MaxValue, "4294967295"),
        ("Long", "2^53", 1L << 53, "9.007199254741e+15"),
        ("ULong", "2^63", 1UL << 63, "9.2233720368548e+18"),
        ("ULong", "2^64 + 2^13", 1UL << 13, "8192"),
        ("Byte", "257", (byte)1, "1"),
        ("Float", "0.5", 0.5f, "0.5"),
        ("Maybe", "7", 7, "7"),
        ("Maybe", "nil", null, "nil"),
        ("Day", "3", DayOfWeek.Wednesday, "3"),
        ("Any", "5", 5.0, "5"),
        ("Any", "'text'", "text", "text"),
        ("Any", "false", false, "false"),
        ("Any", "Test.Thing", typeof(Thing), "Test.Thing"),
        ("Class", "Test.Thing", typeof(Thing), "Test.Thing"),
        ("Array", "{3, 1, 2.5}", new[] { 3, 1, 2 }, "Int32[]"),
        ("List", "{'a', 'b'}", new List<string> { "a", "b" }, "List`1"),
        ("Map", "{a = 3.5}", new Dictionary<string, int> { ["a"] = 3 }, "Dictionary`2"),
        ("Vector2", "{x = 1, y = 2}", new Vector2(1, 2), "(1, 2)"),
        ("Vector3", "Vector3.New(1, 2, 3) * 2 - Vector3.New(1, 1, 1)", new Vector3(1, 3, 5), "(1, 3, 5)"),
        ("Quaternion", "Quaternion.New()", Quaternion.Identity, "(0, 0, 0, 1)"),
        ("Quaternion", "Quaternion.New(1, 2, 3, 4) * Quaternion.New(5, 6, 7, 8)", new Quaternion(1, 2, 3, 4) * new Quaternion(5, 6, 7, 8), "(24, 48, 48, -6)"),
        ("Color", "Color.New(2, 0.5, 0)", new Color(2, 0.5f, 0), "(2, 0.5, 0, 1)"),
        ("Rect", "Rect.New(1, 2, 3, 4)", new Rect(1, 2, 3, 4), "(1, 2, 3, 4)"),
    ];

    /// <summary>What does not fit, and the words that must tell why.</summary>
    private static readonly (string Script, string Why)[] unfit =
    [
        ("Values.Int = 'x'", "number expected, got string"),
        ("Values.Int = nil", "number expected, got nil"),
        ("Values.Bool = 1", "boolean expected, got number"),
        ("Values.Vector2 = {x = 1}", "Vector2 expected, got table"),
        ("Values.Array = {1, 'x'}", "item 2 is string"),
        ("Values.Map = {a = 'x'}", "item is string"),
        ("Values.Thing = Values", "Thing expected, got table"),
        ("Values.Table = 5", "table expected, got number"),
        ("Values.Nothing = 5", "no member 'Nothing'"),
    ];

    [Fact]
    public void Every_kind_of_value_arrives_both_ways()
    {
        foreach (var (place, script, native, back) in cases)
        {
            // Whole-number fields cut the fraction and keep the low bits: -3.9 becomes -3, 2^32 +
            // 5 becomes 5 in an int, and 257 becomes 1 in a byte. Reading back gives Lua's number
            // text with 14 significant digits, so 2^53 shows as 9.007199254741e+15 although the
            // field holds it exactly.
            var read = State.DoString($"Values.{place} = {script} return tostring(Values.{place})")[0];
            var found = typeof(Values).GetField(place)!.GetValue(null);
            // Arrays, lists and maps are compared item by item, since two separate instances would
            // not be equal as objects. Strings also take this branch, letter by letter; a null
            // expectation fails the pattern and goes to the plain comparison.
            if (native is IEnumerable list) Assert.Equal(list, (IEnumerable)found!);
            else Assert.Equal(native, found);
            // Containing the text is enough because .NET type names print with their namespace, as
            // in "System.Int32[]". All cases share one loop, so the message has to say which one
            // failed.
            Assert.True(read is string text && (text == back || text.Contains(back)), $"{place} = {script} gave {read}");
        }
    }

    [Fact]
    public void An_unfit_value_is_an_error_that_names_the_line_and_changes_nothing()
    {
        // 5 is the mark to look for afterwards: the two refused writes to Int must leave it as it
        // is.
        Values.Int = 5;
        foreach (var (script, why) in unfit)
        {
            var error = Assert.Throws<LuaError>(() => State.DoString(script));
            Assert.Contains(why, error.Message);
            Assert.StartsWith("chunk:1: ", error.Message);
        }
        Assert.Equal(5, Values.Int);
    }

    [Fact]
    public void Tables_functions_and_objects_are_the_same_on_both_sides()
    {
        Values.Thing = new Thing("ann");
        // A table or function must come back as the same Lua value and not as a new wrapper, or
        // `==` would be false. The same holds for an object used as a table key: the second read
        // of `Values.Thing` has to find the slot that the first one filled.
        Assert.Equal("true true true 6 7 12", Run("""
            local t = {}
            local function f(n) return n + 1 end
            Values.Table, Values.Function, Values.Callback = t, f, f
            local names = {[Values.Thing] = 6}
            return Values.Table == t, Values.Function == f, Values.Callback == f, names[Values.Thing], f(6), Values.Callback(11)
            """));
        // Called from native code, the script's number 12 is turned into the string that the
        // delegate's type promises.
        Assert.Equal("12", Values.Callback!(11));
    }

    [Fact]
    public void Lists_are_read_and_written_from_0()
    {
        Values.Array = [4, 5];
        Assert.Equal("4 5 2 2", Run("local a = Values.Array return a[0], a[1], a.Length, #a"));
        // The script works on the native array itself, so the write shows on the C# side without
        // assigning the array back. Index 2 lies one past the end and raises an error, where a Lua
        // table would give nil.
        State.DoString("Values.Array[1] = 9");
        Assert.Equal(9, Values.Array[1]);
        Assert.Throws<LuaError>(() => State.DoString("return Values.Array[2]"));
    }

    [Fact]
    public void Items_of_lists_come_and_go_but_not_those_of_arrays()
    {
        (Values.List, Values.Array) = (["a", "b"], [4]);
        // Step by step the list is a,b then a,b,c then d,a,b,c then d,b,c. Removing "b" succeeds
        // and leaves d,c, so "a" is no longer found and "c" stands at index 1.
        Assert.Equal("true false 1", Run("local l = Values.List l:Add('c') l:Insert(0, 'd') l:RemoveAt(1) return l:Remove('b'), l:Contains('a'), l:IndexOf('c')"));
        Assert.Equal(["d", "c"], Values.List);
        Assert.Throws<LuaError>(() => State.DoString("Values.Array:Add(5)"));
    }

    [Fact]
    public void Maps_are_read_and_written_by_key()
    {
        Values.Map = new() { ["Count"] = 4, ["7"] = 5 };
        // An entry wins over the dictionary's own member of that name, so `m.Count` is 4, and only
        // `#m` gives the number of entries. The number 7 finds the key "7"; a nil or a table as
        // key reads as nil and raises no error.
        Assert.Equal("4 5 nil nil nil 2", Run("local m = Values.Map return m.Count, m[7], m.none, m[nil], m[m], #m"));
        // Writing nil removes an entry, and does nothing where there is none.
        State.DoString("local m = Values.Map m.Count, m.new, m.none = nil, 6, nil");
        // Sorting by key is needed because a dictionary promises no order.
        Assert.Equal([new("7", 5), new("new", 6)], Values.Map.OrderBy(static pair => pair.Key));
        Assert.Throws<LuaError>(() => State.DoString("Values.Map.new = 'x'"));
    }

    [Theory]
    [InlineData(typeof(int), 3.0, 3)]
    [InlineData(typeof(int), 3.5, null)]
    [InlineData(typeof(byte), 256.0, null)]
    [InlineData(typeof(float), 0.5, 0.5f)]
    [InlineData(typeof(DayOfWeek), 2.0, DayOfWeek.Tuesday)]
    [InlineData(typeof(string), 2.0, null)]
    [InlineData(typeof(int), "3", null)]
    public void A_listener_gets_a_number_only_in_a_type_that_holds_it(Type type, object value, object? converted)
    {
        // This conversion is stricter than writing to a field: 3.5 is refused for an int instead
        // of being cut to 3, 256 for a byte instead of wrapping to 0, and a number is not turned
        // into text. A null in the data stands for a value that does not fit.
        var result = LuaBindings.ConvertTo(type, value, out var fits);
        Assert.Equal(converted != null, fits);
        if (fits) Assert.Equal(converted, result);
    }
}
