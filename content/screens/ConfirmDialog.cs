using Engine;

namespace Content.Screens;

/// <summary>
/// The message box: a question or notice with one or two answers. It works before anything is downloaded. It grows with
/// its text as far as the screen allows; after that the text shrinks.
/// </summary>
internal static class ConfirmDialog
{
    private const float Width = 600, LeastHeight = 400;

    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("ConfirmDialog");
        root.Add<Canvas>();
        root.Add<UiRaycaster>();
        Blocks.Veil(root);
        StaysOutOfLayout(root);
        var room = root.Add<ColumnGroup>();
        (room.Padding, room.Alignment, room.ExpandWidth, room.ExpandHeight) = (new(40, 40, 40, 40), 4, false, false);

        var panel = blocks.Panel(root, "Panel", Width, LeastHeight).Springs();
        var box = root.Add<ConfirmDialogBox>();
        box.titleText = blocks.Title(panel, "Title", "提示");
        box.contentText = blocks.Body(panel, "Content", "", 520, 152);
        box.contentText.Truncates = true;
        // With a single answer the client moves the main button to the middle of this line.
        box.cancelBtn = blocks.QuietButton(panel, "Cancel", "取消", 232);
        box.cancelText = box.cancelBtn.Object.GetDown<UiText>(true)!;
        box.continueBtn = blocks.MainButton(panel, "Continue", "确定", 232);
        box.cancelBtn.Object.HangsOn(0.5f, 0).At(-132, 82.5f);
        box.continueBtn.Object.HangsOn(0.5f, 0).At(132, 82.5f);
        box.continueText = box.continueBtn.Object.GetDown<UiText>(true)!;
        StaysOutOfLayout(panel, except: box.contentText.Object);
        panel.Add<ColumnGroup>().Padding = new(40, 40, 120, 156);
        var size = panel.Add<SizeElement>();
        (size.preferredWidth, size.flexibleWidth, size.minHeight, size.flexibleHeight) = (Width, 0, LeastHeight, 0);
        return root.Fades();
    }

    /// <summary>What lies in it by now keeps its own place.</summary>
    private static void StaysOutOfLayout(SceneObject holder, SceneObject? except = null)
    {
        for (var i = 0; i < holder.Transform.ChildCount; i++)
        {
            if (holder.Transform.Child(i).Object is var part && part != except) part.Add<SizeElement>().IgnoresLayout = true;
        }
    }
}
