namespace Engine;

/// <summary>What a name of a class means to scripts: a function, a value to read and write, or an event.</summary>
internal sealed record ExposedMember(string Kind, LuaCall? First, LuaCall? Second)
{
    public static ExposedMember Function(MethodGroup forms) => new("function", forms.Call, null) { Forms = forms.Forms };

    public static ExposedMember Value(LuaCall? read, LuaCall? write) => new("value", read, write);

    public static ExposedMember Event(LuaCall add, LuaCall remove) => new("event", add, remove);

    public IReadOnlyList<Operation> Forms { get; private init; } = [];

    /// <summary>Any thread may do this.</summary>
    public void Compile()
    {
        foreach (var call in (LuaCall?[])[First, Second])
        {
            foreach (var form in (call?.Target as MethodGroup)?.Forms ?? []) form.Prepare();
        }
    }
}
