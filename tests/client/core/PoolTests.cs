using Engine;
using Qelix;
using zub.Common;
using zub.util;

namespace Client.Tests.Core;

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
    public void Idle_objects_are_released_and_shared_ones_wait_for_their_last_user()
    {
        var pool = new CommonPool { gcTm = 60 };
        Shared used = new(), idle = new();
        used.addref();
        pool.add("used", used);
        pool.add("idle", idle);
        Pass(50);
        TimerManager2.Reset();
        pool.add("new", "text");
        Pass(16);
        Assert.Equal((false, true), (used.IsDisposed, idle.IsDisposed));
        Assert.NotNull(pool.getData("new"));
        used.release();
        Pass(50);
        Assert.Null(pool.getData("new"));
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
            SeenAtCreation = Instance;
        }
    }
}
