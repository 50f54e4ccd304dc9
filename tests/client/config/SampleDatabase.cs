using Engine;
using SQLiteWrapper;
using zub.config;

namespace Client.Tests.config;

/// <summary>A configuration database in a file of its own, with every table of the schema, removed when disposed.</summary>
internal sealed class SampleDatabase : IDisposable
{
    public SampleDatabase(params string[] statements) => Write([.. ConfigTables.All.Select(static table => table.CreateStatement), .. statements]);

    public string Path { get; } = System.IO.Path.Combine(Folders.Data, $"config-{Guid.NewGuid():N}.db");

    public void Write(params ReadOnlySpan<string> statements)
    {
        var file = new SQLiteBase(Path, false);
        file.ExecuteNonQuery("begin");
        foreach (var statement in statements) file.ExecuteNonQuery(statement);
        file.ExecuteNonQuery("commit");
        file.CloseDatabase();
    }

    public void Dispose()
    {
        ConfigAsset.Instance.Dispose();
        File.Delete(Path);
    }
}
