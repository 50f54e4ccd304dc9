/*
 * Covers the list of package versions: how VerData reads a record, how VersionList refuses
 * oversized data, and how VersionTable stores entries. Tests of the table write through one
 * instance, dispose it and read the file again with ReadFrom, so they see what reached the disk
 * and not what was in memory.
 */
using CommonLib.zlib;
using SQLiteWrapper;
using zub.res;
using static zub.res.VerData;

namespace Client.Tests.res;

public sealed class VersionTableTests : IDisposable
{
    private const string Id = "266ec3e9b2464cc1a7af30c190ccb9fb";

    private readonly string path = Path.GetTempFileName();

    public void Dispose() => File.Delete(path);

    [Theory]
    [InlineData(Id + ",ab,12,3", "ab 12 UI 0")]
    [InlineData(Id + ",,x,2,9", " 0 LUA 9")]
    [InlineData(Id + ",ab,12", null)]
    [InlineData(Id + ",ab,12,3,4,5", null)]
    [InlineData("../../../../../etc/passwd-abcdef0,ab,12,3", null)]
    [InlineData("", null)]
    public void A_record_has_four_or_five_fields_and_an_id_that_is_safe_in_a_path(string record, string? expected)
    {
        // In the second case the empty field stays an empty ck, "x" counts as length 0, 2 is LUA
        // and the fifth field is priority 9. With four fields the priority is 0.
        var entry = new VerData();
        Assert.Equal(expected != null, entry.FromStr(record));
        if (expected == null) return;
        Assert.Equal(expected, $"{entry.ck} {entry.len} {entry.tp} {entry.priority}");
        Assert.Equal("2/" + Id, entry.GetFileName());
    }

    /// <summary>It would take gigabytes to read.</summary>
    [Fact]
    public void A_small_list_that_unpacks_to_a_huge_one_is_refused() =>
        Assert.Throws<InvalidDataException>(static () => VersionList.walkVerData(ZlibUtil.Compress(new byte[20_000_000])!, static _ => { }));

    [Fact]
    public void Written_entries_are_there_again_and_rolled_back_ones_are_not()
    {
        using (var table = new VersionTable(path))
        {
            // The quote in ck must survive being stored. The next call has the same id and
            // replaces this entry, hence the single one at the end.
            table.updateVerDb(new VerData { id = Id, ck = "a'b", tp = ResType.LUA, pos = ResPos.REMOTE_DB, len = 5 });
            table.updateVerDb(new VerData { id = Id, ck = "new", tp = ResType.LUA, pos = ResPos.LOCAL, len = 6 });

            table.beginTrans();
            table.updateVerDb(new VerData { id = Id, ck = "lost" });
            table.Rollback();
            // Rollback has to restore the entries in memory as well as those in the file.
            Assert.Equal("new", table.dbVer[Id].ck);

            // Left open on purpose: disposing the table must drop the unfinished transaction.
            table.beginTrans();
            table.updateVerDb(new VerData { id = Id, ck = "lost" });
        }

        var entry = Assert.Single(VersionTable.ReadFrom(path)!).Value;
        Assert.Equal(("new", ResType.LUA, ResPos.LOCAL, 6), (entry.ck, entry.tp, entry.pos, entry.len));
    }

    /// <summary>The player closes the window during the check for new files.</summary>
    [Fact]
    public async Task Closing_the_table_ends_a_worker_that_writes_into_it()
    {
        for (var i = 0; i < 50; i++)
        {
            var table = new VersionTable(path);
            var writes = 0;
            var worker = Task.Run(() =>
            {
                table.beginTrans();
                for (; ; writes++) table.updateVerDb(new VerData { id = Id });
            }, TestContext.Current.CancellationToken);
            // Waits for one more write in each round, so that the table is closed at varying
            // moments of the worker's loop.
            SpinWait.SpinUntil(() => Volatile.Read(ref writes) > i);
            table.Dispose();
            // The loop has no end of its own; only the exception from the closed table stops the
            // worker.
            await Assert.ThrowsAsync<SqliteException>(() => worker);
        }
        // No round finished its transaction, so none of the many writes may remain.
        Assert.Empty(VersionTable.ReadFrom(path)!);
    }
}
