using System.Text.RegularExpressions;

namespace Tables;

/// <summary>A column, or a numbered family of columns such as <c>mec1</c> to <c>mec10</c>.</summary>
/// <param name="names">What its cells name: a table or a kind of file; empty for plain values.</param>
internal sealed class Column(string type, string names, string name, int first, int last)
{
    private const int Single = -1;

    public string Type => type;

    public string Names => names;

    public string Name => name;

    public bool IsNumbered => first != Single;

    public int First => first;

    public int Last => last;

    public IEnumerable<string> CellNames =>
        IsNumbered ? Enumerable.Range(first, last - first + 1).Select(number => name + number) : [name];

    /// <param name="kind">The type, and behind a colon what the cells name.</param>
    public static Column Parse(string kind, string text)
    {
        var words = kind.Split(':');
        var (type, names) = (words[0], words.Length > 1 ? words[1] : "");
        var numbered = Regex.Match(text, @"^(\w+)\{(\d+)\.\.(\d+)\}$");
        return numbered.Success
            ? new Column(type, names, numbered.Groups[1].Value, int.Parse(numbered.Groups[2].Value), int.Parse(numbered.Groups[3].Value))
            : new Column(type, names, text, Single, Single);
    }
}

/// <summary>One table of the schema text: its name on a line of its own, its columns indented below. Comments begin with #.</summary>
internal sealed class Table(string name)
{
    public string Name => name;

    public List<Column> Columns { get; } = [];

    public static List<Table> ParseAll(string schema)
    {
        var tables = new List<Table>();
        foreach (var line in schema.Split('\n').Select(line => line.TrimEnd()))
        {
            if (line.Length == 0 || line.TrimStart()[0] == '#') continue;
            if (line[0] != ' ')
            {
                tables.Add(new Table(line));
                continue;
            }
            var words = line.Split([' '], StringSplitOptions.RemoveEmptyEntries);
            tables[tables.Count - 1].Columns.AddRange(words.Skip(1).Select(word => Column.Parse(words[0], word)));
        }
        return tables;
    }
}
