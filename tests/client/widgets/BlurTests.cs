/*
 * Checks two kinds of blurred picture in a real window: one on an image of its own, and the shared
 * one behind dialogs. The first is judged by the alpha values of the finished texture, the second
 * by how it reacts to messages about dialogs. Each test gets a fresh window and canvas, and
 * Dispose sends the restart message before it closes them.
 */
using Engine;
using Gallery;
using zub;
using zub.game.evt;

namespace Client.Tests.widgets;

[Collection("engine")]
public sealed class BlurTests : IDisposable
{
    private readonly Transform canvas;

    public BlurTests()
    {
        Runner.Close();
        Runner.Open(RunMode.Window, 300, 300, "");
        canvas = Panel.Open().Transform;
    }

    public void Dispose()
    {
        Messenger.Broadcast(UIEventType.RESTART_GAME);
        Runner.Close();
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, 4)]
    [InlineData(2, 4)]
    public void A_picture_that_comes_late_and_while_its_dialog_is_hidden_is_blurred_when_it_is_shown(int halvings, int rounds)
    {
        var image = Panel.Put<RawImage>(canvas, 0, 0, 300, 300);
        var blur = image.Object.Add<UIBlurTexture>();
        (blur.CurDownSampleNum, blur.CurBlurIterations) = (halvings, rounds);
        Runner.Ticks(2);
        Assert.False(image.Enabled, "Without a picture it would be a white area.");

        image.Object.SetActive(false);
        // The left 32 of 64 columns are white and the rest stay transparent, which gives one sharp
        // edge to measure. The picture arrives while the object is inactive, so the blurring has
        // to be made up for after showing.
        blur.RefreshTexture(Shapes.Paint(64, static c => c.DrawRect(0, 0, 32, 64, new SkiaSharp.SKPaint { Color = SkiaSharp.SKColors.White })));
        Runner.Ticks(2);
        image.Object.SetActive(true);
        Runner.Ticks(2);
        Assert.True(image.Enabled);
        var row = Enumerable.Range(0, 64).Select(x => image.Texture!.Pixel(x, 32).A).ToArray();
        Assert.True(row[0] > 0.9f && row[63] < 0.1f);
        // Sharp edges are one pixel wide.
        Assert.Equal(rounds > 0, row.Count(static alpha => alpha is > 0.05f and < 0.95f) > 4);
    }

    [Fact]
    public void The_picture_behind_dialogs_goes_with_its_own_dialog_and_at_last_with_the_account()
    {
        var behind = UIBgBlur.Instance;
        behind.mShowDialogueName = "bag";
        behind.mImg.Object.SetActive(true);
        // News of another dialog must leave the picture alone; only the name kept in
        // mShowDialogueName counts.
        Messenger.Broadcast(UIEventType.NOTCH_LUA_PANEL_ONCLOSE, "shop");
        Messenger.Broadcast(UIEventType.DIALOG_VISIBLE, "shop", false);
        Assert.True(behind.mImg.Object.ActiveSelf);
        Messenger.Broadcast(UIEventType.DIALOG_VISIBLE, "bag", false);
        Assert.False(behind.mImg.Object.ActiveSelf);
        Messenger.Broadcast(UIEventType.DIALOG_VISIBLE, "bag", true);
        Messenger.Broadcast(UIEventType.NOTCH_LUA_PANEL_ONCLOSE, "bag");
        Assert.Equal((false, null), (behind.mImg.Object.ActiveSelf, behind.mShowDialogueName));

        UIBgBlur.Init(2, 0.5f, 3);
        // The values expected below are those given to Init, so this later call must not replace
        // them.
        behind.SetParam(0, 2, 0);
        Assert.Equal((2, 0.5f, 3), (behind.CurDownSampleNum, behind.CurBlurSpreadSize, behind.CurBlurIterations));
        Messenger.Broadcast(UIEventType.RESTART_GAME);
        // The shared picture is expected to be gone one frame after the restart.
        Runner.Tick();
        Assert.Equal((false, false), (UIBgBlur.IsInit, behind.Alive()));
    }
}
