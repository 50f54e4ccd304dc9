/*
 * Times two ways to reach records: reading all rows of a table as typed objects against stepping
 * through it with native calls, then finding cached records by id against a dictionary. One
 * temporary database serves both parts. It is filled and closed before the shared reader opens it,
 * and deleted only once that reader is disposed. Both sides take turns in every round, and the
 * quickest of twelve counts, since other work on the machine can only slow a round down.
 */
using System.Diagnostics;
using SQLiteWrapper;
using zub.config;

namespace Bench;

/// <summary>What typed records cost over the bare database.</summary>
internal static class ConfigMeasures
{
    private const int Rows = 100_000;
    private const int LookUps = 10_000_000;

    [Suite("res")]
    public static void TypedRows()
    {
        var path = Path.GetTempFileName();
        var file = new SQLiteBase(path, false);
        var table = ConfigTables.Find(nameof(SoundConfig))!;
        file.ExecuteNonQuery(table.CreateStatement);
        // Ids run from 1 to Rows without a gap, so the look-ups below find a record each time.
        file.ExecuteNonQuery($"with recursive n(i) as (select 1 union all select i + 1 from n where i < {Rows}) "
            + "insert into SoundConfig select i, i % 3, 'sound_' || i, 100, i * 0.5 from n");
        file.CloseDatabase();

        var reader = ConfigAsset.Instance;
        reader.Open(path);
        var (typed, plain) = (double.MaxValue, double.MaxValue);
        for (var round = 0; round < 12; round++)
        {
            typed = Math.Min(typed, Time(() => reader.GetByCond<SoundConfig>("1").Count));
            plain = Math.Min(plain, Time(() => StepPlainly(path)));
        }
        Measure.AtMost("typed_rows/plain_stepping", typed / plain, 1.5);

        // Filling the cache stays outside the timed calls, so that only the look-ups count.
        reader.CacheAll<SoundConfig>();
        var dictionary = Enumerable.Range(1, Rows).ToDictionary(id => id, id => new object());
        var (cached, direct) = (double.MaxValue, double.MaxValue);
        for (var round = 0; round < 12; round++)
        {
            cached = Math.Min(cached, Time(() => CountFound(reader)));
            direct = Math.Min(direct, Time(() => CountFound(dictionary)));
        }
        Measure.AtMost("cached_record/dictionary", cached / direct, 3);
        reader.Dispose();
        File.Delete(path);
    }

    /// <summary>Reads the same columns with the library's own calls into a plain list.</summary>
    private static int StepPlainly(string path)
    {
        // Columns are read by position, in the order of the insert above: two integers, a text, an
        // integer and a real number. A change to the table must be followed here.
        var native = SQLiteBase.sqliteInterface;
        native.Isqlite3_open(path, out var database);
        native.Isqlite3_prepare_v2(database, "select * from SoundConfig"u8, out var rows, out _);
        var all = new List<(int, int, string?, int, double)>();
        while (native.Isqlite3_step(rows) == SQLiteBase.SQL_ROW)
        {
            all.Add((native.Isqlite3_column_int(rows, 0), native.Isqlite3_column_int(rows, 1),
                SQLiteBase.PointerToString(native.Isqlite3_column_text(rows, 2)), native.Isqlite3_column_int(rows, 3),
                native.Isqlite3_column_double(rows, 4)));
        }
        native.Isqlite3_finalize(rows);
        native.Isqlite3_close(database);
        return all.Count;
    }

    private static int CountFound(ConfigAsset reader)
    {
        var found = 0;
        // The remainder keeps ids from 1 to 100,000: 0 gives 1, 99,999 gives 100,000 and 100,000
        // gives 1 again, so each id is asked for a hundred times.
        for (var i = 0; i < LookUps; i++) found += reader.GetById<SoundConfig>(i % Rows + 1) != null ? 1 : 0;
        return found;
    }

    private static int CountFound(Dictionary<int, object> records)
    {
        var found = 0;
        for (var i = 0; i < LookUps; i++) found += records.TryGetValue(i % Rows + 1, out _) ? 1 : 0;
        return found;
    }

    private static double Time(Func<int> work)
    {
        var started = Stopwatch.GetTimestamp();
        GC.KeepAlive(work());
        return Stopwatch.GetElapsedTime(started).TotalMilliseconds;
    }
}
