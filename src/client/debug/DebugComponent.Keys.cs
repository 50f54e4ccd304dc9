using Engine;
using zub.game;
using zub.sdk;
using zub.ui;

namespace zub;

// What developers press on the keyboard.
public sealed partial class DebugComponent
{
    private const string GmDialog = "GM/Zub_GM";

    /// <summary>Of the running game; a restart makes new ones.</summary>
    private static UIController? mUIController => Context.First?.Get<UIController>();

    private static UILayer? mUILayer => mUIController?.uiLayer as UILayer;

    /// <summary>Opens the developers' dialog of the scripts, once.</summary>
    internal static void OpenGm()
    {
        if (mUILayer is { } layer && !layer.DialogIsOpen(GmDialog)) UIUtil.ShowDialog(GmDialog, null);
    }

    protected override void EachFrame()
    {
        if (Hotkeys.Down(Key.F12)) Messenger.Tell(ServerHandler.TOGGLE_SEND_CMD);
        if (Hotkeys.Down(Key.F)) OpenGm();
        if (Hotkeys.Down(Key.Dollar))
        {
            if (GetTimeShow() is { } times) MessageBox.ShowLableTips(times);
        }
        // On many keyboards these two type "$".
        else if (Hotkeys.Down(Key.Digit4) && Hotkeys.Down(Key.LeftShift)) Messenger.Tell(ServerHandler.TOGGLE_SEND_CMD);
        if (Hotkeys.Down(Key.Escape) && Device.Platform == PlatformKind.Android) AndroidUtil.ShowExit();
    }
}
