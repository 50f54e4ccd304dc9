namespace SQLiteWrapper;

/// <summary>Walks forward over the rows of one prepared statement, and releases it when disposed.</summary>
public sealed class SQliteDataReader(SQLiteBase db, nint statement) : IDisposable
{
    private int[]? numbers;

    /// <summary>Receives one column of a row.</summary>
    public delegate void OnReadField(string? name, SqlValue val, SQLiteBase.SQLiteDataTypes type);

    public SQLiteBase db { get; } = db;

    public nint statement { get; private set; } = statement;

    public bool Step() => db.Step(statement);

    public void ReadRow(OnReadField cb) => db.ReadRow(statement, cb);

    public SqlValue Value(int column) => SQLiteBase.Value(statement, column);

    /// <summary>
    /// The number that <paramref name="numberOf"/> gives to the name of each column, asked once a statement, so that
    /// the rows need no look-up by name.
    /// </summary>
    public ReadOnlySpan<int> NumberColumns(Func<string, int> numberOf)
    {
        if (numbers != null) return numbers;
        numbers = new int[SQLiteBase.sqliteInterface.Isqlite3_column_count(statement)];
        for (var column = 0; column < numbers.Length; column++)
        {
            var name = SQLiteBase.PointerToString(SQLiteBase.sqliteInterface.Isqlite3_column_name(statement, column));
            numbers[column] = numberOf(name ?? "");
        }
        return numbers;
    }

    public void Dispose()
    {
        if (statement == 0) return;
        db.Dispose(statement);
        statement = 0;
    }
}
