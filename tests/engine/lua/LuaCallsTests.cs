/*
 * Checks how scripts and native code call each other in the interpreter that LuaFixture opens.
 * Scripts use Test.Thing or native objects set as globals, Run joins what they return into one
 * line, and that text is compared. Further tests let errors, endless recursion, endless loops and
 * failing listeners cross between the languages, and then run a small script to show that the
 * interpreter still works. The last test compares allocated bytes to show that a call compiled
 * ahead costs little the first time.
 */
using System.Text;

namespace Engine.Tests.lua;

/// <summary>
/// xUnit runs the classes of one collection one after the other, which the static Runner opened by
/// the fixture needs. It creates the class anew for each test, so globals do not pass from one test
/// to the next.
/// </summary>
[Collection("engine")]
public sealed class LuaCallsTests : LuaFixture
{
    /// <summary>A script and its results; `live`, `special` and `gone` are native objects.</summary>
    private static readonly (string Script, string Results)[] calls =
    [
        ("Test.Thing.Kind(3)", "int 3"),
        ("Test.Thing.Kind(3.5)", "float 3.5"),
        ("Test.Thing.Kind('3')", "string 3"),
        ("Test.Thing.Kind(live)", "thing live"),
        ("Test.Thing.Kind(special)", "special special"),
        ("Test.Thing.Kind(gone)", "thing "),
        ("Test.Thing.Kind(live, 1, nil, 'x', nil)", "rest 1,nil,x,nil"),
        ("Test.Thing.Measure('abc')", "true 6 ABC"),
        ("Test.Thing.Measure('abc', 3)", "true 9 ABC"),
        ("live.Name, live.Width, special.Name", "live 0 special"),
        ("live.Hidden, Test.Thing.Hidden", "nil nil"),
        ("Test.Thing.New('new').Name, Test.Thing.New().Name", "new "),
        ("alive(live), alive(gone), alive(nil), alive({})", "true false false true"),
        ("pcall(live.Resize, live)", "false 'Resize' takes 1 arguments, got 0"),
        ("pcall(live.Resize, live, 1, 2)", "false 'Resize' takes 1 arguments, got 2"),
        ("pcall(live.Resize, 5)", "false 'Resize' must be called with ':' on an object that has it, not on number"),
        ("pcall(live.Resize, 5, 5)", "false 'Resize' must be called with ':' on an object that has it, not on number"),
        ("pcall(gone.Resize, gone, 1)", "false 'Resize' was called on a destroyed Thing"),
        ("pcall(Test.Thing.New, 'a', 'b')", "false invalid arguments to ctor method: Test.Thing.New"),
        ("pcall(function() live.Width = 5 end)", "false chunk:1: Thing has no member 'Width' to write to"),
        ("pcall(Test.Thing.Kind, {})", "false no form of 'Kind' takes (table)"),
        ("pcall(Test.Thing.Break, 'for a reason')", "false for a reason"),
        ("pcall(Test.Thing.Measure, nil)", "false bad argument #1 to 'Measure' (string expected, got nil)"),
        ("pcall(Test.Thing.Join, live, gone)", "false bad argument #2 to 'Join' (Thing expected, got destroyed Thing)"),
        ("pcall(Test.Thing.Lengths, nil, 'a')", "false Object reference not set to an instance of an object."),
        ("pcall(live.Meet, live, nil)", "false bad argument #1 to 'Meet' (Thing expected, got nil)"),
    ];

    [Fact]
    public void The_arguments_choose_the_operation_and_all_results_come_back()
    {
        // This object becomes a global while it lives and is destroyed afterwards, so the scripts
        // hold a reference to a dead object, as the rows about a destroyed Thing need.
        var gone = new Thing("gone");
        State.Set("live", new Thing("live"));
        State.Set("special", new SpecialThing { Name = "special" });
        State.Set("gone", gone);
        Life.DestroyNow(gone);
        // The rows share one interpreter. A failed pcall returns two values, so its row reads
        // 'false', a space and the message.
        foreach (var (script, results) in calls) Assert.Equal(results, Run("return " + script));
    }

    [Fact]
    public void Errors_travel_through_both_languages_with_their_text_and_cause()
    {
        var error = Assert.Throws<LuaError>(() => State.DoString("""
            local function inner() Test.Thing.Break("broken") end
            Test.Thing.Ask(function() inner() end)
            """));
        Assert.Equal("chunk:1: broken", error.Message);
        Assert.Contains("in function 'inner'", error.Traceback);
        Assert.Contains("chunk:2:", error.Traceback);
        // Logs put one behind the other.
        Assert.StartsWith("chunk:1: broken\nstack traceback:\n", error.Message + error.StackTrace);
        // The innermost exception has the bare text, without the position that the LuaError
        // carries.
        Assert.Equal("broken", Root(error).Message);

        static Exception Root(Exception e) => e.InnerException == null ? e : Root(e.InnerException);
    }

    [Fact]
    public void A_script_can_catch_any_number_of_native_errors()
    {
        // Press returns no value, so select('#') gives 0; a returned nil would give 1.
        Assert.Equal("100000 0", Run("""
            local caught = 0
            for i = 1, 100000 do
                if not pcall(Test.Thing.Break, "again") then caught = caught + 1 end
            end
            return caught, select("#", Test.Thing.New():Press(1))
            """));
    }

