using Engine;

namespace Teskor;

/// <summary>Switches objects on and off. One that is already as asked is not touched; a missing one neither.</summary>
public static partial class LuaUtil
{
    [Lua]
    public static void SetActive(EngineObject? target, bool isActive)
    {
        if (ObjectOf(target) is { } go && go.ActiveSelf != isActive) go.SetActive(isActive);
    }

    [Lua] public static void SetParentActive(EngineObject? target, bool isActive) => SetActive(PlaceOf(target)?.Parent, isActive);

    [Lua] public static void Set2ParentActive(EngineObject? target, bool isActive) => SetParentActive(PlaceOf(target)?.Parent, isActive);

    [Lua]
    public static void SetChildActive(EngineObject? target, string childPath, bool isActive) =>
        SetActive(PlaceOf(target)?.Find(childPath), isActive);
}
