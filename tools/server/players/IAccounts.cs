namespace Server.players;

/// <summary>Knows which accounts have signed in with the publisher.</summary>
internal interface IAccounts
{
    bool IsOpen(string account, string session);
}
