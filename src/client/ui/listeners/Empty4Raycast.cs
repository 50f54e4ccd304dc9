using Engine;

namespace zub.ui.ext;

/// <summary>Draws nothing, and takes the pointer in its rectangle where no mask cuts it off.</summary>
[LuaClass("zub.ui.ext.Empty4Raycast"), Stored("zub.ui.ext.Empty4Raycast")]
public sealed class Empty4Raycast : ClippedGraphic
{
    protected override void FillMesh(UiMesh m) => m.Clear();
}
