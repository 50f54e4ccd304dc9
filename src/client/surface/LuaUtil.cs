using Engine;

namespace Teskor;

/// <summary>What scripts can do with the client.</summary>
[LuaClass("Teskor.LuaUtil")]
public static partial class LuaUtil;
