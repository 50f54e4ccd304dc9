namespace Server.post;

/// <summary>A letter that a player has received.</summary>
/// <param name="Kind">What it says, as its place in <see cref="LetterText.All"/>.</param>
internal sealed record Letter(uint Id, int Kind, DateTime SentAt)
{
    public DateTime? ReadAt { get; init; }

    /// <summary>When the player took what came with it.</summary>
    public DateTime? TakenAt { get; init; }

    /// <summary>Those that wait for everybody who comes to the isles.</summary>
    public static IReadOnlyList<Letter> First() => [.. Enumerable.Range(0, LetterText.All.Count).Select(kind => new Letter((uint)kind + 1, kind, DateTime.UtcNow))];
}
