/*
 * Checks three services of DataRepository: telling listeners about changed values, building shake
 * curves from the configuration tables, and carrying the server's clock forward. The clock moves
 * with the engine's ticks, so the tests need a running engine but no real waiting.
 */
using Client.Tests.config;
using Engine;
using zub;

namespace Client.Tests.net;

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
        // Added twice, it hears the first change twice. Each removal takes one away, and the third
        // finds none left and does nothing.
        data.AddDataListener(5, listener);
        data.SetData(5, "a");
        data.RemoveDataListener(5, listener);
        data.SetData(5, "b");
        data.RemoveDataListener(5, listener);
        data.RemoveDataListener(5, listener);
        data.SetData(5, "c");
        Messenger.Broadcast("server.reconnecting");
        Assert.Equal(["5 a ", "5 a ", "5 b a"], log);
        Assert.Equal("c", data.GetData(5));
    }

    [Fact]
    public void A_shake_is_a_curve_of_all_its_keys()
    {
        // Id 7 has the keys (0, 1) and (2, 3) with a row of another id between them, so the curve
        // is 2 at time 1. The lidu 0.6 comes from the last row.
        using var tables = new SampleDatabase(
            "insert into ShakeDataConfig(id, time, value, param1, param2, lidu) values (7, 0, 1, 0, 0, 0.2), (9, 0, 5, 0, 0, 1), (7, 2, 3, 0, 0, 0.6)");
        // No tables are open yet. This null must not be remembered, since the same id is found
        // below.
        Assert.Null(data.GetShakeDic(7));
        zub.config.ConfigAsset.Instance.Open(tables.Path);
        var shake = data.GetShakeDic(7)!;
        Assert.Equal((2, 2f, 0.6f), (shake.curCurve.Count, shake.curCurve.At(1), shake.lidu));
        Assert.Null(data.GetShakeDic(8));
    }

    [Fact]
    public void The_servers_clock_goes_on_with_game_time()
    {
        data.setServerTime(1000);
        // Five ticks of half a second are 2.5 seconds, which makes 1002 in whole seconds.
        Runner.Ticks(5, 0.5f);
        Assert.Equal(1002, new DateTimeOffset(data.getServerTime()).ToUnixTimeSeconds());
    }
}
