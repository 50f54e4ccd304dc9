/*
 * Tells InputState.TryApply how to read and apply an InputEvent.
 */
namespace Engine;

internal enum InputKind
{
    KeyDown,
    KeyRepeated,
    KeyUp,
    PointerAt,
    ButtonDown,
    ButtonUp,
    Wheel,
    Touch,
    Typed,
    ReleaseAll,
}
