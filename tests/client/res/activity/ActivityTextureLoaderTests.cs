/*
 * Runs ActivityTextureLoader against a small web server, WebPeer. GetTexture asks for the number
 * of pictures, then for the address of each and for those pictures that aren't on disk yet, and
 * broadcasts them in one DISPLAY_TEXTURE event. Offer prepares the answers, Show makes a request
 * and returns what its event brought, and web.Bodies counts the requests. Settings, listeners and
 * the Activity folder outlive a test, so constructor and Dispose clear them.
 */
using System.Text;
using Engine;
using Teskor;
using zub;
using zub.evt;
using zub.game.model;
using zub.game.service;

namespace Client.Tests.res.activity;

/// <summary>The widths of the pictures tell which is which.</summary>
[Collection("engine")]
public sealed class ActivityTextureLoaderTests : IDisposable
{
    private readonly Headless frames = new();
    private readonly WebPeer web = new();
    private readonly List<string> shown = [];
    private ActivityTextureLoader loader = null!;

    public ActivityTextureLoaderTests()
    {
        Forget();
        (GameConfig.srvListUrl, GameConfig.ptid) = (web.Url.TrimEnd('/'), "7");
        Settings.Set("USER_ACCNAME", "keeper");
        Settings.Set("USER_ZONE", "2");
        loader = new SceneObject("gameroot").Add<ActivityTextureLoader>();
        // Each event becomes one line, such as "boat:3 lamp:5", so the length of shown is the
        // number of events.
        Messenger.AddListener<List<ImageInfo>>(UILayerEvent.DISPLAY_TEXTURE, pictures =>
            shown.Add(string.Join(' ', pictures.Select(picture => $"{picture.name}:{picture.descImages.Width}"))));
    }

    public void Dispose()
    {
        Forget();
        // The key is made of account, zone and the picture's name, as set up in the constructor
        // and in the test of hidden pictures.
        Settings.Delete("ADVERT_keeper_2_feast");
        Messenger.Cleanup();
        web.Dispose();
        frames.Dispose();
    }

    [Fact]
    public void Pictures_are_fetched_once_and_hidden_ones_left_out()
    {
        Offer(("/a/boat.png", 3), ("/a/feast.png", 4), ("/a/lamp", 5));
        Assert.Equal("boat:3 feast:4 lamp:5", Show());
        // One request for the count, three for addresses and three for pictures.
        Assert.Equal(7, web.Bodies.Length);
        Assert.True(File.Exists(Folders.Data + "/Activity/imgboat.png"));

        Settings.Set("ADVERT_keeper_2_feast", 1);
        Assert.Equal("boat:3 lamp:5", Show());
        // Four more: the count and three addresses. The hidden picture's address is still asked
        // for, and the pictures come from the disk.
        Assert.Equal(11, web.Bodies.Length);

        File.Delete(Folders.Data + "/Activity/imgboat.png");
        Assert.Equal("boat:3 lamp:5", Show());
        // Five more: the count, three addresses and the one picture whose file was deleted.
        Assert.Equal(16, web.Bodies.Length);
    }

    [Fact]
    public void Pictures_of_one_name_are_kept_apart()
    {
        Offer(("/spring/sea@2x.png", 3), ("/autumn/sea@2x.png", 4));
        Assert.Equal("sea@2x:3 sea@2x:4", Show());
        Assert.Equal("sea@2x:3 sea@2x:4", Show());
        // First 1 + 2 + 2 requests, then 1 + 2. The second time both come from the disk, each with
        // its own width, so neither file has replaced the other.
        Assert.Equal(5 + 3, web.Bodies.Length);
    }

    [Fact]
    public void What_is_no_picture_on_the_web_is_passed_over()
    {
        Offer(("/boat.png", 3), ("/gone.png", 4), ("/text.png", 5));
        web.Files["/gone.png"] = null;
        web.Files["/text.png"] = "no picture"u8.ToArray();
        var secret = Folders.Data + "/secret.png";
        File.WriteAllBytes(secret, Pictures.Wide(9));
        // Replaces the address that Offer gave for the second picture, so it has to come after
        // Offer. The file holds a proper picture of width 9, which would show up if the loader
        // followed such an address.
        Answer("/getimg2.php?ptid=7&zone=2&img=2", "src", "file://" + secret);
        Assert.Equal("boat:3", Show());
    }

