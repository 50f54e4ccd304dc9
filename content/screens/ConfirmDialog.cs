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

        var panel = blocks.Panel(root, "Panel", 600, 400).Springs();
        var box = root.Add<ConfirmDialogBox>();
        box.titleText = blocks.Title(panel, "Title", "提示");
        box.contentText = blocks.Body(panel, "Content", "", 520, 152).At(0, 20);
        // With a single answer the client moves the main button to the middle of this line.
        box.cancelBtn = blocks.QuietButton(panel, "Cancel", "取消", 232).At(-132, -117.5f);
        box.cancelText = box.cancelBtn.Object.GetDown<UiText>(true)!;
        box.continueBtn = blocks.MainButton(panel, "Continue", "确定", 232).At(132, -117.5f);
        box.continueText = box.continueBtn.Object.GetDown<UiText>(true)!;
        return root.Fades();
    }
}
