using Engine;

namespace zub;

/// <summary>The developers' keys. They rest while somebody writes a text.</summary>
internal static class Hotkeys
{
    public static bool Down(Key key) => Input.Down(key) && !Gui.IsWriting && !InputField.HasKeyboard;
}
