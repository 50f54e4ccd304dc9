using Engine;

namespace Teskor;

/// <summary>A group of named objects inside a panel.</summary>
[Stored("Teskor.LuaSubItem")]
public sealed class LuaSubItem : Component
{
    public List<BindItem> bindObjs = [];
    public string luaFile = "";
    public string field = "";
}
