/*
 * Drives the client's update from its lists of files to the files it stores, with an UpdateRig
 * that stands for the application package, the web services and the player's folder. The
 * constructor fills the rig and calls Release, which gives every test the same packaged state. A
 * test then changes rig.Files, calls Publish to put the change on the web, and calls rig.Update,
 * which runs one start of the client and returns the paths requested during it. An empty result
 * therefore means that nothing was downloaded. The stored files are read back through
 * UpdateRig.Stored, ScriptText and HeroAndIsle. Folders.Data, InitConfig.Offline and
 * UpdateRig.Question are static, so one test can disturb another that runs beside it.
 */
using System.Text;
using Client.Tests.res;
using Engine;
using Server.web;
using SQLiteWrapper;
using zub.res;
using zub.ui.view;
using zub.util;
using static zub.res.VerData;

namespace Client.Tests.start.update;

/// <summary>The client's own check for new files against real web services, from the lists to the files in use.</summary>
[Collection("engine")]
public sealed class UpdateTests : IDisposable
{
    /// <summary>
    /// The first part of a path decides where Served expects the file: Picture starts with "main/"
    /// and comes from /content/ui/, while Script and Tables come from /content/db/.
    /// </summary>
    private const string Picture = "main/ui/sea.qpk";
    private const string Script = "lua/isle.lua";
    private const string Tables = "data/update/hero.db";

    private readonly UpdateRig rig = new();

    /// <summary>
    /// The packaged database holds hero 'old' and isle 8, which HeroAndIsle reads as "old 8".
    /// Release comes after the last Add, so all of these files belong to the package and a first
    /// start has nothing to download.
    /// </summary>
    public UpdateTests()
    {
        rig.Files.Add(Picture, ResType.UI, [1, 2, 3]);
        rig.Files.Add("main/ui/sky.qpk", ResType.UI, [4]);
        rig.Files.Add("res/hero.qpk", ResType.MODEL_INIT, [5]);
        rig.Files.Add(Script, ResType.LUA, "return 1"u8.ToArray());
        rig.Files.Add("data/data.db", ResType.DATA, Database("create table hero(id, name); insert into hero values(1, 'old'); create table isle(id); insert into isle values(8)"));
        rig.Release();
    }

    public void Dispose() => rig.Dispose();

    [Fact]
    public void Only_what_changed_is_fetched_and_used()
    {
        Assert.Empty(rig.Update());
        Assert.Equal("old 8", HeroAndIsle());
        Assert.Empty(rig.Update());

        // Tables holds the table hero only. "new 8" below thus shows that hero was replaced from
        // the update while isle stayed as the packaged database had it.
        rig.Files.Add(Picture, ResType.UI, [9, 9]);
        rig.Files.Add(Script, ResType.LUA, "return 2"u8.ToArray());
        rig.Files.Add(Tables, ResType.DATA_UPDATE, Database("create table hero(id, name); insert into hero values(1, 'new')"));
        rig.Publish();

        // One request for each of the two lists and one for each changed file; the untouched
        // sky.qpk and hero.qpk must not appear. The comparison depends on order, so the expected
        // paths are sorted too.
        Assert.Equal(Sorted(["/content/db/ver_db.dat", "/content/ui/ver_data.dat", .. Served(Tables, Script, Picture)]), rig.Update());
        Assert.Equal([9, 9], UpdateRig.Stored(Picture));
        Assert.Equal("return 2", ScriptText());
        Assert.Equal("new 8", HeroAndIsle());
        Assert.Empty(rig.Update());
    }

