using Builder.Publishing;

namespace Builder;

/// <summary>Holds tables, packages and scripts against each other: what a cell names, as the schema tells, or a package, must be there.</summary>
/// <param name="files">Packages by tree and name, the assets of the tree "main" by their file names, scripts, and languages.</param>
internal sealed class References(IReadOnlyCollection<AuthoredTable> tables, IEnumerable<string> files, IEnumerable<Need>? needs = null)
{
    /// <summary>The schema's words for files. Every other word is a table, whose ids are meant.</summary>
    private static readonly Dictionary<string, string> kinds = new()
    {
        ["model"] = "res/role/{0}.qpk",
        ["effect"] = "res/fx/{0}.qpk",
        ["sound"] = "res/sound/{0}.qpk",
        ["scene"] = "res/scene/{0}.qpk",
        ["picture"] = "{0}.png",
        ["template"] = "{0}.prefab",
        ["shot"] = "camera_{0}.prefab",
        ["package"] = "main/{0}",
        ["script"] = "lua/{0}.lua",
        ["dialog"] = "lua/Jaxo/ctrl/{0}Ctrl.lua",
        ["language"] = "language/{0}",
        // Named only by a story that lacks it.
        ["speech in"] = "",
    };

    private readonly HashSet<string> files = [.. files];

    private readonly Dictionary<string, HashSet<string>> ids = tables.ToDictionary(table => table.Table.Name, table => table.Ids.ToHashSet());

    public IEnumerable<string> Mistakes() =>
        MistakesOfTables().Concat(from need in needs ?? [] where !IsThere(need.Kind, need.Name) select $"{need.Place}: error : there is no {need.Kind} {need.Name}");

    private IEnumerable<string> MistakesOfTables() =>
        from table in tables
        from column in table.Columns.Index()
        where column.Item.Names.Length > 0
        from row in table.Rows.Index()
        from named in row.Item[column.Index].Split('|')
        where named is not ("" or "0") && !IsThere(column.Item.Names, named)
        select table.At(row.Index, $"{column.Item.Name}: there is no {column.Item.Names} {named}");

    /// <summary>Where tables could not be read, that is told instead.</summary>
    private bool IsThere(string kind, string named) =>
        kinds.TryGetValue(kind, out var file) ? files.Contains(string.Format(null, file, named)) : tables.Count == 0 || (ids.GetValueOrDefault(kind)?.Contains(named) ?? false);
}
