/*
 * Fills a temporary SQLite file through a callback and returns its bytes, so the two Make methods
 * hold only the statements for their tables, while Write owns the file, the connection and the
 * transaction.
 */
using SQLiteWrapper;

namespace Builder.Publishing;

/// <summary>Makes the databases that the client reads.</summary>
internal static class Database
{
    /// <summary>A table a language, named as the client's list of languages says.</summary>
    public static byte[] Make(Translations words) => Write(db =>
    {
        for (var language = 0; language < words.LanguageCount; language++)
        {
            db.ExecuteNonQuery($"create table \"{language}\"(key text primary key, val text)");
            // The first language is the key in all tables, so in table "0" key and value are
            // equal. Translations has already refused repeated keys and lines of another length.
            foreach (var text in words.Texts) db.ExecuteNonQuery($"insert into \"{language}\" values(?, ?)", text[0], text[language]);
        }
    });

    /// <summary>The configuration.</summary>
    public static byte[] Make(IEnumerable<AuthoredTable> tables) => Write(db =>
    {
        foreach (var (table, _, columns, rows) in tables)
        {
            db.ExecuteNonQuery(table.CreateStatement);
            // Columns are named in the order of the text file, which may leave some out. Without
            // rows the statement is built but never run.
            var insert = $"insert into \"{table.Name}\"({string.Join(',', columns.Select(column => $"\"{column.Name}\""))}) values({string.Join(',', columns.Select(_ => '?'))})";
            foreach (var row in rows) db.ExecuteNonQuery(insert, Array.ConvertAll(row, cell => (SqlValue)cell));
        }
    });

    private static byte[] Write(Action<SQLiteBase> fill)
    {
        var path = Path.GetTempFileName();
        var db = new SQLiteBase(path, false);
        try
        {
            db.ExecuteNonQuery("begin");
            fill(db);
            db.ExecuteNonQuery("commit");
            // Closed before reading, so that the bytes are those of a finished database.
            db.CloseDatabase();
            return File.ReadAllBytes(path);
        }
        finally
        {
            // Also reached after a failure, when the file is still open and could not be deleted
            // on Windows.
            db.CloseDatabase();
            File.Delete(path);
        }
    }
}
