using Engine;

namespace zub;

/// <summary>Marks a template as a cell.</summary>
[Stored("zub.CellRender")]
public sealed class CellRender : Component;
