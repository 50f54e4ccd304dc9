/*
 * Checks two sources of ids: IdGenerater, which packs a second, a process number and a counter
 * into a long, and the static IDGenerator, which hands out numbers and takes them back.
 */
using Qelix;
using zub.util;

namespace Client.Tests.core;

[Collection("engine")]
public sealed class IdTests
{
    [Fact]
    public void Time_ids_rise_and_borrow_from_the_next_second_when_one_is_full()
    {
        var clock = new StepClock();
        var ids = new IdGenerater(clock);
        var second = new IdStruct(ids.GenerateId()).Time;
        Assert.Equal(new IdStruct(second, 1, 2), new IdStruct(ids.GenerateId()));
        for (var i = 3; i < ushort.MaxValue; i++) ids.GenerateId();
        // The counter ends at 65534, so the next id takes the following second though the clock
        // stands still.
        Assert.Equal(new IdStruct(second + 1, 1, 0), new IdStruct(ids.GenerateId()));
        clock.Pass(1000);
        // The clock has now reached the borrowed second, so its counter goes on at 1.
        Assert.Equal(new IdStruct(second + 1, 1, 1), new IdStruct(ids.GenerateId()));
        clock.Pass(1000);
        Assert.Equal(new IdStruct(second + 2, 1, 0), new IdStruct(ids.GenerateId()));
        // 5 * 2^34 + 1 * 2^16 + 7.
        Assert.Equal(85_899_411_463, new IdStruct(5, 1, 7).ToLong());
    }

    [Fact]
    public void An_id_that_was_handed_back_comes_again_in_its_turn()
    {
        var first = IDGenerator.Dequeue();
        Assert.True(first >= 10000);
        IDGenerator.Enqueue(first);
        var next = Enumerable.Range(0, 40).Select(_ => IDGenerator.Dequeue()).ToList();
        Assert.Single(next, first);
        Assert.Equal(next.Count, next.Distinct().Count());
    }
}
