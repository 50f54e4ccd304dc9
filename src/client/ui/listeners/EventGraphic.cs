/*
 * Answers true to every hit test without asking the base class, and skips the base's rebuilding,
 * as there is no mesh to make.
 */
using System.Numerics;
using Engine;

namespace uiext;

/// <summary>Draws nothing and takes every pointer.</summary>
[LuaClass("uiext.EventGraphic"), Stored("uiext.EventGraphic")]
public sealed class EventGraphic : Graphic
{
    [Lua]
    public override void Rebuild(CanvasStage stage)
    {
    }

    [Lua] public override bool IsRaycastLocationValid(Vector2 screen, Camera? camera) => true;

    protected override void FillMesh(UiMesh m) => m.Clear();
}
