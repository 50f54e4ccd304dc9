using System.Collections.Concurrent;
using System.Security.Cryptography;

namespace Server.players;

/// <summary>Sessions of accounts that have signed in since the server started; a new one ends the one before.</summary>
internal sealed class Sessions : IAccounts
{
    private readonly ConcurrentDictionary<string, string> open = new();

    public string Open(string account) => open[account] = RandomNumberGenerator.GetHexString(32, lowercase: true);

    public void Close(string account, string session) => open.TryRemove(KeyValuePair.Create(account, session));

    public bool IsOpen(string account, string session) => open.TryGetValue(account, out var current) && current == session;
}