    [Fact]
    public void Pictures_that_the_disk_does_not_take_are_shown_all_the_same()
    {
        // A file with the folder's name keeps the folder from being made, so nothing can be saved.
        File.WriteAllText(Folders.Data + "/Activity", "in the way");
        Offer(("/boat.png", 3), ("/lamp.png", 4));
        Assert.Equal("boat:3 lamp:4", Show());
    }

    [Theory]
    [InlineData("""{"nu": 0}""")]
    [InlineData("""{"nu": "many"}""")]
    [InlineData("""{"other": 1}""")]
    [InlineData("a page")]
    public void Without_a_count_there_is_no_event(string answer)
    {
        web.Files["/getimgnu.php"] = Encoding.UTF8.GetBytes(answer);
        loader.GetTexture("2");
        Store.Until(() => web.Bodies.Length == 1);
        // Gives a wrong event or a further request time to appear before both are ruled out.
        for (var i = 0; i < 20; i++) Runner.Tick();
        Assert.Empty(shown);
        Assert.Single(web.Bodies);
    }

    [Fact]
    public void A_new_request_replaces_the_one_under_way()
    {
        Offer(("/boat.png", 3), ("/lamp.png", 4));
        loader.GetTexture("2");
        // Three of the five requests of a full run are out, so the first run is midway when Show
        // starts the second.
        Store.Until(() => web.Bodies.Length == 3);
        Assert.Equal("boat:3 lamp:4", Show());
        for (var i = 0; i < 20; i++) Runner.Tick();
        // The replaced run must not send an event of its own later.
        Assert.Single(shown);
    }

    [Fact]
    public void Scripts_ask_for_the_pictures_of_a_zone_and_get_them_in_a_list()
    {
        Offer(("/boat.png", 3), ("/lamp.png", 4));
        Runner.Tick();
        using var state = new LuaState(new LuaReader());
        state.Register();
        state.Start();
        // The script gives the zone as a number, yet the answers are stored for the address with
        // zone=2. The list counts from 0 in scripts too, hence the loop to Count - 1.
        state.DoString("""
            Teskor.LuaMessenger.AddListener('display.texture', function(pictures)
                names = ''
                for i = 0, pictures.Count - 1 do names = names .. pictures[i].name .. pictures[i].descImages.Width end
            end)
            Teskor.LuaMessenger.Broadcast('texture.loader.lua', {zone = 2})
            """);
        Store.Until(() => state.Get("names") != null);
        // The listener is a function of this state, so it is removed before the state is disposed.
        LuaMessenger.Cleanup();
        Assert.Equal("boat3lamp4", state.Get("names"));
    }

    private static void Forget()
    {
        // The name may belong to a file, left by the test in which saving fails, or to the folder.
        if (File.Exists(Folders.Data + "/Activity")) File.Delete(Folders.Data + "/Activity");
        if (Directory.Exists(Folders.Data + "/Activity")) Directory.Delete(Folders.Data + "/Activity", true);
    }

    private void Offer(params (string Path, int Width)[] pictures)
    {
        // Answer writes the count as a quoted string, so the loader has to read a number from
        // text. Pictures are numbered from 1.
        Answer("/getimgnu.php?ptid=7&zone=2", "nu", pictures.Length.ToString());
        for (var i = 0; i < pictures.Length; i++)
        {
            Answer($"/getimg2.php?ptid=7&zone=2&img={i + 1}", "src", web.Url.TrimEnd('/') + pictures[i].Path);
            web.Files[pictures[i].Path] = Pictures.Wide(pictures[i].Width);
        }
    }

    private void Answer(string address, string key, string value) => web.Files[address] = Encoding.UTF8.GetBytes($$"""{"{{key}}": "{{value}}"}""");

    /// <summary>What the next event brings.</summary>
    private string Show()
    {
        // Compares with the count from before the request, so earlier events don't end the wait.
        var before = shown.Count;
        loader.GetTexture("2");
        Store.Until(() => shown.Count > before);
        return shown[^1];
    }
}
