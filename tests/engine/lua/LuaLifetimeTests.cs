/*
 * Checks how long objects, callbacks and table handles live when two garbage collectors share
 * them, and what is left of them once the interpreter is closed. Native objects go into scripts
 * through State.Set, and script functions and tables come back as callbacks and handles.
 * CollectAll runs both collectors in turn, since an object held across the border can only go
 * after the other side has let go.
 */
using System.Runtime.CompilerServices;

namespace Engine.Tests.lua;

[Collection("engine")]
public sealed class LuaLifetimeTests : LuaFixture
{
    [Fact]
    public void An_object_pushed_while_its_old_userdata_waits_for_the_collector_keeps_its_new_one()
    {
        var thing = new Thing("kept");
        for (var round = 0; round < 500; round++)
        {
            // The collector stops at another point each time.
            State.Set("thing", thing);
            // A full collection gives each round the same start, and 'stop' leaves only the
            // counted steps to move the collector on. Over 500 rounds the object is thus pushed
            // again at many points of a cycle, also while its old userdata is already found dead.
            State.DoString($"collectgarbage() collectgarbage('stop') thing = nil for i = 1, {round} do collectgarbage('step', 0) end");
            State.Set("thing", thing);
            State.Collect();
            State.Set("again", thing);
            // Equality shows that both globals got the same userdata after the collection, and the
            // name that it still leads to the object.
            Assert.Equal("true kept", Run("return thing == again, thing.Name"));
            State.DoString("thing, again = nil, nil");
        }
    }

    [Fact]
    public void Objects_and_callbacks_are_let_go_when_nobody_holds_them()
    {
        // Clears leftovers first, so that the counts taken next are a fair base.
        CollectAll();
        var (objects, memory) = (State.Objects.Count, State.MemoryKb);
        var references = MakeManyThings();
        CollectAll();
        Assert.Equal(objects, State.Objects.Count);
        Assert.DoesNotContain(references, reference => reference.IsAlive);
        // With 1000 things, the allowance of 100 comes to 0.1 KB each, so even a small leftover
        // for every thing would fail.
        Assert.InRange(State.MemoryKb, 0, memory + 100);
    }

    [Fact]
    public void One_function_gives_equal_callbacks_as_long_as_one_is_held()
    {
        State.DoString("""
            function fn(n) return tostring(n) end
            receiver = {call = function(self, n) return self.prefix .. n end, prefix = "n"}
            Values.Callback = fn
            """);
        // This variable keeps the first callback alive through the collection, which is the
        // condition for the equality below.
        var first = Values.Callback!;
        CollectAll();
        State.DoString("Values.Callback = fn");
        Assert.Equal(first, Values.Callback);

        State.DoString("Values.Callback = bind(receiver.call, receiver)");
        var bound = Values.Callback;
        CollectAll();
        // Calls bind anew, yet the callback has to equal the earlier one, as function and receiver
        // are the same.
        State.DoString("Values.Callback = bind(receiver.call, receiver)");
        Assert.Equal(bound, Values.Callback);
        Assert.Equal("n5", bound!(5));
        Assert.NotEqual(first, bound);
    }

    [Fact]
    public void Handles_of_one_table_are_equal_and_released_on_their_own()
    {
        State.DoString("t = {1, 2, name = 'x'}");
        var first = (LuaTable)State.Get("t")!;
        // Share gives a second handle to the same table, so the two are equal, but each has to be
        // disposed for itself.
        var second = first.Share();
        Assert.Equal(first, second);
        Assert.Equal(first.GetHashCode(), second.GetHashCode());
        first.Dispose();
        Assert.False(first.Alive());
        Assert.Null(first["name"]);
        Assert.Equal("x", second["name"]);
        // The table already holds 1 and 2, so the new one at key 3 makes the length 3.
        second.NewTable(3)["deep"] = true;
        Assert.Equal("3 true", Run("return #t, t[3].deep"));

        // With no queue set, SafeDispose leaves the handle alive; with one, it passes the handle
        // on and the queue disposes it. The queue is static, so it is set back to null for later
        // tests.
        second.SafeDispose();
        Assert.True(second.Alive());
        LuaHandle.ReleaseQueue = handle => handle.Dispose();
        second.SafeDispose();
        LuaHandle.ReleaseQueue = null;
        Assert.False(second.Alive());
    }

    [Fact]
    public void Tables_follow_their_metatables_and_pass_on_errors()
    {
        // Level 0 keeps the position out of the error text, so the message is just 'no bad'.
        // Writing 4 stores 8 with rawset, and since 'y' then exists, reading it does not ask
        // __index.
        var table = (LuaTable)State.DoString("""
            return setmetatable({}, {
                __index = function(_, key) if key == "bad" then error("no " .. key, 0) end return key .. "!" end,
                __newindex = function(t, key, value) rawset(t, key, value * 2) end,
            })
            """)[0]!;
        Assert.Equal("x!", table["x"]);
        Assert.Equal("no bad", Assert.Throws<LuaError>(() => table["bad"]).Message);
        table["y"] = 4;
        Assert.Equal(8.0, table["y"]);
    }

    [Fact]
    public void A_script_can_close_its_own_interpreter()
    {
        // The table and the function are fetched before the interpreter closes, to show that
        // handles that outlive it give null, 0 or nothing and do not throw.
        var table = State.NewTable();
        State.Set("Close", (Action)State.Dispose);
        State.Set("thing", new Thing("ann"));
        var function = State.GetFunction("thing.Press");
        // Close returns into a script that is still running. The pcall swallows an error raised
        // inside it, so the call to Press afterwards has to fail too for the script to end.
        var error = Assert.Throws<LuaError>(() => State.DoString("""
            Close()
            pcall(function() return thing.Name end)
            thing:Press(1)
            """));
        Assert.Contains("the interpreter is closed", error.Message);
        Assert.False(State.IsOpen);
        Assert.False(table.Alive());
        Assert.Null(table["x"]);
        table["x"] = 1;
        Assert.Equal(0, table.Length);
        Assert.Empty(table.Pairs());
        Assert.Null(function!.Call(1));
        Assert.Null(State.Get("thing"));
        Assert.Empty(State.DoString("return 1"));
        Assert.False(State.NewTable().Alive());
        function.Share().Dispose();
        table.Dispose();
        // Disposing again must do no harm, as the fixture also disposes the interpreter after the
        // test.
        State.Dispose();
    }

    [Fact]
    public void Another_thread_is_refused()
    {
        var function = State.GetFunction("print")!;
        Exception? refused = null;
        // The exception is caught on the thread itself, because one that escaped would end the
        // process. Join makes sure that it is stored before it is checked.
        var thread = new Thread(() => refused = Record.Exception(function.Run));
        thread.Start();
        thread.Join();
        Assert.IsType<InvalidOperationException>(refused);
    }

    /// <summary>
    /// Inlined into the test, the local variables could stay reachable during the collection and
    /// keep a thing alive.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private List<WeakReference> MakeManyThings()
    {
        var references = new List<WeakReference>();
        for (var i = 0; i < 1000; i++)
        {
            var thing = new Thing();
            references.Add(new WeakReference(thing));
            State.Set("thing", thing);
            State.DoString("local kept = {} thing.Pressed.add(function() kept[1] = 1 end) thing:Press(1)");
        }
        // The global still holds the last thing, which would otherwise survive.
        State.Set("thing", null);
        return references;
    }
}
