using System.Text;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// Compiles calls before scripts make them. The compiler takes a millisecond or two for each, and a dialog that opens for
/// the first time makes dozens in one frame.
/// </summary>
internal static partial class CallsAhead
{
    /// <summary>Every member that has a name which the scripts use after a dot or colon, whatever its class.</summary>
    public static void Compile(IEnumerable<byte[]> scripts)
    {
        var owners = ExposedType.Members().ToLookup(static member => member.Name, static member => member.Type);
        var met = new HashSet<string>();
        foreach (var script in scripts)
        {
            foreach (Match use in MemberUse().Matches(Encoding.UTF8.GetString(script)))
            {
                var name = use.Groups[1].Value;
                if (!met.Add(name)) continue;
                foreach (var type in owners[name])
                {
                    ExposedType.Of(type).Find(name, isStatic: false)?.Compile();
                    ExposedType.Of(type).Find(name, isStatic: true)?.Compile();
                }
            }
        }
    }

    [GeneratedRegex(@"[.:]\s*([A-Za-z_]\w*)")]
    private static partial Regex MemberUse();
}
