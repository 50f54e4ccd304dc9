using System.Text;

namespace Engine.Tests.lua;

/// <summary>Supplies scripts from memory and counts how often each is read.</summary>
internal sealed class TestReader : LuaReader
{
    public Dictionary<string, string> Scripts { get; } = [];

    public List<string> Read { get; } = [];

    public override byte[]? ReadFile(string name)
    {
        Read.Add(name);
        return Scripts.TryGetValue(name, out var text) ? Encoding.UTF8.GetBytes(text) : null;
    }
}
