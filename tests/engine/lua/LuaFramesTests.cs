/*
 * Checks what scripts do over time: calls for each frame, timers, and steps that wait. The
 * constructor ties the interpreter to a host object, and the tests then move time on by hand with
 * Runner.Tick and Runner.Ticks. Scripts append letters to the global 'seen', so its text shows
 * both what ran and in which order.
 */
namespace Engine.Tests.lua;

[Collection("engine")]
public sealed class LuaFramesTests : LuaFixture
{
    /// <summary>
    /// C# runs this initializer before the base constructor, so the object is made before the
    /// fixture calls Runner.Open.
    /// </summary>
    private readonly SceneObject host = new("host");

    public LuaFramesTests()
    {
        host.Add<LuaLooper>().State = State;
        State.BridgeSteps(host.Add<Light>());
        State.DoString("seen = ''");
        // This tick passes before a test's script creates its timers, so their times count from
        // the test's own first tick.
        Runner.Tick();
    }

    [Fact]
    public void Frame_calls_and_timers_run_until_they_end_or_are_removed()
    {
        State.DoString("""
            local frames = 0
            function frame()
                frames = frames + 1
                seen = seen .. "f"
                if frames == 3 then EachFrame.remove(frame) end
            end
            local function faulty()
                EachFrame.remove(faulty)
                error("a faulty call ends alone")
            end
            EachFrame.add(faulty)
            EachFrame.add(frame)
            Timer.new(function() seen = seen .. "t" end, 0.25, 2)
            endless = Timer.new(function() seen = seen .. "e" end, 0.375, -1)
            """);
        // With 0.125 seconds a tick, 'frame' runs in ticks 1 to 3, the first timer fires at 0.25
        // and 0.5 and then ends, and the endless one fires at 0.375 and 0.75: ff, t, fe, t, e.
        // These fractions are exact in binary, so no rounding shifts a call.
        Runner.Ticks(6, 0.125f);
        Assert.Equal("fftfete", Run("return seen"));
        Runner.Ticks(4, 0.125f);
        State.DoString("endless:stop()");
        // This second would bring three more calls, at 1.5, 1.875 and 2.25, if the timer still
        // ran.
        Runner.Ticks(8, 0.125f);
        Assert.Equal("fftfetee", Run("return seen"));
    }

    [Theory]
    [InlineData("EachFrame.add(misspelt)", "function")]
    [InlineData("Timer.new(misspelt, 1)", "function")]
    [InlineData("Steps.start(misspelt)", "function")]
    [InlineData("Timer.new(frame, 'soon')", "number")]
    public void A_wrong_argument_is_told_where_the_game_s_script_gives_it(string mistake, string needed)
    {
        var error = Assert.Throws<LuaError>(() => State.DoString($"function frame() end\n{mistake} seen = 'later'"));
        Assert.StartsWith("chunk:2: ", error.Message);
        Assert.Contains(needed, error.Message);
    }

    [Fact]
    public void Steps_wait_for_frames_seconds_and_requests_and_end_with_their_host()
    {
        var request = new Request();
        State.Set("request", request);
        State.DoString("""
            Steps.start(function()
                seen = seen .. "a"
                Steps.frame()
                seen = seen .. "b"
                Steps.wait(0.5)
                seen = seen .. "c"
                Steps.done(request)
                seen = seen .. "d"
                while true do Steps.frame() seen = seen .. "." end
            end)
            """);
        Assert.Equal("a", Run("return seen"));
        Runner.Tick(0.25f);
        Assert.Equal("ab", Run("return seen"));
        Runner.Tick(0.25f);
        Assert.Equal("ab", Run("return seen"));
        Runner.Tick(0.25f);
        Assert.Equal("abc", Run("return seen"));
        // The request is not done yet, so this tick must add nothing. If 'd' came here, the three
        // ticks below would add three dots and not two.
        Runner.Tick();
        request.Done = true;
        // The first tick adds 'd', the other two a dot each.
        Runner.Ticks(3);
        Assert.Equal("abcd..", Run("return seen"));
        Life.Destroy(host);
        Runner.Ticks(3);
        Assert.Equal("abcd..", Run("return seen"));
    }

    public sealed class Light : Component;

    private sealed class Request : IRequest
    {
        public bool Done { get; set; }
    }
}
