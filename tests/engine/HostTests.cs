/*
 * Checks both directions of the link to the host program. Outgoing calls go through HostClass and
 * HostObject to an object registered with Host.Register, either a real one such as Activity or a
 * HostRecorder that notes calls and returns prepared answers. Incoming messages are posted from
 * another thread with Host.Post and reach a component's methods in the next Runner.Tick. The
 * receiver reports through Probe, and undelivered messages show up in Complaints of the base
 * class.
 */
using Engine.Tests.scene;


namespace Engine.Tests;

/// <summary>Calls to the machine's own program, and its messages to scene objects.</summary>
public sealed class HostTests : EngineTest
{
    [Fact]
    public void A_hosts_methods_are_called_by_name_and_number_of_arguments()
    {
        Host.Register("Test.Activity", "currentActivity", new Activity());
        using var player = new HostClass("Test.Activity");
        using var activity = player.Get<HostObject>("currentActivity")!;
        // Two arguments choose the Add that returns an int, one argument the Add that returns a
        // string.
        Assert.Equal(3, activity.Call<int>("Add", [1, 2]));
        Assert.Equal("1", activity.Call<string>("Add", [1]));
        Assert.Equal([1, 2], activity.Call<byte[]>("Bytes", []));
        Assert.True(activity.Call<HostObject>("Self", [])!.Call<bool>("IsReady", []));
        Assert.Null(player.Get<HostObject>("other"));

        (string Method, object?[] Args, string Reason)[] failures =
            [("Missing", [], "Missing"), ("Add", [1, 2, 3], "Add"), ("Fail", [], "no service"), ("Add", ["x", 1], "Add")];
        // Three arguments fit no Add, and "x" fits the count but not the type. Only for Fail does
        // the reason differ from the method's name: the text of the inner exception must survive
        // in the HostError.
        foreach (var (method, args, reason) in failures)
        {
            var error = Assert.Throws<HostError>(() => activity.Call(method, args));
            Assert.Contains(method, error.Message);
            Assert.Contains(reason, error.Message);
        }
    }

    [Fact]
    public void A_recorder_keeps_calls_and_gives_prepared_answers()
    {
        var recorder = new HostRecorder { Answers = { ["uid"] = "7" } };
        Host.Register("Test.Activity", "recorded", recorder);
        var activity = new HostClass("Test.Activity").Get<HostObject>("recorded")!;
        activity.Call("pay", ["gem", 3]);
        Assert.Equal("7", activity.Call<string>("uid", []));
        // A call without arguments joins to an empty text, hence the space after "uid".
        Assert.Equal(["pay gem,3", "uid "], recorder.Calls.Select(call => call.Method + " " + string.Join(',', call.Args)));
    }

    /// <summary>A message, and what the receiver notes a frame later.</summary>
    [Theory]
    [InlineData("receiver", "Text", "text:x")]
    [InlineData("receiver", "Bare", "bare")]
    [InlineData("receiver", "Both", "both both:x")]
    [InlineData("receiver", "Number", "")]
    [InlineData("receiver", "Hidden", "")]
    [InlineData("missing", "Text", "")]
    [InlineData("inactive", "Text", "")]
    public void A_message_waits_for_the_next_frame_and_finds_public_methods(string to, string method, string told)
    {
        new SceneObject("receiver").Add<Receiver>();
        var inactive = new SceneObject("inactive");
        inactive.Add<Receiver>();
        inactive.SetActive(false);
        var poster = new Thread(() => Host.Post(to, method, "x"));
        poster.Start();
        // Waiting for the thread makes sure that the message is posted, so the empty result below
        // means that it is held back until the tick, not that it is late.
        poster.Join();
        Assert.Equal("", Probe.Told());
        Runner.Tick();
        Assert.Equal(told, Probe.Told());
        // A message that reaches no method must leave exactly one complaint, a delivered one none.
        Assert.Equal(told.Length == 0 ? 1 : 0, Complaints.Count);
    }

    private sealed class Activity
    {
        public int Add(int a, int b) => a + b;

        public string Add(int a) => $"{a}";

        public byte[] Bytes() => [1, 2];

        public Activity Self() => this;

        public bool IsReady() => true;

        public void Fail() => throw new InvalidOperationException("no service");
    }

    private sealed class Receiver : Component
    {
        public void Text(string text) => Probe.Note("text:" + text);

        public void Bare() => Probe.Note("bare");

        public void Both() => Probe.Note("both");

        /// <summary>
        /// One message calls both overloads, the one without a parameter first.
        /// </summary>
        public void Both(string text) => Probe.Note("both:" + text);

        /// <summary>
        /// Public, but its parameter is not a string, so a posted text does not reach it.
        /// </summary>
        public void Number(int number) => Probe.Note("number" + number);

        private void Hidden() => Probe.Note("hidden");
    }
}
