using System.Globalization;
using zub.config;

namespace Builder.Publishing;

/// <summary>
/// A table with the rows that its text file gives it. Such a file has the column names in its first line and a row in each
/// further one, separated by tabs.
/// </summary>
internal sealed record AuthoredTable(ConfigTable Table, string Source, ConfigColumn[] Columns, string[][] Rows)
{
    /// <summary>Every table of the schema, each filled from the file of its name. All mistakes are told at once.</summary>
    public static List<AuthoredTable> ReadAll(Sources sources, string folder, IReadOnlyCollection<ConfigTable> tables)
    {
        var mistakes = new List<string>();
        var known = tables.Select(table => $"{folder}/{table.Name}.tsv").ToHashSet();
        mistakes.AddRange(sources.Files(folder).Where(file => !known.Contains(file)).Select(file => ContentException.At(file, "src/client/config/tables.schema declares no such table")));
        List<AuthoredTable> all = [.. tables.Select(table => Read(sources, $"{folder}/{table.Name}.tsv", table, mistakes))];
        return mistakes.Count == 0 ? all : throw new ContentException(mistakes);
    }

    /// <param name="row">Counted from 0.</param>
    public string At(int row, string mistake) => ContentException.At(Source, row + 2, mistake);

    /// <summary>The cells of the column by which others name a row.</summary>
    public IEnumerable<string> Ids => Array.FindIndex(Columns, static column => column.Name == "id") is >= 0 and var at ? Rows.Select(row => row[at]) : [];

    private static AuthoredTable Read(Sources sources, string source, ConfigTable table, List<string> mistakes)
    {
        var lines = sources.Exists(source) ? sources.Lines(source) : null;
        if (lines is []) mistakes.Add(ContentException.At(source, 1, "the first line must name the columns"));
        if (lines is null or []) return new(table, source, [], []);

        var names = lines[0].Split('\t');
        foreach (var unknown in names.Where(name => !table.Has(name))) mistakes.Add(ContentException.At(source, 1, $"{table.Name} has no column {unknown}"));
        foreach (var twice in names.CountBy(name => name).Where(name => name.Value > 1)) mistakes.Add(ContentException.At(source, 1, $"there are two columns {twice.Key}"));

        var columns = Array.ConvertAll(names, name => Array.Find(table.Columns, column => column.Name == name));
        var read = new AuthoredTable(table, source, columns, [.. lines.Skip(1).Select(Sources.Cells)]);
        for (var row = 0; row < read.Rows.Length; row++)
        {
            var cells = read.Rows[row];
            if (cells.Length != columns.Length)
            {
                mistakes.Add(read.At(row, $"{cells.Length} cells for {columns.Length} columns"));
                continue;
            }
            foreach (var cell in cells.Where(cell => cell.Contains('\\'))) mistakes.Add(read.At(row, $"\"{cell}\" holds a backslash; only \"\\n\" is known, for a line break"));
            foreach (var (cell, column) in cells.Zip(columns).Where(pair => pair.Second.Name != null && !Fits(pair.First, pair.Second.Type)))
                mistakes.Add(read.At(row, $"\"{cell}\" in the column {column.Name} of type {column.Type}"));
        }
        if (mistakes.Count == 0) mistakes.AddRange(read.Repeated());
        return read;
    }

    private IEnumerable<string> Repeated()
    {
        var first = new Dictionary<string, int>();
        foreach (var (row, id) in Ids.Index())
        {
            if (!first.TryAdd(id, row)) yield return At(row, $"line {first[id] + 2} has the id {id}, too");
        }
    }

    /// <summary>Whether the client reads the cell as it stands. Empty cells fit every column; a list holds items separated by "|".</summary>
    private static bool Fits(string cell, string type) => cell.Length == 0 || type switch
    {
        "int" => int.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _),
        "float" => float.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number),
        _ when type.EndsWith("[]", StringComparison.Ordinal) => cell.Split('|').All(item => Fits(item, type[..^2])),
        _ => true,
    };
}
