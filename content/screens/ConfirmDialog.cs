using Engine;

namespace Content.Screens;

/// <summary>The message box: a question or notice with one or two answers. It works before anything is downloaded.</summary>
internal static class ConfirmDialog
{
    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("ConfirmDialog");
        root.Add<Canvas>();
        root.Add<UiRaycaster>();
        Blocks.Veil(root);

        var panel = blocks.Panel(root, "Panel", 600, 400);
        blocks.Title(panel, "Title", "提示");
        blocks.Body(panel, "Content", "", 520, 152).Object.At(0, 20);
        // With a single answer the client moves the main button to the middle of this line.
        blocks.QuietButton(panel, "Cancel", "取消", 232).Object.At(-132, -117.5f);
        blocks.MainButton(panel, "Continue", "确定", 232).Object.At(132, -117.5f);
        return root;
    }
}
