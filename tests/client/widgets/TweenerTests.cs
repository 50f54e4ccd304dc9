/*
 * Runs MTweener components through fixed time steps and compares the values they write with the
 * expected course. Begin sets a tweener going on an object, the Runner moves it on, and its
 * listener puts something into ends when it is over. That list shows which ends were told, how
 * often and in which order. Sample bypasses the clock and checks the easing alone.
 */
using System.Numerics;
using Engine;
using Gallery;

namespace Client.Tests.widgets;

/// <summary>Tweeners that templates carry, and that code starts.</summary>
[Collection("engine")]
public sealed class TweenerTests : IDisposable
{
    private readonly Headless frames = new();
    private readonly List<object?> ends = [];

    public void Dispose() => frames.Dispose();

    [Fact]
    public void Each_kind_brings_its_value_to_the_end_and_tells_it_once()
    {
        var go = Panel.PutImage(Panel.Open().Transform, null, 0, 0, 100, 100).Object;
        var child = Panel.PutImage(go.Transform, null, 0, 0, 10, 10);
        var target = new SceneObject("target").Transform;
        (target.Position, target.LocalScale) = (new Vector3(3, 4, 5), new Vector3(2));
        var (camera, sound) = (go.Add<Camera>(), go.Add<AudioSource>());
        var turned = MathX.FromEuler(new Vector3(0, 0, 90));
        (MTweener Tweener, Func<object> Value, object End)[] kinds =
        [
            (MTweenAlpha.Begin(go, 1, 0.5f), () => child.Color.A, 0.5f),
            (MTweenHeight.Begin(go.Rect!, 1, 301), () => (int)go.Rect!.Rect.Height, 301),
            (MTweenWidth.Begin(go.Rect!, 1, 201), () => (int)go.Rect!.Rect.Width, 201),
            (MTweenOrthoSize.Begin(go, 1, 9), () => camera.OrthoSize, 9f),
            (MTweenVolume.Begin(go, 1, 0), () => (sound.Volume, sound.Enabled), (0f, false)),
            (MTweenScale.Begin(go, 1, new Vector3(3)), () => go.Transform.LocalScale, new Vector3(3)),
            (MTweenRotation.Begin(go, 1, turned), () => MathF.Round(go.Transform.LocalEuler.Z), 90f),
            (MTweenPosition.Begin(go, 1, new Vector3(7, 8, 0)), () => go.Rect!.anchoredPosition, new Vector2(7, 8)),
            (MTweenTransform.Begin(new SceneObject("follower"), 1, target), () => 0, 0),
        ];
        foreach (var kind in kinds) kind.Tweener.SetFinished(ends.Add, kind.Tweener);
        Runner.Ticks(5, 0.1f);
        // Half of the one second has passed. The last kind is left out because its value is a
        // constant; its position is compared further down.
        Assert.All(kinds[..^1], kind => Assert.NotEqual(kind.End, kind.Value()));
        Assert.Empty(ends);
        Runner.Ticks(10, 0.1f);
        Assert.All(kinds, kind => Assert.Equal(kind.End, kind.Value()));
        Assert.Equal(target.Position, kinds[^1].Tweener.Transform.Position);
        Assert.Equal(kinds.Select(kind => kind.Tweener), ends);
        Assert.All(kinds, kind => Assert.False(kind.Tweener.Enabled));

        // An object keeps one scale tweener, which Begin takes up again. With a duration of 0 the
        // value is there without a tick.
        Assert.Same(kinds[5].Tweener, MTweenScale.Begin(go, 0, Vector3.One));
        Assert.Equal(Vector3.One, go.Transform.LocalScale);
    }

    [Theory]
    [InlineData(MTweener.Style.Once, "0 0 2 4 6 8 10 10 10")]
    [InlineData(MTweener.Style.Loop, "0 0 2 4 6 8 10 2 4")]
    [InlineData(MTweener.Style.PingPong, "0 0 2 4 6 8 10 8 6")]
    public void A_tweener_waits_and_then_ends_begins_again_or_turns_round(MTweener.Style style, string expected)
    {
        var tweener = MTweenPosition.Begin(new SceneObject("it"), 0.5f, new Vector3(10, 0, 0));
        (tweener.style, tweener.delay) = (style, 0.15f);
        var places = new List<float>();
        for (var i = 0; i < 9; i++)
        {
            Runner.Tick(0.1f);
            places.Add(MathF.Round(tweener.Transform.LocalPosition.X));
        }
        Assert.Equal(expected, string.Join(' ', places));
    }

    [Theory]
    [InlineData(MTweener.Method.EaseIn, false, 0.0761f)]
    [InlineData(MTweener.Method.EaseOut, true, 0.6189f)]
    [InlineData(MTweener.Method.EaseInOut, false, 0.0908f)]
    [InlineData(MTweener.Method.EaseInOut, true, 0.0165f)]
    [InlineData(MTweener.Method.BounceIn, false, 0.4727f)]
    [InlineData(MTweener.Method.BounceOut, false, 0.0273f)]
    public void Ways_are_eased(MTweener.Method method, bool isSteeper, float quarter)
    {
        var tweener = new SceneObject("it").Add<MTweenPosition>();
        (tweener.to, tweener.method, tweener.steeperCurves) = (Vector3.UnitX, method, isSteeper);
        // The way leads from 0 to 1 along X, so the position is the eased share itself. EaseIn
        // gives 1 - sin(67.5°) = 0.0761 at a quarter, and EaseInOut 0.25 - 1 / (2π) = 0.0908.
        tweener.Sample(0.25f, false);
        Assert.Equal(quarter, tweener.position.X, 0.0002f);
    }

    [Fact]
    public void A_listener_that_fails_does_not_silence_the_next_end()
    {
        MTweenScale.Begin(new SceneObject("first"), 0.1f, Vector3.One).onFinished = _ => throw new InvalidOperationException("oh");
        // The exception must not come out of the tick either, as it would end the test here.
        Runner.Ticks(4, 0.1f);
        MTweenScale.Begin(new SceneObject("second"), 0.1f, Vector3.One).SetFinished(ends.Add, 2);
        Runner.Ticks(4, 0.1f);
        Assert.Equal([2], ends);
    }
}
