/*
 * Checks the static Messenger, which carries named events to C# listeners and to scripts.
 * Broadcast asks luaCallback first and then runs the listeners as one chain, Tell reaches each
 * listener for itself, RequireValue brings back a value, and LuaBroadcast takes the loose numbers
 * of a script. Listeners outlive a case, so Dispose cleans up both messengers; most cases write
 * calls to a log and compare the order.
 */
using Engine;
using Teskor;
using zub;

namespace Client.Tests.core;

[Collection("engine")]
public sealed class MessengerTests : IDisposable
{
    private readonly List<string> log = [];

    public void Dispose()
    {
        LuaMessenger.Cleanup();
        Messenger.Cleanup();
    }

    [Fact]
    public void A_handler_stands_once_in_the_chain_at_the_place_of_its_last_adding()
    {
        Callback a = () => log.Add("a"), b = () => log.Add("b");
        Messenger.AddListener("x", a);
        Messenger.AddListener("x", b);
        // Adding a again moves it behind b instead of doubling it, so the first broadcast gives b,
        // a.
        Messenger.AddListener("x", a);
        Messenger.Broadcast("x");
        Messenger.RemoveListener("x", b);
        // Removing a listener that has already gone does nothing.
        Messenger.RemoveListener("x", b);
        Messenger.Broadcast("x");
        Assert.Equal(["b", "a", "a"], log);
    }

    [Fact]
    public void Another_signature_is_refused_until_the_last_listener_has_gone()
    {
        Callback<int> number = n => log.Add(n.ToString());
        Callback<string> text = log.Add;
        Messenger.AddListener("x", number);
        Assert.Throws<Messenger.ListenerException>(() => Messenger.AddListener("x", text));
        Assert.Throws<Messenger.ListenerException>(() => Messenger.RemoveListener("x", text));
        Assert.Throws<Messenger.BroadcastException>(() => Messenger.RequireValue("x", 1));
        // A broadcast whose argument type does not fit, uint for int, is dropped without an
        // exception, unlike the calls above.
        Messenger.Broadcast("x", 1u);
        Messenger.Broadcast("x", 1);
        Messenger.RemoveListener("x", number);
        // With its last listener gone the event has no signature, so a text listener may now come.
        Messenger.AddListener("x", text);
        Messenger.Broadcast("x", "two");
        Assert.Equal(["1", "two"], log);
    }

    [Theory]
    [InlineData(null, true)]
    [InlineData(false, false)]
    [InlineData(0.0, false)]
    public void Any_answer_of_the_scripts_ends_an_event(object? answer, bool reachesListeners)
    {
        Messenger.luaCallback = (name, args) =>
        {
            log.Add(name + args.Length);
            // Only null lets the event go on to the listeners; false and 0.0 count as answers and
            // end it.
            return answer;
        };
        Messenger.AddListener<int, string>("x", (n, s) => log.Add(s + n));
        Messenger.Broadcast("x", 5, "native");
        Assert.Equal(reachesListeners ? ["x2", "native5"] : ["x2"], log);
    }

    [Fact]
    public void A_failing_listener_stops_those_behind_it_but_not_the_broadcaster()
    {
        Messenger.AddListener("x", () => log.Add("before"));
        Messenger.AddListener("x", () => throw new InvalidOperationException());
        Messenger.AddListener("x", () => log.Add("behind"));
        // The exception stays inside Broadcast, but it breaks the chain, so the third listener is
        // not called.
        Messenger.Broadcast("x");
        Assert.Equal(["before"], log);
    }

    [Fact]
    public void Who_tells_an_event_goes_on_and_is_heard_by_all_whichever_listener_fails()
    {
        using var scripts = new LuaState(new LuaReader());
        scripts.Register();
        // The scripts must be registered and started before they can add listeners of their own.
        scripts.Start();
        Messenger.AddListener<string>("x", _ => throw new InvalidOperationException());
        Messenger.AddListener<string>("x", log.Add);
        scripts.DoString("""
            Teskor.LuaMessenger.AddListener('x', function() error('bad script') end)
            Teskor.LuaMessenger.AddListener('x', function(text) heard = text end)
            """);
        // Unlike Broadcast, Tell goes on behind a failing listener, among the C# ones and among
        // those of the scripts.
        Messenger.Tell("x", "hello");
        Assert.Equal("hello", scripts.DoString("return heard")[0]);
        Assert.Equal(["hello"], log);
    }

    [Fact]
    public void Who_comes_or_goes_during_an_event_does_so_for_the_next_one()
    {
        Callback late = () => log.Add("late"), leaving = () => log.Add("leaving");
        Callback first = () =>
        {
            log.Add("first");
            Messenger.AddListener("x", late);
            Messenger.RemoveListener("x", leaving);
        };
        Messenger.AddListener("x", first);
        Messenger.AddListener("x", leaving);
        Messenger.Broadcast("x");
        Messenger.Broadcast("x");
        // A running broadcast keeps the chain it began with: leaving is still called in the first
        // round and late only in the second.
        Assert.Equal(["first", "leaving", "first", "late"], log);
    }

    [Fact]
    public void A_request_gets_the_last_listeners_value()
    {
        Assert.Null(Messenger.RequireValue("x", 2));
        Messenger.AddReturnListener<int>("x", n => n + 1);
        Messenger.AddReturnListener<int>("x", n => n * 10);
        // Both listeners run with 2, but the 3 of the first is lost and 2 * 10 comes back.
        Assert.Equal(20, Messenger.RequireValue("x", 2));
        Messenger.luaCallback = (_, _) => "scripts";
        // An answer from the scripts takes the place of the listeners' value.
        Assert.Equal("scripts", Messenger.RequireValue("x", 2));
    }

    [Fact]
    public void Numbers_of_a_script_reach_listeners_of_every_numeric_type()
    {
        Messenger.luaCallback = (name, _) =>
        {
            log.Add("scripts");
            return true;
        };
        Messenger.AddListener<int, float>("x", (whole, part) => log.Add($"{whole} {part}"));
        // Script numbers arrive as doubles, and 7.0 is turned into the listener's int because it
        // is whole.
        Messenger.LuaBroadcast("x", [7.0, 0.5]);
        // 7.5 is not cut to 7, and below a missing argument is not filled in; neither call reaches
        // the listener or throws.
        Messenger.LuaBroadcast("x", [7.5, 0.5]);
        Messenger.LuaBroadcast("x", [7.0]);
        Messenger.LuaBroadcast("nobody", [1.0]);
        Assert.Equal(["7 0.5", "scripts"], log);
    }

    [Fact]
    public void Permanent_events_keep_their_listeners()
    {
        // The mark outlives Cleanup, and with it the listener, so the name should stay out of
        // other cases.
        Messenger.MarkAsPermanent("kept");
        Messenger.AddListener("kept", () => log.Add("kept"));
        Messenger.AddListener("gone", () => log.Add("gone"));
        Messenger.Cleanup();
        Messenger.Broadcast("kept");
        Messenger.Broadcast("gone");
        Assert.Equal(["kept"], log);
    }
}
