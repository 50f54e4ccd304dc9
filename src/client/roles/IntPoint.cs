using Engine;

namespace zub.game.model;

/// <summary>A cell of a map grid: column and row.</summary>
[LuaClass("zub.game.model.IntPoint")]
public record struct IntPoint([property: Lua] int x, [property: Lua] int y);
