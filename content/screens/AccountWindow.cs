using Content.Art;
using Engine;

namespace Content.Screens;

/// <summary>Where the sample's own account service asks who plays.</summary>
internal static class AccountWindow
{
    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("AccountWindow");
        Blocks.Veil(root);
        var panel = blocks.Panel(root, "Panel", 600, 464);
        blocks.Title(panel, "Title", "登录灯屿");
        blocks.Field(panel, "Account", "请输入账号", 504).Object.At(0, 48);
        blocks.Words(panel.Child("Refusal", 520, 40).At(0, -32), "", 26, Palette.Coral);
        blocks.QuietButton(panel, "Cancel", "取消", 232).Object.At(-132, -136);
        blocks.MainButton(panel, "Enter", "进入", 232).Object.At(132, -136);
        return root;
    }
}
