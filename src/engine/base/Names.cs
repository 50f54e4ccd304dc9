using System.Text;

namespace Engine;

/// <summary>Numbers that stand for names, the same in every process.</summary>
public static class Names
{
    /// <summary>From 1 to 2^31 − 1.</summary>
    public static int Hash(string text)
    {
        var hash = 2166136261u;
        foreach (var part in Encoding.UTF8.GetBytes(text)) hash = (hash ^ part) * 16777619;
        hash &= int.MaxValue;
        return hash == 0 ? 1 : (int)hash;
    }
}
