/*
 * Checks how a label types its text out over time, with frames of chosen length in place of a real
 * clock.
 */
namespace Engine.Tests.ui;

public sealed class UiTextTests : EngineTest
{
    [Fact]
    public void Typing_a_text_keeps_its_tags_whole()
    {
        // Four things are typed in one second, the quad among them, so one appears per quarter. A
        // tag still open is closed in the text shown so far.
        var label = Label();
        label.Type("你<b>好<quad size=9/></b>啊", 1);
        var seen = new List<string>();
        Runner.Tick(0);
        for (var quarter = 0; quarter < 5; quarter++)
        {
            seen.Add(label.text);
            Runner.Tick(1 / 4f);
        }
        Assert.Equal(["", "你", "你<b>好</b>", "你<b>好<quad size=9/></b>", "你<b>好<quad size=9/></b>啊"], seen);
    }

    [Fact]
    public void Of_two_texts_that_are_typed_into_one_label_the_later_stays()
    {
        var label = Label();
        var isOver = false;
        label.Type("a long line of old news", 2).OnDone(() => isOver = true);
        Runner.Tick(0.5f);
        label.Type("news", 0.5f);
        // Four seconds outlast both typings. Had the first gone on, its end at two seconds would
        // have overwritten "news"; its OnDone is called all the same.
        for (var i = 0; i < 20; i++) Runner.Tick(0.2f);
        Assert.Equal(("news", true), (label.text, isOver));
    }

    private static UiText Label()
    {
        var canvas = new SceneObject("canvas", rect: true);
        canvas.Add<Canvas>();
        return new SceneObject("label", canvas.Transform, rect: true).Add<UiText>();
    }
}
