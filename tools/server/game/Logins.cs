using System.Security.Cryptography;

namespace Server.game;

/// <summary>Logins that the login server has granted and the gateway may accept: the latest of each account and zone.</summary>
internal sealed class Logins
{
    private readonly Dictionary<(string Account, string Zone), Login> granted = [];
    private uint lastId;

    public Login Grant(string account, string zone)
    {
        lock (granted)
        {
            return granted[(account, zone)] = new(++lastId, account, zone, RandomNumberGenerator.GetHexString(32));
        }
    }

    public Login? Find(uint id, string account, string zone, string key)
    {
        lock (granted)
        {
            return granted.TryGetValue((account, zone), out var login) && login.Id == id && login.Key == key ? login : null;
        }
    }
}
