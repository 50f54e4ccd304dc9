/*
 * Checks that the sample game holds back until its host reports InitResult, and that a repeated
 * answer does not begin it again. The nested Game installs a host that never answers by itself, so
 * the test posts each answer.
 */
using Engine;
using zub.sdk;

namespace Client.Tests.start;

/// <summary>The first answer of the publisher's host, which the whole game waits for.</summary>
[Collection("engine")]
public sealed class BootTests
{
    [Fact]
    public void The_game_waits_for_a_silent_host_and_begins_once_however_often_it_answers()
    {
        using var game = new Game();
        Runner.Ticks(300);
        Assert.Equal(("scene1", 0), (Scenes.Active.Name, Games));

        for (var answer = 0; answer < 2; answer++)
        {
            Host.Post("sdkconnector", "InitResult", "{}");
            Runner.Ticks(3);
        }
        Assert.Equal(1, Games);
    }

    /// <summary>
    /// Counts direct children named gameroot under the roots of open scenes and kept objects.
    /// </summary>
    private static int Games => Scenes.Open.SelectMany(static scene => scene.Roots).Concat(Scenes.Kept)
        .Sum(static root => Enumerable.Range(0, root.Transform.ChildCount).Count(i => root.Transform.Child(i).Name == "gameroot"));

    private sealed class Game : SampleGame
    {
        public Game()
            : base(RunMode.NoWindow, 750, 1334)
        {
            Host.Register(AndroidUtil.PlayerClass, AndroidUtil.ActivityField, new SilentHost());
            // Forgetting comes after registering, so that the next lookup meets the silent host.
            AndroidUtil.ForgetActivity();
        }

        protected override void Note(string text, string stack, LogKind kind)
        {
        }
    }

    private sealed class SilentHost
    {
        public void SdkLoaderStart()
        {
        }
    }
}
