using Engine;

namespace Teskor;

/// <summary>An object, or several, that scripts find under a name.</summary>
[Stored("Teskor.BindItem")]
public sealed class BindItem
{
    public string name = "";
    public EngineObject? obj;
    public EngineObject[]? objArr;
}