    /// <summary>
    /// In 'return 1 + again()' the addition is still to be done after the call, so each level keeps
    /// its stack frame. A bare 'return again()' would be a tail call and loop without filling the
    /// stack. The first form nests through native code, as Ask calls the function it is given.
    /// </summary>
    [Theory]
    [InlineData("function again() return Test.Thing.Ask(again) end")]
    [InlineData("function again() thing:Resize(1) return 1 + again() end")]
    [InlineData("thing.Pressed.add(function() end) function again() thing:Press(1) return 1 + again() end")]
    public void Endless_recursion_is_an_error_wherever_it_passes(string script)
    {
        State.Set("thing", new Thing());
        var error = Assert.Throws<LuaError>(() => State.DoString(script + " again()"));
        Assert.Contains("stack overflow", error.Message);
        Assert.Equal("1", Run("return 1"));
    }

    /// <summary>
    /// The second loop catches errors itself, so the limit has to get past its pcall. The third
    /// consists of tail calls, which do not fill the stack, so no overflow would end it.
    /// </summary>
    [Theory]
    [InlineData("while true do end")]
    [InlineData("while true do pcall(function() n = n + 1 end) end")]
    [InlineData("local function f() return f() end f()")]
    [InlineData("coroutine.wrap(function() while true do thing:Resize(1) end end)()")]
    public void For_authors_a_loop_without_end_is_an_error_with_its_line(string loop)
    {
        State.Set("thing", new Thing());
        State.EndLoops(0.2f);
        var error = Assert.Throws<LuaError>(() => State.DoString("local n = 0\n" + loop));
        Assert.Contains("chunk:2: the game has waited 0.2 seconds for this", error.Message);
        Assert.Equal("3", Run("return 1 + 2"));
    }

    /// <summary>Each listener raises the event twice: if every call went on after the error, this would not end.</summary>
    [Fact]
    public void Listeners_that_call_each_other_without_end_are_logged_and_the_rest_goes_on()
    {
        var errors = new List<string>();
        // The delegate is held in a variable so that the same one can be taken off the static Log
        // again.
        LogHandler keep = (text, _, _) => errors.Add(text);
        Log.OnAny += keep;
        State.Set("thing", new Thing());
        Assert.Equal("heard true", Run("""
            local heard
            thing.Pressed.add(function(n) if n > 0 then thing:Press(n) thing:Press(n) end end)
            thing.Pressed.add(function(n) if n == 0 then error("faulty") end end)
            thing.Pressed.add(function(n) if n == 0 then heard = "heard" end end)
            thing:Press(0)
            thing:Press(1)
            return heard, true
            """));
        Log.OnAny -= keep;
        Assert.Contains("faulty", errors[0]);
        // Press(0) fails only in the second listener, so 'faulty' comes first. Press(1) makes the
        // first listener raise the event from within itself until the stack is full.
        Assert.All(errors.Skip(1), static error => Assert.Contains("stack overflow", error));
        Assert.Equal("1", Run("return 1"));
    }

    [Fact]
    public void Events_callbacks_and_coroutines_reach_scripts()
    {
        // The first step presses 3 and yields. The second presses 4, removes the listener, presses
        // 5 unheard and returns 7 from Ask, so heard is {3, 4}. Resuming 'waits' returns false
        // because its yield would have to cross native code, which makes the last value true.
        Assert.Equal("3 4 7 true", Run("""
            local thing, heard = Test.Thing.New(), {}
            local function listener(n) heard[#heard + 1] = n end
            thing.Pressed.add(listener)
            local step = coroutine.wrap(function()
                thing:Press(3)
                coroutine.yield()
                thing:Press(4)
                thing.Pressed.remove(listener)
                thing:Press(5)
                return Test.Thing.Ask(function() return 7 end)
            end)
            step()
            local answer = step()
            -- Native code stands between the wait and its coroutine.
            local waits = coroutine.create(function() Test.Thing.Ask(coroutine.yield) end)
            return heard[1], heard[2], answer, #heard == 2 and not coroutine.resume(waits)
            """));
    }

    [Fact]
    public void The_first_call_of_a_script_does_not_wait_for_the_compiler()
    {
        // A first call to a method of the same shape takes the costs that come only once, which
        // would otherwise count against Unknown.
        BytesOf("return Test.Calls.Warm(1, 'one')");
        CompileCallsOf("local calls = Test.Calls  calls.Known(1, 'one')");
        var unknown = BytesOf("return Test.Calls.Unknown(1, 'one')");
        var known = BytesOf("return Test.Calls.Known(1, 'one')");
        // If the unknown call takes 40000 bytes, the known one has to stay below 10000.
        Assert.True(known < unknown / 4, $"{known} bytes for a known call, {unknown} for an unknown one");

        long BytesOf(string script)
        {
            // The counter covers this thread only, so allocations of other threads do not disturb
            // the comparison.
            var before = GC.GetAllocatedBytesForCurrentThread();
            Assert.Equal("one1", Run(script));
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    /// <summary>
    /// Waits for the compilation to end, as a measurement begun earlier could still find Known
    /// uncompiled. The script is only handed over as bytes and is not run here.
    /// </summary>
    private static void CompileCallsOf(string script) => LuaBindings.CompileAhead([Encoding.UTF8.GetBytes(script)]).Wait();

    /// <summary>Calls that are compiled by this class's tests only.</summary>
    [LuaClass("Test.Calls")]
    public static class Calls
    {
        /// <summary>
        /// The three methods have the same signature and body, so a difference in bytes comes from
        /// what was compiled before the call and not from the work done.
        /// </summary>
        [Lua] public static string Warm(int number, string text) => text + number;

        [Lua] public static string Known(int number, string text) => text + number;

        [Lua] public static string Unknown(int number, string text) => text + number;
    }
}
