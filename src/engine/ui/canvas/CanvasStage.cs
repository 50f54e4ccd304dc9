namespace Engine;

/// <summary>The stages of one interface update, in their order.</summary>
public enum CanvasStage
{
    PreLayout,
    Layout,
    PostLayout,
    PreRender,
}
