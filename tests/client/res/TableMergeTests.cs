/*
 * Checks that TableMerge.Merge takes the tables of an update file into an open database, or
 * changes nothing and returns false. Each test starts from a new database with the tables hero and
 * victim. Update builds the file to merge, and Row reads the database afterwards; victim is in no
 * valid update, so its row shows whether anything else was touched.
 */
using SQLiteWrapper;
using zub.res;

namespace Client.Tests.res;

public sealed class TableMergeTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("merge").FullName;
    private readonly SQLiteBase database;

    public TableMergeTests()
    {
        database = new SQLiteBase(Path.Combine(folder, "data.db"), false);
        database.ExecuteNonQuery("create table hero(id, name); insert into hero values(1, 'old'); create table victim(a); insert into victim values(1)");
    }

    public void Dispose()
    {
        // Closed first, as some systems refuse to delete a file that is open.
        database.CloseDatabase();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void Tables_are_replaced_whole_with_their_new_columns()
    {
        // "autoincrement" makes SQLite add its own table sqlite_sequence to the file, which Merge
        // has to cope with. The second table has a statement in its name, which would drop victim
        // if it were put into SQL unquoted.
        var update = Update("create table hero(id integer primary key autoincrement, name text, rank int); insert into hero values(2, '灯', 7);"
            + "create table \"odd; drop table victim\"(a); insert into \"odd; drop table victim\" values(3)");

        Assert.True(TableMerge.Merge(database, update));
        Assert.Equal("2,灯,7", Row("select * from hero"));
        Assert.Equal("3", Row("select * from \"odd; drop table victim\""));
        Assert.Equal("1", Row("select * from victim"));
    }

    /// <summary>SQLite opens a file whose stored statement holds more than the table's own.</summary>
    [Theory]
    [InlineData("CREATE TABLE evil(a); DROP TABLE victim")]
    [InlineData("CREATE TABLE victim(a)")]
    [InlineData("DROP TABLE victim")]
    public void A_table_made_by_another_statement_changes_nothing(string statement)
    {
        // The tables are made normally, then the stored text of one is overwritten in
        // sqlite_master. The valid table beside it must not save the merge.
        var update = Update("create table good(a); insert into good values(5); create table evil(a);"
            + $"pragma writable_schema=on; update sqlite_master set sql='{statement}' where name='evil'");

        Assert.False(TableMerge.Merge(database, update));
        Assert.Equal("1", Row("select * from victim"));
        Assert.Equal("1,old", Row("select * from hero"));
        Assert.Equal("0", Row("select count(*) from sqlite_master where name='evil'"));
    }

    [Fact]
    public void A_file_that_is_no_database_is_a_failure_and_the_next_one_still_merges()
    {
        var broken = Path.Combine(folder, "broken.db");
        File.WriteAllText(broken, new string('x', 5000));

        Assert.False(TableMerge.Merge(database, broken));
        // The same connection is used again, so the failure must not leave it in a state that
        // blocks the next merge.
        Assert.True(TableMerge.Merge(database, Update("create table hero(id); insert into hero values(9)")));
        Assert.Equal("9", Row("select * from hero"));
    }

    private string Update(string statements)
    {
        var path = Path.Combine(folder, Guid.NewGuid().ToString("N"));
        var file = new SQLiteBase(path, false);
        file.ExecuteNonQuery(statements);
        // Closed before the path is returned, so that Merge finds a finished file.
        file.CloseDatabase();
        return path;
    }

    /// <summary>
    /// Gives only the first row, its cells joined by commas, and fails when there is none.
    /// </summary>
    private string Row(string query)
    {
        using var rows = database.ExecuteQuery(query);
        Assert.True(rows.Step());
        var cells = new List<string>();
        rows.ReadRow((_, val, _) => cells.Add(val.Text));
        return string.Join(',', cells);
    }
}
