using Engine;

namespace uiext;

/// <summary>A text with links.</summary>
[LuaClass("uiext.TextWithIcon"), Stored("uiext.TextWithIcon")]
public class TextWithIcon : UiText
{
    /// <summary>What a click on a link does, by the link's name.</summary>
    [Lua] public Dictionary<string, Action<string>> clickActs { get; } = [];
}
