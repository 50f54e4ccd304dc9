namespace Engine.Tests.ui;

public sealed class UiTextTests : EngineTest
{
    [Fact]
    public void Typing_a_text_keeps_its_tags_whole()
    {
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

    private static UiText Label()
    {
        var canvas = new SceneObject("canvas", rect: true);
        canvas.Add<Canvas>();
        return new SceneObject("label", canvas.Transform, rect: true).Add<UiText>();
    }
}
