/*
 * Checks that DataRepository passes changes of a key to its listeners and lets the server's time
 * run on with the engine's frames.
 */
using Engine;
using zub;

namespace Client.Tests.Core;

[Collection("engine")]
public sealed class DataRepositoryTests : IDisposable
{
    private readonly Headless frames = new();
    private readonly DataRepository data = new();

    public void Dispose()
    {
        Messenger.Cleanup();
        frames.Dispose();
    }

    [Fact]
    public void Listeners_hear_the_new_and_the_old_value_as_often_as_they_were_added()
    {
        var log = new List<string>();
        DataChangeListener listener = (key, value, old) => log.Add($"{key} {value} {old}");
        data.AddDataListener(5, listener);
        data.AddDataListener(5, listener);
        data.SetData(5, "a");
        data.RemoveDataListener(5, listener);
        data.SetData(5, "b");
        data.RemoveDataListener(5, listener);
        // This removal is one more than the additions and must do nothing.
        data.RemoveDataListener(5, listener);
        data.SetData(5, "c");
        Messenger.Broadcast("server.reconnecting");
        // The first old value is null and prints as nothing; one removal takes away one of the two
        // calls.
        Assert.Equal(["5 a ", "5 a ", "5 b a"], log);
        Assert.Equal("c", data.GetData(5));
    }

    [Fact]
    public void The_servers_clock_goes_on_with_game_time()
    {
        data.setServerTime(1000);
        Runner.Ticks(5, 0.5f);
        // Five frames of 0.5 s make 1002.5, and ToUnixTimeSeconds drops the half.
        Assert.Equal(1002, new DateTimeOffset(data.getServerTime()).ToUnixTimeSeconds());
    }
}
