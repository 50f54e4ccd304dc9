/*
 * Builds the error panel by hand: it places the buttons, the board and the filter field, then
 * hands them to a ShowErrorLog on the canvas root. Two sample errors are sent through Messenger a
 * moment later, not to the panel directly.
 */
using zub;
using zub.util;

namespace Gallery.Debug;

/// <summary>The panel that lists errors over the game. Its buttons find no scripts here.</summary>
internal static class ErrorPanel
{
    [GalleryScene("debug/errors")]
    private static void Build()
    {
        var root = Panel.Open().Transform;
        var show = Widgets.PutButton(root, "错误", 40, 40);
        var clear = Widgets.PutButton(root, "清除", 275, 40);
        var battle = Widgets.PutButton(root, "", 510, 40);
        var board = Panel.PutImage(root, Panel.Frame, 40, 260, 670, 900, ImageKind.Sliced);
        var log = root.Object.Add<ShowErrorLog>();
        (log.showBtn, log.clearBtn, log.battleBtn, log.cont) = (show, clear, battle, board.Object);
        log.battleBtnText = Panel.PutText(battle.Transform, "战斗日志关", 0, 0, 200, 88, 28);
        log.battleBtnText.Alignment = 4;
        log.logMsg = Panel.PutText(board.Transform, "", 30, 30, 610, 840, 24);
        log.filter = Widgets.PutField(root, 40, 150, "过滤", "");
        // The new text is dropped here, since OnFilterChange takes no argument and the log already
        // holds the field.
        log.filter.Changed.Add(_ => log.OnFilterChange());
        // Waits 0.1 seconds, so that the log gets a chance to start before the messages are told.
        board.Later(() =>
        {
            foreach (var name in (string[])["灯塔没有油了\n", "潮水提前来了\n"]) Messenger.Tell(LoggerHelper.SHOW_STATUS, name);
        }, 0.1f);
    }
}
