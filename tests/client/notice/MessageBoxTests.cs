/*
 * Shows message boxes in a bare scene and checks how their answers come about. The constructor
 * builds the UIRoot, canvas, raycaster and event system that boxes and clicks need; a test then
 * asks for a box, finds its ConfirmDialogBox under UIRoot, and presses, clicks or destroys it. The
 * answer is a task that ends with true or false, so it is kept and awaited only after the box was
 * dealt with.
 */
using Engine;
using Teskor;
using zub.ui.component;
using zub.util;

namespace Client.Tests.notice;

/// <summary>Boxes before anything was downloaded.</summary>
[Collection("engine")]
public sealed class MessageBoxTests : IDisposable
{
    private readonly Headless frames = new();

    public MessageBoxTests()
    {
        var root = new SceneObject("UIRoot", new SceneObject("Root").Transform, rect: true);
        root.Add<Canvas>();
        root.Add<UiRaycaster>();
        new SceneObject("events").Add<EventSystem>();
    }

    public void Dispose() => frames.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_box_answers_once_and_is_gone(bool accepts)
    {
        var answer = MessageBox.ShowOkCancelAsync("下载失败");
        var box = SceneObject.Find("UIRoot")!.GetDown<ConfirmDialogBox>()!;
        Assert.Equal((3200, "下载失败", "确定", "取消"), (box.Object.Get<Canvas>()!.SortingOrder, box.contentText.text, box.continueText.text, box.cancelText.text));

        frames.Click((accepts ? box.continueBtn : box.cancelBtn).Object);
        // A second answer after the first. When the box was cancelled, this would turn the result
        // into true if a box could answer twice.
        box.OnContinueBtn();
        Assert.Equal((true, false), (answer.IsCompletedSuccessfully, box.Alive()));
        Assert.Equal(accepts, await answer);
    }

    /// <summary>
    /// Real input agrees, whether by mouse or by key. A press or click made by a script ends the
    /// question with false, so the await below does not hang.
    /// </summary>
    [Theory]
    [InlineData("a click", true)]
    [InlineData("a click through an overlay", true)]
    [InlineData("Enter", true)]
    [InlineData("a script's press", false)]
    [InlineData("a script's click", false)]
    public async Task Only_the_player_agrees_to_a_payment(string press, bool agrees)
    {
        var answer = MessageBox.AskPlayer("购买？");
        var button = SceneObject.Find("UIRoot")!.GetDown<ConfirmDialogBox>()!.continueBtn;
        switch (press)
        {
            case "a script's press": button.Press(); break;
            case "a script's click": LuaUtil.ImitateClick(button.Object); break;
            case "Enter":
                EventSystem.Current!.Select(button.Object);
                Injector.Press(Key.Enter);
                break;
            case "a click through an overlay":
                // Lies over the button as its child and catches the click; its ClickPassListener
                // must hand it on for the answer to be true.
                var overlay = new SceneObject("overlay", button.Transform, rect: true);
                overlay.Add<UINoDrawRaycast>();
                overlay.Add<uiext.ClickPassListener>();
                break;
        }
        if (press.StartsWith("a click", StringComparison.Ordinal)) frames.Click(button.Object);
        Runner.Ticks(2);
        Assert.Equal(agrees, await answer);
    }

    [Fact]
    public async Task A_box_can_be_answered_although_the_input_was_off()
    {
        // Switched off before the box is shown, so the box itself has to make the click possible.
        UGUIUtil.EnableEventSystem(false);
        var answer = MessageBox.ShowOK("连接断开");
        frames.Click(SceneObject.Find("UIRoot")!.GetDown<ConfirmDialogBox>()!.continueBtn.Object);
        Assert.True(answer.IsCompleted && await answer);
    }

    [Theory]
    [InlineData(100)]
    [InlineData(5000)]
    public void A_long_text_stays_between_title_and_buttons(int length)
    {
        MessageBox.ShowOK(new string('灯', length), null, null);
        var box = SceneObject.Find("UIRoot")!.GetDown<ConfirmDialogBox>()!;
        Runner.Ticks(2);

        var text = box.contentText;
        text.LayOut();
        // At least 1 high, so something is shown, and no higher than its rectangle, with 1 to
        // spare for rounding. That holds for 5000 characters too.
        Assert.InRange(text.Shown.Extents.Y, 1, text.Object.Rect!.Rect.Height + 1);
        Assert.True(Edge(text, 0) > Edge(box.continueBtn, 1) && Edge(text, 1) < Edge(box.titleText, 0));

        // World height of a point in a part: share 0 is the lower edge and 1 the upper. With a
        // rectangle from -30 and a height of 60, share 1 gives 30.
        static float Edge(Component part, float share) =>
            part.Object.Rect!.PointToWorld(new(0, part.Object.Rect.Rect.Y + part.Object.Rect.Rect.Height * share, 0)).Y;
    }

    [Fact]
    public async Task A_box_that_a_restart_takes_away_counts_as_cancelled()
    {
        var answer = MessageBox.ShowOkCancelAsync("购买？");
        // Nobody pressed anything; destroying the box must still complete the task, or whoever
        // awaits it would wait for good.
        Life.DestroyNow(SceneObject.Find("UIRoot")!.GetDown<ConfirmDialogBox>()!.Object);
        Assert.False(await answer);
    }
}
