using System.Globalization;
using SQLiteWrapper;
using zub.config;

namespace Builder.Publishing;

/// <summary>
/// Makes the databases that the client reads. The configuration has every table of the schema, filled from the text file of
/// its name. Such a file has the column names in its first line and a row in each further one, separated by tabs.
/// </summary>
internal static class Database
{
    /// <summary>A table a language, named as the client's list of languages says.</summary>
    public static byte[] Make(Translations words) => Write(db =>
    {
        for (var language = 0; language < words.LanguageCount; language++)
        {
            db.ExecuteNonQuery($"create table \"{language}\"(key text primary key, val text)");
            foreach (var text in words.Texts) db.ExecuteNonQuery($"insert into \"{language}\" values(?, ?)", text[0], text[language]);
        }
    });

    public static byte[] Make(Sources sources, string folder, IEnumerable<ConfigTable> tables)
    {
        var known = tables.Select(table => $"{folder}/{table.Name}.tsv").ToHashSet();
        if (sources.Files(folder).FirstOrDefault(file => !known.Contains(file)) is { } stray) throw new ContentException($"{stray}: src/client/config/tables.schema declares no such table");

        return Write(db =>
        {
            foreach (var table in tables)
            {
                db.ExecuteNonQuery(table.CreateStatement);
                var source = $"{folder}/{table.Name}.tsv";
                if (File.Exists(sources.PathOf(source))) Fill(db, table, File.ReadAllLines(sources.PathOf(source)), source);
            }
        });
    }

    private static byte[] Write(Action<SQLiteBase> fill)
    {
        var path = Path.GetTempFileName();
        var db = new SQLiteBase(path, false);
        try
        {
            db.ExecuteNonQuery("begin");
            fill(db);
            db.ExecuteNonQuery("commit");
            db.CloseDatabase();
            return File.ReadAllBytes(path);
        }
        finally
        {
            db.CloseDatabase();
            File.Delete(path);
        }
    }

    private static void Fill(SQLiteBase db, ConfigTable table, string[] lines, string source)
    {
        if (lines.Length == 0) throw new ContentException($"{source}: the first line must name the columns");
        var columns = lines[0].Split('\t');
        if (Array.Find(columns, column => !table.Has(column)) is { } unknown) throw new ContentException($"{source}: {table.Name} has no column {unknown}");
        if (columns.CountBy(column => column).FirstOrDefault(column => column.Value > 1) is { Key: { } twice }) throw new ContentException($"{source}: there are two columns {twice}");
        var insert = $"insert into \"{table.Name}\"({string.Join(',', columns.Select(column => $"\"{column}\""))}) values({string.Join(',', columns.Select(_ => '?'))})";
        for (var i = 1; i < lines.Length; i++)
        {
            var cells = lines[i].Split('\t');
            if (cells.Length != columns.Length) throw new ContentException($"{source}, line {i + 1}: {cells.Length} cells for {columns.Length} columns");
            for (var at = 0; at < cells.Length; at++)
            {
                var type = Array.Find(table.Columns, column => column.Name == columns[at]).Type;
                if (!Fits(cells[at], type)) throw new ContentException($"{source}, line {i + 1}: \"{cells[at]}\" in the column {columns[at]} of type {type}");
            }
            db.ExecuteNonQuery(insert, Array.ConvertAll(cells, cell => (SqlValue)cell));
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
