/*
 * Builds the developers' panel over a veil, with a frame rate switch, a restart row and a close
 * button, and hands these three to the script GM/Zub_GM under fixed names.
 */
using Engine;

namespace Content.Screens.Tools;

/// <summary>What developers change in the running game.</summary>
internal static class GmScreen
{
    /// <summary>
    /// Leaves 48 free on either side of the panel: (640 - 544) / 2.
    /// </summary>
    private const float Width = 544;

    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("zub_gm");
        Blocks.Veil(root);
        var panel = blocks.Panel(root, "Panel", 640, 512).Springs();
        blocks.Title(panel, "Title", "调试");
        var speed = blocks.Switch(panel, "Speed", "quality", "帧率", Width).At(0, 68);
        var restart = blocks.SettingRow(panel, "Restart", "account", "重新开始", Width).At(0, -52);
        var close = blocks.MainButton(panel, "Close", "完成", 264).At(0, -176);
        return root.Fades().LedBy(blocks, "GM/Zub_GM", ("speed", speed), ("restart", restart), ("close", close.Object));
    }
}
