/*
 * Publishes the sample game with 85 further files, starts the real program against a local web
 * server and kills it at random moments of its update. After each series of kills one start may
 * finish, and Start then checks the version table, the stored files and the database. Everything
 * lies below one temporary folder that Dispose deletes. The seed is fixed, so contents and pauses
 * are drawn from the same sequence, but where a kill lands still depends on the machine. The test
 * is explicit and runs only when asked for.
 */
using System.Diagnostics;
using System.Text;
using Builder.Publishing;
using CommonLib.zlib;
using Engine;
using Server.game;
using Server.web;
using SQLiteWrapper;
using zub;
using zub.res;
using zub.util;
using static zub.res.VerData;

namespace Client.Tests.start.update;

/// <summary>The real program is killed again and again while it brings its files up to date.</summary>
[Collection("engine")]
public sealed class KilledUpdateTests(ITestOutputHelper output) : IDisposable
{
    private const int Kills = 200;
    /// <summary>
    /// The upper bound of random.Next is exclusive, so a series has 1 to 7 kills. The total is
    /// checked only between series and can therefore end at up to 199 + 7 = 206.
    /// </summary>
    private const int MostKillsBeforeAStart = 8;
    private const int Rows = 5000;

    private readonly string root = Directory.CreateTempSubdirectory("killed").FullName;

    public void Dispose() => Directory.Delete(root, true);

    [Fact(Explicit = true)]
    public async Task The_next_start_ends_with_all_files_whole()
    {
        var random = new Random(11);
        PublishedFile[] news =
        [
            .. Enumerable.Range(0, 60).Select(i => new PublishedFile($"res/news{i}.qpk", ResType.MODEL_INIT, Noise(random, 400_000))),
            .. Enumerable.Range(0, 20).Select(i => new PublishedFile($"lua/news{i}.lua", ResType.LUA, Encoding.ASCII.GetBytes($"return {i}"))),
            .. Enumerable.Range(0, 5).Select(i => new PublishedFile($"data/update/news{i}.db", ResType.DATA_UPDATE, Table("News" + i))),
        ];
        Publish(news);
        await using var web = new WebServices(root + "/published", Deployment.Text("configKey"), new GameServers("", root, new()));
        await web.Start(0);
        var server = "http://127.0.0.1:" + web.Port;

        var timer = Stopwatch.StartNew();
        Start(server, news);
        // The undisturbed run sets the longest pause before a kill. It includes the program's
        // start and the checks, so some kills may come after the update is done.
        var whole = timer.ElapsedMilliseconds;

        var killed = 0;
        while (killed < Kills)
        {
            // The first program of a series starts without data; the following ones go on from
            // what the killed one left.
            Directory.Delete(root + "/data", true);
            for (var i = random.Next(1, MostKillsBeforeAStart); i > 0; i--, killed++)
            {
                using var game = new GameProgram(server, root + "/data");
                // The pause counts from here, so that the kill falls into the update and not into
                // the loading of the program.
                game.WaitFor("onSdkInitReady");
                Thread.Sleep(random.Next((int)whole));
            }
            Start(server, news);
            output.WriteLine($"{killed} kills, all files whole");
        }
    }

    private void Start(string server, PublishedFile[] news)
    {
        // The block ends the program before its files are read.
        using (var game = new GameProgram(server, root + "/data")) game.WaitFor("files up to date");

        var table = VersionTable.ReadFrom(root + "/data/ver.ini")!;
        foreach (var file in news)
        {
            Assert.Equal(ResPos.LOCAL, table[CommonUtil.Md5Sum(file.Path)].pos);
            Assert.Equal(file.Content, File.ReadAllBytes(root + "/data/" + file.StoredName));
        }
        var db = new SQLiteBase(root + "/data/" + StoredName(DownResThread.dbhash), true);
        // A failed check must still close the database, as an open file can keep Dispose from
        // deleting the folder.
        try
        {
            Assert.Equal("ok", Text(db, "pragma integrity_check"));
            // The rows of all five published databases must have arrived in this one, next to the
            // tables the game already had.
            for (var i = 0; i < 5; i++) Assert.Equal(Rows.ToString(), Text(db, "select count(*) from News" + i));
            Assert.NotEqual("0", Text(db, "select count(*) from HeroConfig"));
        }
        finally
        {
            db.CloseDatabase();
        }
    }

    /// <summary>The sample game as it is published, and further files.</summary>
    private void Publish(PublishedFile[] news)
    {
        var published = Path.GetFullPath("../published", Folders.Packaged);
        foreach (var file in Directory.EnumerateFiles(published, "*", SearchOption.AllDirectories)) Write(Path.GetRelativePath(published, file), File.ReadAllBytes(file));
        // Scripts and database updates share one list and one folder, models have the other.
        foreach (var (list, kinds) in new[] { ("res/ver_res", new[] { ResType.MODEL_INIT }), ("db/ver_db", [ResType.LUA, ResType.DATA_UPDATE]) })
        {
            var path = $"{root}/published/{list}";
            var added = news.Where(file => kinds.Contains(file.Kind)).ToArray();
            foreach (var file in added) Write(Path.GetDirectoryName(list) + "/" + file.StoredName, file.Published);
            var old = Encoding.UTF8.GetString(ZlibUtil.Decompress(File.ReadAllBytes(path + ".dat"))!);
            // A list is its records joined by "|" and then compressed. The .info file holds the
            // MD5 of the compressed bytes, so it can only be written after them.
            var dat = ZlibUtil.Compress(Encoding.UTF8.GetBytes(string.Join('|', [old, .. added.Select(file => file.Record)])))!;
            File.WriteAllBytes(path + ".dat", dat);
            File.WriteAllText(path + ".info", CommonUtil.Md5Sum(dat));
        }
    }

    private void Write(string path, byte[] content)
    {
        var file = $"{root}/published/{path}";
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, content);
    }

    private static byte[] Noise(Random random, int length)
    {
        var bytes = new byte[length];
        random.NextBytes(bytes);
        return bytes;
    }

    private byte[] Table(string name)
    {
        var path = $"{root}/{name}";
        var db = new SQLiteBase(path, false);
        // The query counts from 1 to Rows, so the third row is (3, 'note 3').
        db.ExecuteNonQuery($"create table {name}(id, note); with recursive n(i) as (select 1 union all select i + 1 from n where i < {Rows}) insert into {name} select i, 'note ' || i from n");
        // Closed before the file is read, so that its bytes are complete.
        db.CloseDatabase();
        return File.ReadAllBytes(path);
    }

    /// <summary>
    /// Gives the first column of the first row, or "" without rows, so counts are compared as text.
    /// </summary>
    private static string Text(SQLiteBase db, string query)
    {
        using var rows = db.ExecuteQuery(query);
        return rows.Step() ? rows.Value(0).Text : "";
    }
}
