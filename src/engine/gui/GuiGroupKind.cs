namespace Engine;

internal enum GuiGroupKind
{
    /// <summary>Takes room in the group around it.</summary>
    Flow,

    /// <summary>Lies at a place of its own.</summary>
    Area,
    Scroll,
    Window,

    /// <summary>All of the screen.</summary>
    Root,
}
