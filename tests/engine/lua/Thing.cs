/*
 * Gives test scripts a native class, known to them as Test.Thing, whose answers reveal how a call
 * was resolved. The forms of Kind differ only in their parameters and start their result with a
 * different word, so the text shows which one was picked. Hidden alone is declared without the Lua
 * attribute.
 */
namespace Engine.Tests.lua;

/// <summary>A native object with every kind of member; each operation tells which of its forms ran.</summary>
[LuaClass("Test.Thing")]
public class Thing : EngineObject
{
    [Lua]
    public Thing(string name = "") => Name = name;

    [Lua] public event Action<int>? Pressed;

    [Lua] public override string Name { get; set; }

    /// <summary>
    /// Scripts can change it only through Resize, as the setter is private.
    /// </summary>
    [Lua] public float Width { get; private set; }

    [Lua] public void Press(int times) => Pressed?.Invoke(times);

    [Lua] public void Resize(float to) => Width = to;

    [Lua] public static string Kind(int number) => "int " + number;

    /// <summary>
    /// Invariant formatting keeps the decimal point under every culture.
    /// </summary>
    [Lua] public static string Kind(float number) => FormattableString.Invariant($"float {number}");

    [Lua] public static string Kind(string? text) => "string " + text;

    [Lua] public static string Kind(Thing? thing) => "thing " + thing?.Name;

    [Lua] public static string Kind(SpecialThing? thing) => "special " + thing?.Name;

    /// <summary>
    /// A null is spelled out because Join would leave it empty: "a" and null after the thing give
    /// "rest a,nil".
    /// </summary>
    [Lua] public static string Kind(Thing thing, params object?[] rest) => "rest " + string.Join(',', rest.Select(value => value ?? "nil"));

    /// <summary>
    /// One call yields three results: "abc" with the default factor gives true, 6 and "ABC", and an
    /// empty text gives false.
    /// </summary>
    [Lua] public static bool Measure(string text, out int length, out string upper, int factor = 2)
    {
        (length, upper) = (text.Length * factor, text.ToUpperInvariant());
        return length > 0;
    }

    [Lua] public static string Join(Thing one, Thing other) => one.Name + other.Name;

    [Lua] public static int Lengths(params object?[] values) => values.Sum(static value => value!.ToString()!.Length);

    [Lua] public string Meet(Thing other) => Name + other.Name;

    [Lua] public static void Break(string why) => throw new InvalidOperationException(why);

    [Lua] public static object? Ask(LuaFunction function) => function.Call();

    public void Hidden()
    {
    }
}
