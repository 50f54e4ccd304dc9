/*
 * Takes objects out of a CommonObjectPool and gives them back, to check which object comes out
 * next, what goes back along with it, and when idle objects and templates end. Objects leave
 * through Spawn and return through the PoolGameObject component they carry. Time passes only
 * through Wait, in ticks of half a second. The pool reports the templates it holds and lets go
 * through two callbacks, which the tests collect in a shared list as "+key" and "-key".
 */
using System.Numerics;
using Engine;
using zub.res;

namespace Client.Tests.models;

[Collection("engine")]
public sealed class CommonObjectPoolTests : IDisposable
{
    /// <summary>
    /// In seconds. Idle objects end after a third of it, 5, and a template without objects after
    /// the whole 15.
    /// </summary>
    private const float ReleaseTime = 15;

    private readonly Headless frames = new();
    private readonly List<string> told = [];
    private readonly CommonObjectPool pool;

    public CommonObjectPoolTests()
    {
        pool = new CommonObjectPool("test", ReleaseTime) { OnRefAsset = key => told.Add("+" + key), OnReleaseAsset = key => told.Add("-" + key) };
        pool.AddPrefab("crab", SceneObject.Template("crab"));
    }

    public void Dispose() => frames.Dispose();

    [Fact]
    public void What_came_back_last_goes_out_first_unless_somebody_destroyed_it()
    {
        var (first, second, third) = (Take("crab"), Take("crab"), Take("crab"));
        foreach (var crab in (SceneObject[])[first, second, third]) GiveBack(crab);
        // Given back twice, it may still go out just once, or two users would share one object.
        // With the third destroyed the order is second, first, and then one that is not the
        // second.
        GiveBack(second);
        Life.DestroyNow(third);

        Assert.Same(second, Take("crab"));
        Assert.Same(first, Take("crab"));
        Assert.NotSame(second, Take("crab"));
        Assert.Null(pool.Spawn("unknown", null, null, true));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_hangs_on_an_object_goes_back_with_it_unless_it_belongs_there(bool isShown)
    {
        pool.AddPrefab("claw", SceneObject.Template("claw"));
        var (crab, claw, eye) = (Take("crab"), Take("claw"), Take("claw"));
        claw.Transform.SetParent(crab.Transform);
        eye.Transform.SetParent(crab.Transform);
        // This ties the eye to the crab: it stays a child through the return and comes out again
        // with it, while the claw goes back to its own pool.
        eye.Get<PoolGameObject>()!.autoDispose = false;
        // Hidden objects count too, so the search for what hangs on the crab must not stop at
        // inactive ones.
        crab.SetActive(isShown);
        GiveBack(crab);

        Assert.Equal(crab.Transform, eye.Transform.Parent);
        Assert.NotEqual(crab.Transform, claw.Transform.Parent);
        Assert.Same(claw, Take("claw"));
        Assert.Equal(1, Take("crab").Transform.ChildCount);

        // It belonged to that place, and not to the next.
        GiveBack(eye);
        // The claw is in use, so this takes the eye, which was given back last. Its autoDispose
        // must have been set back on the way, or it would stay on the crab and the count would be
        // 1.
        Take("claw").Transform.SetParent(crab.Transform);
        GiveBack(crab);
        Assert.Equal(0, Take("crab").Transform.ChildCount);
    }

    [Fact]
    public void What_its_template_ties_to_its_place_stays_there_in_every_use()
    {
        var shell = SceneObject.Template("shell");
        shell.Add<PoolGameObject>().autoDispose = false;
        pool.AddPrefab("shell", shell);
        var crab = Take("crab");
        // One round through the pool first, so that the next use shows whether the template's own
        // false survives the reset.
        GiveBack(Take("shell"));
        Take("shell").Transform.SetParent(crab.Transform);
        GiveBack(crab);
        Assert.Equal(1, Take("crab").Transform.ChildCount);
    }

    [Fact]
    public void Tweens_end_with_the_use_for_which_they_were_made()
    {
        var crab = Take("crab");
        var claw = new SceneObject("claw", crab.Transform).Transform;
        var calls = 0;
        crab.Transform.LocalMove(Vector3.One, 1).OnDone(() => calls++);
        new Sequence().Append(claw.Scale(2, 1)).Call(() => calls += 10);
        // Endless, so it can't end by itself; giving the crab back has to stop it and put the claw
        // at its start.
        claw.LocalMoveX(5, 0.2f).Loops(-1, backAndForth: true);
        Wait(1);
        GiveBack(crab);
        // Giving back leaves the finished values in place: the move at its goal and the scale at
        // 2.
        Assert.Equal((Vector3.One, new Vector3(2), 0), (crab.Transform.LocalPosition, claw.LocalScale, claw.LocalPosition.X));

        // New values for the next use. A tween still running would write over them during the
        // wait.
        Take("crab").Transform.LocalPosition = default;
        claw.LocalScale = Vector3.One;
        Wait(2);
        Assert.Equal((Vector3.Zero, Vector3.One, 0), (crab.Transform.LocalPosition, claw.LocalScale, claw.LocalPosition.X));
        // What else belongs to the sequence goes on.
        Assert.Equal(10, calls);
    }

    [Fact]
    public void Unused_objects_end_after_a_third_of_the_time_and_their_template_after_all_of_it()
    {
        var crab = Take("crab");
        // Far longer than the release time, but the crab is in use, and its idle time starts with
        // the return.
        Wait(40);
        GiveBack(crab);
        Wait(4);
        Assert.True(crab.Alive());
        Wait(10);
        Assert.False(crab.Alive());
        // At 14 idle seconds the object is gone while its template is still held.
        Assert.Equal(["+crab"], told);
        Wait(35);
        Assert.Equal(["+crab", "-crab"], told);
        Assert.False(pool.havePrefab("crab"));
    }

    /// <summary>The time that began when the last object went must not run out under a new one.</summary>
    [Fact]
    public void A_template_stays_while_an_object_of_it_lives()
    {
        GiveBack(Take("crab"));
        Wait(22);
        // Has to find the template still there. The 60 seconds after it are four times the release
        // time, which an object in use must outlast.
        var living = Take("crab");
        Wait(60);
        Assert.True(pool.havePrefab("crab"));
        Assert.True(living.Alive());
    }

    [Fact]
    public void Nothing_ends_by_time_while_that_is_switched_off()
    {
        var crab = Take("crab");
        GiveBack(crab);
        pool.canGC = false;
        Wait(100);
        Assert.True(crab.Alive());
        pool.canGC = true;
        // More than the 5 seconds an idle object gets, so the crab ends once the switch is on
        // again.
        Wait(8);
        Assert.False(crab.Alive());
    }

    [Fact]
    public void After_clearing_the_objects_that_were_out_end_when_they_come_back()
    {
        // The key is known from the constructor. A second template under it must not be reported
        // again, as the single "+crab" below shows.
        pool.AddPrefab("crab", SceneObject.Template("crab"));
        var (idle, used) = (Take("crab"), Take("crab"));
        GiveBack(idle);
        // Idle objects end by this, those in use live on until their return.
        pool.Clear();
        Assert.True(used.Alive());
        GiveBack(used);
        Runner.Tick();

        Assert.False(idle.Alive());
        Assert.False(used.Alive());
        Assert.Equal(["+crab", "-crab"], told);
        Assert.Null(pool.Spawn("crab", null, null, true));
    }

    /// <summary>
    /// Works for objects out of a pool, since they carry the component even when their template has
    /// none.
    /// </summary>
    private static void GiveBack(SceneObject obj) => obj.Get<PoolGameObject>()!.Dispose();

    private static void Wait(int seconds)
    {
        for (var i = 0; i < seconds * 2; i++) Runner.Tick(0.5f);
    }

    private SceneObject Take(string key) => pool.Spawn(key, null, null, true)!;
}
