namespace Builder;

/// <summary>The folders of the content's code, and what each may use. What stands above them all, uses all.</summary>
internal static class Rooms
{
    /// <summary>Each folder with those that it may use, and through them theirs.</summary>
    public static readonly IReadOnlyDictionary<string, string[]> Uses = new Dictionary<string, string[]>
    {
        ["sounds"] = [],
        ["shots"] = [],
        ["art"] = [],
        ["models"] = ["art"],
        ["screens"] = ["art"],
        ["effects"] = ["art"],
        ["island"] = ["models", "effects", "shots"],
        ["chart"] = ["island"],
        ["stories"] = ["island", "screens"],
        ["scenes"] = ["screens"],
    };

    /// <summary>All code of the content that a method can reach: its own folder and those below.</summary>
    public static IEnumerable<string> SourcesOf(Delegate method)
    {
        var room = method.Method.DeclaringType?.Namespace?.Split('.') is ["Content", var name, ..] ? name.ToLowerInvariant() : "";
        return Uses.ContainsKey(room)
            ? WithTheirs(room).Distinct().Order(StringComparer.Ordinal).Select(PathOf)
            : Uses.Keys.Select(PathOf).Append("content/Contents.cs");
    }

    private static string PathOf(string room) => "content/" + room;

    private static IEnumerable<string> WithTheirs(string room) => Uses[room].SelectMany(WithTheirs).Prepend(room);
}
