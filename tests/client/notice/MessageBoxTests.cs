using Engine;

namespace Client.Tests.ui.dialogs;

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
        box.OnContinueBtn();
        Assert.Equal((true, false), (answer.IsCompletedSuccessfully, box.Alive()));
        Assert.Equal(accepts, await answer);
    }

    [Fact]
    public async Task A_box_that_a_restart_takes_away_counts_as_cancelled()
    {
        var answer = MessageBox.ShowOkCancelAsync("购买？");
        Life.DestroyNow(SceneObject.Find("UIRoot")!.GetDown<ConfirmDialogBox>()!.Object);
        Assert.False(await answer);
    }
}
