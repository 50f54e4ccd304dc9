/*
 * Builds the settings window: two switches, three choices and a button to close it, in one column
 * on a panel. It only lays them out; the script settings/Settings gets them by key.
 */
using Engine;

namespace Content.Screens.Settings;

/// <summary>Sound, picture, language and account.</summary>
internal static class SettingsScreen
{
    private const float Width = 544;

    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("settings");
        Blocks.Veil(root);
        var panel = blocks.Panel(root, "Panel", 640, 872).Springs();
        blocks.Title(panel, "Title", "设置");
        // The five rows stand 120 apart, from 248 down to -232. For one more, the panel must grow
        // by 120 and the rows and the button be placed anew, as nothing here arranges them by
        // itself.
        var music = blocks.Switch(panel, "Music", "music", "音乐", Width).At(0, 248);
        var sound = blocks.Switch(panel, "Sound", "sound", "音效", Width).At(0, 128);
        var quality = blocks.Choice(panel, "Quality", "quality", "画质", Width).At(0, 8);
        var language = blocks.Choice(panel, "Language", "language", "语言", Width).At(0, -112);
        var account = blocks.Choice(panel, "Account", "account", "切换账号", Width).At(0, -232);
        var close = blocks.MainButton(panel, "Close", "完成", 264).At(0, -356);
        return root.Fades().LedBy(blocks, "settings/Settings",
            ("music", music), ("sound", sound), ("quality", quality), ("language", language), ("account", account), ("close", close.Object));
    }
}
