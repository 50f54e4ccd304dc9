/*
 * Composes the account dialog as a template: a veil, a panel with one input field, a line for
 * refusals and two buttons, all handed to the window component that runs them.
 */
using Content.Art;
using Engine;

namespace Content.Screens;

/// <summary>Where the sample's own account service asks who plays.</summary>
internal static class AccountWindow
{
    private const int AboveDialogs = 3100;

    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("AccountWindow");
        var canvas = root.Add<Canvas>();
        (canvas.OverrideSorting, canvas.SortingOrder) = (true, AboveDialogs);
        root.Add<UiRaycaster>();
        // Added before the panel, so that it lies behind it.
        Blocks.Veil(root);
        var panel = blocks.Panel(root, "Panel", 600, 464).Springs();
        blocks.Title(panel, "Title", "登录灯屿");
        var window = root.Add<zub.sdk.host.AccountWindow>();
        window.account = blocks.Field(panel, "Account", "请输入账号", 504, limit: 64).At(0, 48);
        window.refusal = blocks.Words(panel.Child("Refusal", 520, 40).At(0, -32), "", 26, Palette.Coral);
        // Centres at -132 and 132 with widths of 232 leave 32 between the buttons.
        window.cancel = blocks.QuietButton(panel, "Cancel", "取消", 232).At(-132, -136);
        window.enter = blocks.MainButton(panel, "Enter", "进入", 232).At(132, -136);
        return root.Fades();
    }
}
