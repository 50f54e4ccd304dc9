/*
 * Checks sprite pools, the release of idle pooled objects and component singletons. The
 * constructor puts a StepClock behind the static TimerManager2, and Pass moves that clock, the
 * engine's frames and the timers on together, so a minute of idling takes no real minute. Dispose
 * clears the timers and restores the system time for the tests that follow.
 */
using System.Numerics;
using Engine;
using Qelix;
using zub.Common;
using zub.display;
using zub.util;

namespace Client.Tests.core;

[Collection("engine")]
public sealed class PoolTests : System.IDisposable
{
    private readonly Headless frames = new();
    private readonly StepClock clock = new();

    public PoolTests() => TimerManager2.Clock.Source = clock;

    public void Dispose()
    {
        TimerManager2.Reset();
        TimerManager2.Clock.Source = TimeProvider.System;
        frames.Dispose();
    }

    [Fact]
    public void A_sprite_leaves_its_tree_for_its_pool_and_comes_back_as_new()
    {
        var pool = new GameSpritePool<GameSprite>();
        var (ship, sail, flag) = (new GameSprite("ship"), pool.Get(), new GameSprite("flag"));
        var changes = 0;
        ship.OnContentChange = () => changes++;
        ship.SetPos(10, 0, 5);
        ship.addChild(sail).addChild(flag);
        sail.SetPos(1, 2);
        // The flag is at 10 + 1 and 5 + 2, so addChild returns the child it was given and the flag
        // hangs on the sail, not on the ship. SetPos with two numbers sets x and z.
        Assert.Equal((2, new Vector3(11, 0, 7)), (changes, flag.obj.Transform.Position));

        var cloth = sail.obj.Add<MeshRenderer>();
        cloth.Shared = new Material(Shader.Find("Custom/role")!);
        sail.semiTransparent = true;
        sail.Dispose();
        // Disposing twice must be harmless: the sprite has left the ship and the pool still hands
        // it out.
        sail.Dispose();
        Assert.False(ship.contains(sail));
        Assert.Same(sail, pool.Get());
        // Position and transparency were changed above and must be back at their defaults when the
        // sprite is reused.
        Assert.Equal((Vector3.Zero, true, 1f), (sail.Position, sail.visible, cloth.Own!.Float("_Alpha")));
    }

    [Fact]
    public void Idle_objects_are_released_and_shared_ones_wait_for_their_last_user()
    {
        var pool = new CommonPool { gcTm = 60 };
        Shared used = new(), idle = new();
        used.addref();
        pool.add("used", used);
        pool.add("idle", idle);
        Pass(50);
        // The timers are cleared while the pool holds objects. Adding the next object must get the
        // collection going again.
        TimerManager2.Reset();
        pool.add("new", "text");
        Pass(16);
        // At 66 seconds both are older than gcTm, but "used" still has a reference.
        Assert.Equal((false, true), (used.IsDisposed, idle.IsDisposed));
        Assert.NotNull(pool.getData("new"));
        used.release();
        Pass(50);
        Assert.Null(pool.getData("new"));
        // The 60 seconds of a shared object count from its release at 66, so at 116 it is still
        // there and at 136 it is gone. "new" was added at 50 and has gone by 116, although it was
        // looked up at 66: a look-up does not prolong its life.
        Assert.Same(used, pool.getData("used"));
        Pass(20);
        Assert.Null(pool.getData("used"));
    }

    [Fact]
    public void A_component_singleton_is_found_while_it_is_being_created()
    {
        var lamp = Lamp.Instance;
        Assert.Same(lamp, lamp.SeenAtCreation);
        Assert.Equal("__Lamp", lamp.Object.Name);
        lamp.Clear();
        Runner.Tick();
        Assert.NotSame(lamp, Lamp.Instance);
    }

    private void Pass(int seconds)
    {
        for (var i = 0; i < seconds; i++)
        {
            clock.Pass(1000);
            Runner.Tick(1);
            TimerManager2.Tick();
        }
    }

    private sealed class Shared : BaseRefObject
    {
        public bool IsDisposed { get; private set; }

        public override void Dispose() => IsDisposed = true;
    }

    private sealed class Lamp : SingletonMono<Lamp>
    {
        public Lamp? SeenAtCreation { get; private set; }

        protected override void WhenCreated()
        {
            base.WhenCreated();
            // Reading Instance inside the creation must give this very object and not start a
            // second one.
            SeenAtCreation = Instance;
        }
    }
}
