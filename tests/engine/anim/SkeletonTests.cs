/*
 * Checks SkeletonPlayer: the order and number of its events, changing the animation from a
 * listener, and a steady frame without allocations. Player builds a small skeleton in which the
 * animation moves the root bone, and a BoneFollower on the arm makes the result visible as a scene
 * position. Runner.Tick drives the player, and the listeners note what it tells them. The last
 * test uses a fish loaded from the game's content instead.
 */
using System.Numerics;

namespace Engine.Tests.anim;

/// <summary>
/// The base class keeps warnings in Complaints, which the unknown animation is checked against.
/// </summary>
public sealed class SkeletonTests : EngineTest
{
    /// <summary>The animation lasts a second, calls "bite" after a half and "end" at its end; the arm moves one unit a second.</summary>
    [Theory]
    [InlineData(false, 0, 0, "start bite | end completed | ", 1)]
    [InlineData(true, 0, 0, "start bite | end completed | bite end completed", 0.1f)]
    [InlineData(false, 0.6f, 0.6f, "start end completed |  | ", 1)]
    [InlineData(true, 0.2f, 0.6f, "start bite completed | bite completed bite completed | bite completed bite completed", 0.3f)]
    public void An_animation_tells_its_events_once_a_round(bool loop, float from, float to, string expected, float place)
    {
        var told = new List<string>();
        var player = Player();
        player.Started += () => told.Add("start");
        player.User += told.Add;
        player.Completed += () => told.Add("completed");
        // Equal from and to mean that it plays to the end: from 0.6 bite is already past, and only
        // end is told. From 0.2 to 0.6 a round lasts 0.4 s, so 2.1 s are five rounds and 0.1 s,
        // which gives the place 0.3; the end event at 1 is never reached.
        player.Set("move", loop, from, to);
        var frames = new List<string>();
        for (var i = 0; i < 3; i++)
        {
            Runner.Tick(0.7f);
            frames.Add(string.Join(' ', told));
            told.Clear();
        }
        Assert.Equal(expected, string.Join(" | ", frames));
        Assert.Equal(place, player.Transform.Find("follower")!.Position.X, 0.001f);
    }

    [Fact]
    public void A_listener_may_set_the_next_animation_and_an_unknown_one_changes_nothing()
    {
        var player = Player();
        // Move completes at 1 s within the tick of 1.5 s, and rest does not move the root, so x is
        // 0; had move looped on, it would be 0.5.
        player.Completed += () => player.Set("rest", loop: true);
        player.Set("move", loop: true);
        player.Set("dance", loop: true);
        Runner.Tick(1.5f);
        Assert.Equal(0, player.Transform.Find("follower")!.Position.X);
        Assert.Equal("Warning Skeleton \"crane\" has no animation \"dance\".", Assert.Single(Complaints));
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        // A camera is needed for anything to be drawn, and the draw call checked at the end proves
        // that the measured frames did draw the fish.
        new SceneObject("camera").Add<Camera>().Transform.Position = new Vector3(0, 0, -10);
        var fish = Gallery.GameContent.Load<SceneObject>("main/ui/fish", "fish");
        fish.Copy().Get<SkeletonPlayer>()!.Set("bite", loop: true);
        Assert.Equal(0, Garbage.Of(static () => Runner.Ticks(60)));
        Assert.Equal(1, Draw.Stats.DrawCalls);
    }

    private static SkeletonPlayer Player()
    {
        var player = new SceneObject("crane").Add<SkeletonPlayer>();
        player.Data = new SkeletonData
        {
            Name = "crane",
            Bones = [new() { Name = "root" }, new() { Name = "arm", Parent = "root", Place = new Vector2(0, 1) }],
            Animations =
            [
                new()
                {
                    // Only the root has a curve. The arm is its child, so the follower's x shows
                    // that movement is passed down the bones.
                    Name = "move",
                    Length = 1,
                    Bones = [new() { Bone = "root", X = new Curve() }],
                    Events = [new() { Time = 0.5f, Message = "bite" }, new() { Time = 1, Message = "end" }],
                },
                new() { Name = "rest", Length = 1 },
            ],
        };
        var follower = new SceneObject("follower", player.Transform).Add<BoneFollower>();
        (follower.Player, follower.Bone) = (player, "arm");
        return player;
    }
}
