/*
 * Checks motions that are described as data: a prepared reward panel, step lists read from JSON,
 * and the show and hide steps of a single object. The tests build objects below a canvas with Put,
 * start a motion, let time run with frames.Pass and compare positions, scales and alphas. xUnit
 * makes a new instance for each case, so frames and canvas are not shared, but
 * PanelMotion.CanTween is static and has to be set back.
 */
using System.Numerics;
using Engine;
using Gallery;
using uiext;

namespace Client.Tests.widgets;

/// <summary>Movements that are written as data.</summary>
[Collection("engine")]
public sealed class WrittenMotionTests : IDisposable
{
    private readonly Headless frames = new();
    private readonly Transform canvas = Panel.Open().Transform;

    public void Dispose() => frames.Dispose();

    [Fact]
    public void A_reward_moves_as_its_text_says_and_tells_its_end_once()
    {
        var reward = WrittenMotions.PutReward(canvas);
        var ends = 0;
        reward.onPlayEnd = () => ends++;
        reward.ResetAllStates();
        reward.StartPlay();
        Assert.Equal("rays 0, title -700, no count", Look());
        frames.Pass(3);
        Assert.Equal(("rays 0.2, title 0, count", 1), (Look(), ends));

        // With tweening off, the reward stays at its start values. The static switch is turned on
        // again before the assertion, whose failure would otherwise leave it off for later tests.
        PanelMotion.CanTween = false;
        reward.ResetAllStates();
        reward.StartPlay();
        frames.Pass(1);
        PanelMotion.CanTween = true;
        Assert.Equal("rays 0, title -700, no count", Look());

        string Look()
        {
            var count = reward.uiRoot!.Find("count")!.Object.ActiveInTree ? "count" : "no count";
            var alpha = MathF.Round(reward.uiRoot.Find("rays")!.Object.Get<CanvasGroup>()!.Alpha, 2);
            return $"rays {alpha}, title {reward.uiRoot.Find("title")!.LocalPosition.X:0}, {count}";
        }
    }

    /// <summary>
    /// Panel/Btnxxx2 resolves to the same object as Panel/Btn, and Other/Btn to the one below
    /// Other(Clone). Mode 99 is kept, while damaged JSON yields an empty list instead of an
    /// exception.
    /// </summary>
    [Theory]
    [InlineData("""{ "Panel/Btn": { }, "Panel/Btnxxx2": { }, "Other/Btn": { } }""", "Btn Btn Copied")]
    [InlineData("""{ "Nowhere": { }, "Panel/Btn": null, "Panel": { "mode": 2 }, "Other/Btn": { "mode": 99 } }""", "Copied")]
    [InlineData("""{ "Panel/Btn": { "mode": 2, "needResetState": 0, "endPos": { } }, "Panel": { "mode": 3, "endScale": { } } }""", "Btn")]
    [InlineData("{ damaged", "")]
    public void Steps_without_an_object_or_an_end_are_left_out(string text, string expected)
    {
        Put("Panel/Btn");
        Put("commonRoot/Other(Clone)/Btn");
        var motion = new SpecialUIZintel { uiRoot = canvas, ingoreTweenCtrl = true };
        motion.Read(text);
        motion.StartPlay();
        frames.Pass(0.1f);
        // Both objects are named Btn, so the copy is told apart by its parent's name.
        Assert.Equal(expected, string.Join(' ', motion.loadItems.Select(item => item.target.Transform.Parent!.Name.EndsWith("(Clone)") ? "Copied" : item.target.Name)));
    }

    [Fact]
    public void Showing_ends_the_hiding_and_begins_at_its_own_start()
    {
        var sign = Put("sign").Add<UIZintel>();
        sign.st =
        [
            new SingleTween { mode = TweenType.ScaleTween, startScale = new(new(0.5f)), endScale = new(Vector3.One), tweenTime = 0.2 },
            new SingleTween { mode = TweenType.MoveTween, tweenTime = 0.2 },
            new SingleTween { mode = TweenType.CanvasTween, tweenTime = 0.2 },
        ];
        sign.end = [new SingleTween { mode = TweenType.MoveTween, startPos = new(), endPos = new(new(300, 0, 0)), tweenTime = 5 }];
        sign.SetEndScale(new Vector3(2));
        sign.DoHideAnimation();
        frames.Pass(0.1f);
        sign.DoShowAnimation();
        // Hiding ran for only 0.1 of its 5 seconds, yet x is at its end, 300, and the MoveTween in
        // st, which names no place, leaves it there.
        Assert.Equal((300, 0.5f, 0), (sign.Object.Rect!.anchoredPosition.X, sign.Transform.LocalScale.X, sign.Object.Get<CanvasGroup>()!.Alpha));
        frames.Pass(0.4f);
        // The scale ends at 2 from SetEndScale, not at the 1 written in st.
        Assert.Equal((2, 0.021f), (sign.Transform.LocalScale.X, sign.Object.Get<CanvasGroup>()!.Alpha));
    }

    private SceneObject Put(string path)
    {
        var at = canvas;
        foreach (var name in path.Split('/')) at = at.Find(name) ?? new SceneObject(name, at, rect: true).Transform;
        return at.Object;
    }
}
