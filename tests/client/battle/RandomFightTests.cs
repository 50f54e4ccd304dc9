namespace Client.Tests.battle;

/// <summary>Scripts do all that they may in a battle, at any moment, whatever has loaded by then.</summary>
[Collection("engine")]
public sealed class RandomFightTests
{
    [Fact]
    public void However_a_fight_goes_it_ends_in_order_and_leaves_nothing() => Play(60);

    [Fact(Explicit = true)]
    public void However_thousands_of_fights_go_they_end_in_order_and_leave_nothing() => Play(2000);

    private static void Play(int fights)
    {
        using var fight = new RandomFight();
        for (var seed = 0; seed < fights / 2; seed++) fight.Play(seed);
        var before = fight.Count();
        for (var seed = fights / 2; seed < fights; seed++) fight.Play(seed);
        Assert.Equal("", fight.Count().Grown(before, 10));
    }
}
