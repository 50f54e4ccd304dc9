/*
 * Gives a seeded random player 90 seconds in one running game. Rounds of 80 acts each start from
 * home, and after every act the game must hold no error outside the listed ones.
 */
namespace Client.Tests.play;

/// <summary>Whoever does what no other test thinks of still finds the way back.</summary>
public sealed partial class SoakTests
{
    private const double RandomMinutes = 1.5;

    [Theory(Explicit = true)]
    [InlineData(1)]
    [InlineData(2)]
    public void A_player_finds_home_whatever_they_did_and_whatever_broke(int seed)
    {
        using var game = new Game(375, 667) { ExpectedErrors = [.. expectedErrors, "login failed:", "GetAllUrlFail", "no usable configuration", "unusable answer", LatePoint] };
        var player = new RestlessPlayer(game, seed);
        try
        {
            // The clock is read only between rounds, so the last round runs its 80 acts to the end
            // and may pass the 90 seconds.
            for (var end = Environment.TickCount64 + RandomMinutes * 60_000; Environment.TickCount64 < end;)
            {
                player.GoHome();
                for (var act = 0; act < 80; act++)
                {
                    player.Act();
                    Assert.Empty(game.Errors);
                }
            }
        }
        catch (Exception)
        {
            Console.WriteLine($"The last steps of player {seed}:\n{player.Steps}");
            throw;
        }
    }
}
