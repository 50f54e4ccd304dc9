/*
 * Builds a strip of tabs above a content frame and the page templates that the tabs refer to.
 * Build makes one template for each entry of the table, has OwnPackages write them into packages,
 * and calls Put once the loader is ready. Put gives each tab a Toggle in a common group and a
 * TableButton bound to the container. The id ties it together: it names the tab's object, the
 * template and the end of the prefab path.
 */
using System.Numerics;
using zub.ui.ext;

namespace Gallery;

/// <summary>A dialog with tabs, whose pages are loaded when they are chosen for the first time.</summary>
public static class TabStrips
{
    private static readonly (string Id, string Title)[] tabs = [("keeper", "守灯人"), ("bag", "行囊"), ("workshop", "工坊")];

    /// <summary>A container with a tab for each page; the pages' templates bear the tabs' names.</summary>
    public static TabContainer Put(Transform canvas, params (string Id, string Title)[] tabs)
    {
        var frame = Panel.PutImage(canvas, Panel.Frame, 30, 160, 690, 1140, ImageKind.Sliced);
        var content = Panel.Put<ClipMask>(frame.Transform, 10, 10, 670, 1120);
        var strip = Panel.Put<TabContainer>(canvas, 30, 60, 690, 90);
        strip.content = content.Transform;
        var group = strip.Object.Add<ToggleGroup>();
        for (var i = 0; i < tabs.Length; i++)
        {
            // Three tabs get 230 units each: they start at 0, 230 and 460 and are 220 wide, which
            // leaves a gap of 10. With no tabs the loop does not run, so nothing is divided by
            // zero.
            var width = 690f / tabs.Length;
            var back = Panel.PutImage(strip.Transform, Panel.Frame, i * width, 0, width - 10, 90, ImageKind.Sliced);
            back.Object.Name = tabs[i].Id;
            // The tab is 10 narrower than its share, so a line of width - 58 that starts at 24
            // also leaves 24 at its right end.
            var mark = Panel.PutImage(back.Transform, Shapes.Square, 24, 74, width - 58, 6);
            (mark.Color, mark.TakesPointer) = (Shapes.Gold, false);
            Panel.PutText(back.Transform, tabs[i].Title, 0, 0, width - 10, 84, 34).Alignment = 4;
            var toggle = back.Object.Add<Toggle>();
            (toggle.Group, toggle.Mark, toggle.Look) = (group, mark, PressLook.None);
            var button = back.Object.Add<TableButton>();
            button.prefab = "pages/" + tabs[i].Id;
            // Bound last, when the prefab path and the container's content are already set.
            button.Bind(strip);
        }
        return strip;
    }

    /// <summary>An empty page that fills the room below the tabs.</summary>
    public static SceneObject Page(string id)
    {
        var page = new SceneObject(id, rect: true);
        (page.Rect!.anchorMin, page.Rect.anchorMax, page.Rect.offsetMin, page.Rect.offsetMax) = (Vector2.Zero, Vector2.One, default, default);
        return page;
    }

    [GalleryScene("tabs")]
    private static void Build()
    {
        var canvas = Panel.Open().Transform;
        // The templates serve only as a source: OwnPackages destroys them after writing, so the
        // pages on show come from the packages.
        OwnPackages.Open([.. tabs.Select(tab => PageOf(tab.Id, tab.Title))], () => Put(canvas, tabs));
    }

    private static SceneObject PageOf(string id, string title)
    {
        var page = Page(id);
        Panel.PutText(page.Transform, title + "的一页", 40, 40, 590, 60, 40).Alignment = 4;
        for (var i = 0; i < 4; i++)
        {
            var row = Panel.PutImage(page.Transform, null, 40, 140 + i * 120, 590, 100);
            // An id other than "keeper" or "bag" gets gold rows.
            row.Color = id == "keeper" ? Shapes.Sea : id == "bag" ? Shapes.Coral : Shapes.Gold;
        }
        return page;
    }
}
