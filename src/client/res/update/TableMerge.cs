using SQLiteWrapper;
using zub.util;

namespace zub.res;

/// <summary>
/// Replaces tables of the configuration database by those of a downloaded file. Each table is replaced whole or not
/// at all, whatever fails and whenever the process ends.
/// </summary>
internal static class TableMerge
{
    private const string Source = "db2";

    /// <summary>False when a table could not be replaced; those before it stay replaced.</summary>
    public static bool Merge(SQLiteBase db, string path)
    {
        try
        {
            db.ExecuteNonQuery($"attach database ? as {Source}", path);
            try
            {
                foreach (var (name, sql) in Tables(db)) Replace(db, name, sql);
            }
            finally
            {
                db.ExecuteNonQuery($"detach database {Source}");
            }
            return true;
        }
        catch (SqliteException failure)
        {
            LoggerHelper.Error("update db table error:" + failure.Message, true);
            return false;
        }
    }

    private static List<(string Name, string Sql)> Tables(SQLiteBase db)
    {
        var tables = new List<(string, string)>();
        using var rows = db.ExecuteQuery($"select name,sql from {Source}.sqlite_master where type='table'");
        while (rows.Step())
        {
            var name = rows.Value(0).Text;
            // SQLite keeps tables of its own beside the file's.
            if (name.Length > 0 && !name.StartsWith("sqlite_", StringComparison.OrdinalIgnoreCase)) tables.Add((name, rows.Value(1).Text));
        }
        return tables;
    }

    private static void Replace(SQLiteBase db, string name, string createStatement)
    {
        if (!createStatement.StartsWith("create table", StringComparison.OrdinalIgnoreCase))
        {
            throw new SqliteException($"The table {name} is not made by a plain statement.");
        }
        var quoted = Quote(name);
        db.ExecuteNonQuery("begin");
        try
        {
            db.ExecuteNonQuery("drop table if exists main." + quoted);
            // With a list of values, even an empty one, only a single statement runs.
            db.ExecuteNonQuery(createStatement, values: []);
            db.ExecuteNonQuery($"insert into main.{quoted} select * from {Source}.{quoted}");
            db.ExecuteNonQuery("commit");
        }
        catch (SqliteException)
        {
            db.ExecuteNonQuery("rollback");
            throw;
        }
    }

    private static string Quote(string name) => "\"" + name.Replace("\"", "\"\"") + "\"";
}
