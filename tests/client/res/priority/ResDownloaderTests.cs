/*
 * Checks the order, the extent and the failures of model downloads against the rig's web server.
 * The constructor publishes twelve small models and runs an update, after which the client has
 * entries for them but not their contents. Tests queue their items before they call Start, so that
 * the order is settled before the first request goes out.
 */
using System.Text;
using Client.Tests.start.update;
using Engine;
using zub.game.model;
using zub.res;
using static zub.res.VerData;

namespace Client.Tests.res.priority;

[Collection("engine")]
public sealed class ResDownloaderTests : IDisposable
{
    private readonly UpdateRig rig = new();
    private readonly ResDownloader downloader = new();

    public ResDownloaderTests()
    {
        for (var i = 0; i < 12; i++) rig.Files.Add($"res/role/{i}.qpk", ResType.MODEL_DOWN, Encoding.ASCII.GetBytes("model " + i));
        rig.Release();
        rig.Update();
        // Whatever the update requested is dropped, because the tests count and order the
        // downloader's requests alone.
        rig.Web.Requests.Clear();
    }

    public void Dispose()
    {
        downloader.Stop();
        rig.Dispose();
    }

    [Fact]
    public void What_matters_more_comes_first_behind_what_was_next_already()
    {
        var five = downloader.Load(Model(5), 5);
        var one = downloader.Load(Model(1), 1);
        var three = downloader.Load(Model(3), 2);
        Assert.Same(one, downloader.Load(Model(1), 1));
        Assert.NotSame(three, downloader.Load(Model(3), 3));
        downloader.Load(Model(9), 9);
        downloader.Start();

        Wait(one);
        Assert.True(five.isDone);
        Assert.False(three.isDone);
        // Model 5 was queued first and keeps its place, although 9 has the higher priority; 3 and
        // 1 follow by priority. Model 3 is fetched once, for the item that replaced the one of
        // priority 2.
        Assert.Equal([5, 9, 3, 1], rig.Web.Requests.Select(path => Enumerable.Range(0, 12).Single(i => path.EndsWith(Model(i).id, StringComparison.Ordinal))));
    }

    [Fact]
    public void All_models_that_are_left_are_fetched_and_noted()
    {
        downloader.DownAll();
        downloader.DownAll();
        downloader.Start();
        Store.Until(() => Enumerable.Range(0, 12).All(i => Model(i).pos == ResPos.LOCAL));
        Assert.Equal(12, rig.Web.Requests.Count);
        Assert.Equal("model 7"u8.ToArray(), UpdateRig.Stored("res/role/7.qpk"));
    }

    /// <summary>The first bytes differ from the server's, which tells where the file's beginning comes from.</summary>
    [Theory]
    [InlineData("XXX", true, "XXXel 2")]
    [InlineData("XXX", false, "model 2")]
    [InlineData("too long", true, "model 2")]
    public void An_interrupted_file_goes_on_where_it_stopped_when_the_server_can(string part, bool serverCan, string result)
    {
        using var simple = new WebPeer();
        var model = Model(2);
        simple.Files["/" + model.GetFileName()] = "model 2"u8.ToArray();
        if (!serverCan) GameConfig.resBaseUrl = simple.Url.TrimEnd('/');
        model.ck = "";
        var file = Folders.Data + "/" + model.GetFileName();
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // Of "XXX" three bytes are kept and the server adds "el 2", which gives "XXXel 2". "too
        // long" has eight bytes where the file has seven, so the download starts afresh, as it
        // does when the server sends only whole files.
        File.WriteAllText(file + ".tmp", part);

        var item = downloader.Load(model, 0);
        downloader.Start();
        Wait(item);
        Assert.False(item.isError);
        Assert.Equal(result, File.ReadAllText(file));
    }

    [Fact]
    public void What_is_damaged_or_here_already_ends_as_failed()
    {
        rig.Web.Faults.Add(Model(4).id, Server.web.WebFaults.Kind.Damage);
        var here = Model(5);
        here.pos = ResPos.ORIG;
        var items = new[] { downloader.Load(Model(4), 0), downloader.Load(here, 0) };
        downloader.Start();
        foreach (var item in items) Wait(item);
        Assert.All(items, item => Assert.True(item.isError));
        // The one request is for the damaged model; the one marked as present fails without asking
        // the server.
        Assert.Single(rig.Web.Requests);
        Assert.Equal(ResPos.REMOTE_RES, Model(4).pos);
    }

    private static VerData Model(int number) => UpdateRig.Entry($"res/role/{number}.qpk")!;

    private static void Wait(ResDownloader.DownItem item) => Store.Until(() => item.isDone);
}
