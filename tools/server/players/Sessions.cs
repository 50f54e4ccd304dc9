using System.Security.Cryptography;
using System.Text.Json;
using Engine;

namespace Server.players;

/// <summary>Sessions of accounts that have signed in; a new one ends the one before. They outlive the server, as a publisher's do.</summary>
internal sealed class Sessions
{
    private readonly Lock changing = new();
    private readonly string path;
    private readonly Dictionary<string, string> open;

    public Sessions(string path)
    {
        this.path = path;
        open = KeptFile.Read<Dictionary<string, string>>(path);
    }

    public string Open(string account)
    {
        var session = RandomNumberGenerator.GetHexString(32, lowercase: true);
        lock (changing)
        {
            open[account] = session;
            Save();
        }
        return session;
    }

    public void Close(string account, string session)
    {
        lock (changing)
        {
            if (!Has(account, session)) return;
            open.Remove(account);
            Save();
        }
    }

    /// <summary>Whether the account has signed in with the publisher, and this is its session.</summary>
    public bool IsOpen(string account, string session)
    {
        lock (changing) return Has(account, session);
    }

    private bool Has(string account, string session) => open.TryGetValue(account, out var current) && current == session;

    private void Save() => WholeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(open));
}