    /// <summary>While they are withdrawn, the client goes back to the tables that came with the application.</summary>
    [Fact]
    public void Tables_that_were_withdrawn_for_a_while_come_back()
    {
        // The same bytes are published in the first and third round. The client must therefore
        // apply an update again although it has already seen that very content, because the round
        // between took the tables back to "old 8".
        var news = Database("create table hero(id, name); insert into hero values(1, 'new')");
        rig.Update();
        foreach (var (isPublished, seen) in new[] { (true, "new 8"), (false, "old 8"), (true, "new 8") })
        {
            if (isPublished) rig.Files.Add(Tables, ResType.DATA_UPDATE, news);
            else rig.Files.Remove(Tables);
            rig.Publish();
            rig.Update();
            Assert.Equal(seen, HeroAndIsle());
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Without_a_network_the_first_start_takes_what_came_with_the_application_and_never_waits(bool isDiskBroken)
    {
        // There nobody can make a file.
        if (isDiskBroken) Folders.Data = "/proc/none";
        // The switch is static and outlives this test, so the finally block turns it back even
        // when the update throws or the assertion fails.
        InitConfig.Offline = true;
        try
        {
            Assert.Empty(rig.Update());
        }
        finally
        {
            InitConfig.Offline = false;
        }
        // With the broken disk Folders.Data points to a place where no database could be stored,
        // so there is nothing to open; that case only has to end without a request.
        if (!isDiskBroken) Assert.Equal("old 8", HeroAndIsle());
    }

    /// <summary>Left by a curious player, or by a program that keeps folders alike. Each name stands for a place in the player's folder.</summary>
    [Theory]
    [InlineData("folder", "ver.ini")]
    [InlineData("folder", "ver.ini-journal")]
    [InlineData("folder", "ver_data.dat", "ver_db.info", "ver_db.info.new")]
    [InlineData("folder", "data/data.db", Picture, Script)]
    [InlineData("file", "data/data.db", Picture, Script)]
    [InlineData("alter table ver drop column ck", "ver.ini")]
    [InlineData("alter table ver drop column len", "ver.ini")]
    [InlineData("alter table unpacked drop column md5", "ver.ini")]
    public void What_cannot_be_a_file_of_the_game_makes_way_for_it(string obstacle, params string[] places)
    {
        // The script and the picture are first brought to their published state. "return 2" at the
        // end can then only come from the web, as the packaged script says "return 1".
        rig.Update();
        rig.Files.Add(Picture, ResType.UI, [9, 9]);
        rig.Files.Add(Script, ResType.LUA, "return 2"u8.ToArray());
        rig.Publish();
        rig.Update();
        foreach (var place in places)
        {
            // Names that start with "ver" are used as they stand in the player's folder. Other
            // places are paths of the game, and their files are found under the stored name made
            // from the checksum of the path.
            var path = $"{Folders.Data}/{(place.StartsWith("ver", StringComparison.Ordinal) ? place : StoredName(CommonUtil.Md5Sum(place)))}";
            if (obstacle == "folder")
            {
                File.Delete(path);
                // The folder gets a child, so it isn't empty and can't be removed by a plain
                // delete of an empty folder.
                Directory.CreateDirectory(path + "/notes");
            }
            else if (obstacle == "file")
            {
                // Here the obstacle is one level higher: a file takes the name of the folder in
                // which the stored file has to lie, so that folder can't be made until the file is
                // gone.
                Directory.Delete(Path.GetDirectoryName(path)!, true);
                File.WriteAllText(Path.GetDirectoryName(path)!, "notes");
            }
            else Change(path, obstacle);
        }

        // A picture that no obstacle touches is changed, so the next start has a new list to work
        // through in addition to the damage.
        rig.Files.Add("main/ui/sky.qpk", ResType.UI, [8]);
        rig.Publish();
        rig.Update();

        Assert.Null(UpdateRig.Question);
        Assert.Equal(("old 8", "return 2"), (HeroAndIsle(), ScriptText()));
        Assert.Equal([9, 9], UpdateRig.Stored(Picture));
        Assert.Empty(rig.Update());
    }

    [Fact]
    public void A_script_that_arrives_damaged_is_fetched_again_until_it_is_whole_however_slowly()
    {
        rig.Update();
        rig.Files.Add(Script, ResType.LUA, "return 2"u8.ToArray());
        rig.Publish();
        // A fault with a count of 1 spoils one request for that path. Damaged content, a cut
        // transfer and a slow answer are each met once, and the script still has to arrive without
        // a question to the player.
        rig.Web.Faults.Add(Served(Script)[0], WebFaults.Kind.Damage, 1);
        rig.Web.Faults.Add(Served(Script)[0], WebFaults.Kind.Cut, 1);
        rig.Web.Faults.Add(Served(Script)[0], WebFaults.Kind.Delay, 1, TimeSpan.FromSeconds(1));

        rig.Update();

        Assert.Null(UpdateRig.Question);
        Assert.Equal("return 2", ScriptText());
    }

    [Fact]
    public void The_player_is_asked_when_a_script_never_arrives_and_goes_on_once_it_does()
    {
        rig.Update();
        rig.Files.Add(Script, ResType.LUA, "return 2"u8.ToArray());
        rig.Publish();
        // Without a count the fault lasts until Faults.Clear, so no attempt can succeed.
        rig.Web.Faults.Add(Served(Script)[0], WebFaults.Kind.Damage);

        // Only the script's own path is counted, since the same run also requests the changed
        // list. Nine failed attempts come before the question.
        Assert.Equal(9, rig.Update().Count(path => path == Served(Script)[0]));
        Assert.Equal("更新资源失败，是否重新连接？", UpdateRig.Question!.contentText.text);

        rig.Web.Faults.Clear();
        UpdateRig.Question.OnContinueBtn();
        // No second Update is started: the button makes the waiting start go on, and Stored gives
        // null until the script is there.
        Store.Until(() => UpdateRig.Stored(Script) != null, frameMs: 10);
        Assert.Equal("return 2", ScriptText());
    }

    [Fact]
    public void A_missing_picture_does_not_stop_the_start_and_comes_next_time()
    {
        rig.Update();
        rig.Files.Add(Picture, ResType.UI, [9, 9]);
        rig.Publish();
        rig.Web.Faults.Add(Served(Picture)[0], WebFaults.Kind.Refuse);

        rig.Update();
        Assert.Null(UpdateRig.Question);
        rig.Web.Faults.Clear();

        // The list was already taken in the run before, so the picture alone is requested now.
        Assert.Equal(Served(Picture), rig.Update());
        Assert.Equal([9, 9], UpdateRig.Stored(Picture));
    }

    /// <summary>The game was restarted while somebody waited for a package.</summary>
    [Fact]
    public async Task What_is_on_its_way_already_is_not_fetched_a_second_time()
    {
        rig.Update();
        rig.Files.Add(Picture, ResType.UI, [9, 9]);
        rig.Publish();
        // The refused run leaves the client with the new list but without the picture, which is
        // the state in which the fetch below begins.
        rig.Web.Faults.Add(Served(Picture)[0], WebFaults.Kind.Refuse);
        rig.Update();
        rig.Web.Faults.Clear();
        rig.Web.Faults.Add(Served(Picture)[0], WebFaults.Kind.Delay, 1, TimeSpan.FromSeconds(2));
        // The refused request for the same path is still noted here. Unless it is cleared, the
        // wait below would end before the new request had reached the server.
        rig.Web.Requests.Clear();
        var wanted = UpdateRig.Entry(Picture)!;
        // The task is kept and not awaited yet, so the update has to run while this download is
        // held back for two seconds.
        var fetched = WantedFiles.Fetch(wanted, SilentDownloader.GetUrl(wanted));
        Store.Until(() => rig.Web.Requests.Contains(Served(Picture)[0]));

        // Update returns only requests made during its own run. Nothing is requested, yet the
        // picture is stored when it ends, so the start has waited for the download already under
        // way.
        Assert.Empty(rig.Update());
        Assert.Equal([9, 9], UpdateRig.Stored(Picture));
        Assert.Equal(FetchResult.Fetched, await fetched);
        Assert.Empty(rig.Update());
    }

    /// <summary>Without its checksum nothing tells where a script comes from, a file ends at its length, and ids are names of files.</summary>
    [Theory]
    [InlineData("{0},,8,2")]
    [InlineData("{0},{1},8,2")]
    [InlineData("../../stolen,{1},8,2")]
    [InlineData("{0}/../../stolen,{1},8,2")]
    public void A_hostile_list_brings_no_script_into_the_client(string record)
    {
        rig.Update();
        rig.Files.Add(Script, ResType.LUA, "return 2"u8.ToArray());
        // Records are separated by '|' and their fields by ','. Only records of four fields ending
        // in "2" are rewritten, with {0} for the id and {1} for the checksum; the others pass
        // unchanged.
        rig.PublishList("db/ver_db", list => string.Join('|', list.Split('|').Select(line =>
            line.Split(',') is [var id, var checksum, _, "2"] ? string.Format(record, id, checksum) : line)));

        rig.Update();

        Assert.NotEqual("return 2", ScriptText());
        // The search starts one level above the player's folder, because an id with "../" could
        // lead out of it.
        Assert.Empty(Directory.EnumerateFiles(Path.GetDirectoryName(Folders.Data)!, "*stolen*", SearchOption.AllDirectories));
    }

    /// <summary>Lists may leave out the checksums of data.</summary>
    [Fact]
    public void Data_without_a_checksum_is_taken_as_it_came()
    {
        rig.Files.Add("data/words.db", ResType.DATA, Database("create table words(id)"));
        rig.Files.Add("data/stars.db", ResType.DATA, Database("create table stars(id)"));
        // Ids and lengths stay and only the checksums of records ending in "1" are emptied.
        // ReleaseList puts this list into the package, so the first start must accept the packaged
        // files, and the second must not take them for changed.
        rig.ReleaseList("db/ver_db", list => string.Join('|', list.Split('|').Select(line => line.Split(',') is [var id, _, var length, "1"] ? $"{id},,{length},1" : line)));
        Assert.Empty(rig.Update());
        Assert.Equal("old 8", HeroAndIsle());
        Assert.Empty(rig.Update());
    }

    /// <summary>The application came without it, and it arrives later than they do.</summary>
    [Fact]
    public void Updates_of_tables_wait_for_the_database_that_they_belong_to()
    {
        // Without the packaged copy the database has to come from the web, where it is refused
        // three times. The update of its tables can arrive earlier, and "new 8" needs both: isle
        // from the database and hero from the update.
        File.Delete(Folders.Packaged + "/" + StoredName(DownResThread.dbhash));
        rig.Files.Add(Tables, ResType.DATA_UPDATE, Database("create table hero(id, name); insert into hero values(1, 'new')"));
        rig.Publish();
        rig.Web.Faults.Add(Served("data/data.db")[0], WebFaults.Kind.Refuse, 3);

        rig.Update();
        Assert.Equal("new 8", HeroAndIsle());
    }

    private static string[] Sorted(string[] paths) => [.. paths.Order(StringComparer.Ordinal)];

    /// <summary>The addresses of files on the content bases.</summary>
    private static string[] Served(params string[] paths) => Array.ConvertAll(paths, path =>
        (path.StartsWith("main/", StringComparison.Ordinal) ? "/content/ui/" : "/content/db/") + StoredName(CommonUtil.Md5Sum(path)));

    /// <summary>
    /// A missing script gives an empty text, so a comparison fails with a readable difference.
    /// </summary>
    private static string ScriptText() => Encoding.UTF8.GetString(UpdateRig.Stored(Script) ?? []);

    /// <summary>
    /// Joins each hero with each isle and reads the first row only. If either table is empty there
    /// is no row, and the result is an empty text. The rows are disposed at the end of the try
    /// block, before the database is closed.
    /// </summary>
    private static string HeroAndIsle()
    {
        var db = new SQLiteBase(Folders.Data + "/" + StoredName(DownResThread.dbhash), true);
        try
        {
            using var rows = db.ExecuteQuery("select hero.name || ' ' || isle.id from hero, isle");
            return rows.Step() ? rows.Value(0).Text : "";
        }
        finally
        {
            db.CloseDatabase();
        }
    }

    private static void Change(string database, string statements)
    {
        var db = new SQLiteBase(database, false);
        db.ExecuteNonQuery(statements);
        db.CloseDatabase();
    }

    /// <summary>
    /// SQLite takes the empty temporary file for a new database. Change closes it before the bytes
    /// are read, so the statements are complete in the file.
    /// </summary>
    private static byte[] Database(string statements)
    {
        var path = Path.GetTempFileName();
        Change(path, statements);
        var bytes = File.ReadAllBytes(path);
        File.Delete(path);
        return bytes;
    }
}
