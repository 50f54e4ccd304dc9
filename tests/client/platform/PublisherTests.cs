/*
 * Follows the traffic between the game and the publisher's SDK in both directions. Events
 * broadcast by Lua scripts or trades must become calls recorded by the headless activity, and
 * answers posted to "sdkconnector" must become Messenger events. Other tests start a DesktopHost
 * and let it report, sign in and pay against a small web service or a broken disk. Folders, server
 * address and account are global, so these tests restore them in a finally block, while Dispose
 * clears listeners and scripts.
 */
using System.Text;
using Client.Tests.res;
using Engine;
using Server.game;
using Server.web;
using Teskor;
using zub;
using zub.game;
using zub.game.evt;
using zub.sdk;
using zub.sdk.host;
using zub.ui.view;

namespace Client.Tests.platform;

/// <summary>What reaches the publisher's SDK, and what the game hears of it.</summary>
[Collection("engine")]
public sealed class PublisherTests : IDisposable
{
    private readonly Headless frames = new();
    private readonly LuaState scripts;

    public PublisherTests()
    {
        scripts = new LuaState(new LuaReader());
        scripts.Register();
        scripts.Start();
        // The instance is dropped at once; it is made for what its constructor sets up.
        _ = new PlayerShareController();
        PlayerController.Instance.AddListener();
        // The device id that the host answers with; it comes back as udid in the expected reports.
        frames.Activity.Answers["SdkbiImei"] = "device";
    }

    /// <summary>
    /// The recorded calls as one text, without the queries for the device id. An empty argument
    /// leaves nothing between its commas, as in "ShareLittleLetter a,,c".
    /// </summary>
    private string Calls => string.Join("; ", frames.Activity.Calls.Where(call => call.Method != "SdkbiImei").Select(call => $"{call.Method} {string.Join(',', call.Args)}"));

    public void Dispose()
    {
        // One case sets the duration to 50, and the case without a duration expects 30.
        InitConfig.VibrateDuration = 30;
        LuaMessenger.Cleanup();
        Messenger.Cleanup();
        scripts.Dispose();
        frames.Dispose();
    }

    /// <summary>
    /// Each case is Lua source for the arguments of Broadcast and the call expected from it.
    /// Missing fields become empty texts, 12 stays "12", and a roleLevel of 7 ends up in extra as
    /// user_level:7, which is empty without it. In serName the escapes are decoded and the plus
    /// becomes a space. A duration that is no number leads to no call.
    /// </summary>
    [Theory]
    [InlineData("'bi.report.economy.data', { currency = 'a \"灯　🏮\"', amount = 12, roleLevel = 7, Data = 'd' }",
        """SdkSendBIData economy,{"currency":"yb","family":"a \"灯　🏮\"","amount":"12","value":"","kingdom":"","phylum":"","classfield":"","genus":"","date":"d","time":"","extra":"download_from:,user_level:7","udid":"device","roleid":""}""")]
    [InlineData("'bi.report.economy.data', { amount = 12.5, value = -0.25 }",
        """SdkSendBIData economy,{"currency":"yb","family":"","amount":"12.5","value":"-0.25","kingdom":"","phylum":"","classfield":"","genus":"","date":"","time":"","extra":"","udid":"device","roleid":""}""")]
    [InlineData("'bi.action.event.data', { action_type = 'ACTION_LEVEL_UP', action_serverId = 3, serName = '%E7%81%AF+1', action_roleLevel = 8, action_createtime = 99, action_role_id = 5 }",
        "SdkUpExternDataLevelup 3,灯 1,8,,,99,,5")]
    [InlineData("'bi.action.event.data', { action_type = 'other', action_phylum = 4 }", "SdkUpExternDataInfo other,4,,,,,,,,,")]
    [InlineData("'player.little.letter.share', 'a', 'b', 'c'", "ShareLittleLetter a,b,c")]
    [InlineData("'player.lettle.letter.share.to.lua', { title = 'a', url = 'c' }", "ShareLittleLetter a,,c")]
    [InlineData("'player.copy.lable.text.lua', { copyText = 42 }", "CopyLabelText 42")]
    [InlineData("'ui.click.vibrate'", "Vibrate 30")]
    [InlineData("'set.click.zd.duration', { duration = 50 }", "Vibrate 50")]
    [InlineData("'set.click.zd.duration', { duration = 'long' }", "")]
    [InlineData("'ui.click.show.ads', { adsId = 'a', adsExtra = 'c' }", "SdkAds a,,c")]
    public void An_event_of_a_script_becomes_a_call_of_the_host(string raised, string call)
    {
        // In force while the script runs; 12.5 and -0.25 must still be written with a point.
        using var comma = new CommaLanguage();
        scripts.DoString($"Teskor.LuaMessenger.Broadcast({raised})");
        Assert.Equal(call, Calls);
    }

    /// <summary>
    /// Has no assertion: it passes if neither the start nor the report throws.
    /// </summary>
    [Fact]
    public void A_report_that_the_disk_refuses_does_not_hold_the_game_up()
    {
        var folder = Folders.Data;
        // There nobody can make a file.
        Folders.Data = "/proc/none";
        try
        {
            using var host = DesktopHost.Start();
            host.SdkSendBIData("economy", "{}");
        }
        finally
        {
            Folders.Data = folder;
        }
    }

    [Fact]
    public void A_report_that_a_full_disk_cut_off_does_not_hold_up_the_others()
    {
        var file = Folders.Data + "/host/reports.txt";
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        const string whole = """{"method":"doSdkprivacy","arguments":[],"time":1}""";
        // Leaves one whole line and the first 20 characters of another, without a line break, as
        // an interrupted write would.
        File.WriteAllText(file, $"{whole}\n{whole[..20]}");
        using (var host = DesktopHost.Start())
        {
            host.SdkSendBIData("economy", "{}");
            // The new report must begin its own line and not be joined to the fragment.
            Assert.StartsWith("""{"method":"SdkSendBIData",""", File.ReadLines(file).Last());
        }
        // The fragment is gone, the whole report before it is kept, and the new one follows.
        Assert.Equal([whole, "economy"], File.ReadLines(file).Select(static line => line.Contains("economy") ? "economy" : line));
        File.Delete(file);
    }

    [Fact]
    public void Reports_that_are_refused_make_room_and_others_fill_no_disk()
    {
        var file = Folders.Data + "/host/reports.txt";
        var server = Deployment.Server;
        using var service = new WebPeer();
        // No content for this path, so the reports sent to it are not accepted.
        service.Files["/host/report"] = null;
        try
        {
            Deployment.Server = service.Url.TrimEnd('/');
            using var host = DesktopHost.Start();
            host.SdkSendBIData("first", "{}");
            host.SdkSendBIData("second", "{}");
            // The second report gets its turn although the first was refused, and the file goes
            // away once nothing is left to send.
            Store.Until(() => service.Bodies.Any(static body => body.Contains("second")) && !File.Exists(file));

            Deployment.Server = "http://127.0.0.1:1";
            // None of the 5000 can be delivered, so they collect in the file, which must keep at
            // least 1000 lines but not grow past 2001.
            for (var i = 0; i < 5000; i++) host.SdkSendBIData("economy", "{}");
            Assert.InRange(File.ReadLines(file).Count(), 1000, 2001);
        }
        finally
        {
            Deployment.Server = server;
            File.Delete(file);
        }
    }

    /// <summary>
    /// The second path is the first in other letters, with an escaped s and a closing slash. Both
    /// must be refused, so a comparison of the plain text would not be enough.
    /// </summary>
    [Theory]
    [InlineData("/host/sign-in")]
    [InlineData("/HOST/%73ign-in/")]
    public async Task Scripts_sign_nobody_in(string path)
    {
        var folder = Directory.CreateTempSubdirectory("server").FullName;
        await using var servers = new GameServers("", folder, new());
        await using var web = new WebServices(folder, "", servers);
        await web.Start(0);
        scripts.Set("address", $"http://127.0.0.1:{web.Port}{path}");
        scripts.DoString("zub.util.WWWUtil.PostUrlDic(address, {account = 'ada'}, function(text) answer = text end)");
        // The script's callback sets the global answer, which reads as null until then.
        Store.Until(() => scripts.Get("answer") != null);
        Assert.Equal("HTTP status 403", scripts.Get("answer"));
        Directory.Delete(folder, true);
    }

    /// <summary>
    /// A missing answer has a sentence of its own; whatever else is wrong shares the other one. The
    /// name "ada&amp;SessionId=x" would add a field to a login text made of Name=value pairs joined
    /// by &amp;, and a line break in the session is refused likewise. The last two cases redirect
    /// to an address that is not on the web.
    /// </summary>
    [Theory]
    [InlineData("{}", "网络连接失败，请稍后再试")]
    [InlineData("null", "网络连接失败，请稍后再试")]
    [InlineData("""{"uin":null,"session":null}""", "网络连接失败，请稍后再试")]
    [InlineData("""{"uin":"ada","session":""}""", "网络连接失败，请稍后再试")]
    [InlineData("""{"uin":"ada&SessionId=x","session":"s"}""", "网络连接失败，请稍后再试")]
    [InlineData("""{"uin":"ada","session":"s\nx"}""", "网络连接失败，请稍后再试")]
    [InlineData("<html>Please sign in to this network.</html>", "网络连接失败，请稍后再试")]
    [InlineData(null, "海湾没有回应，请稍后再试")]
    [InlineData("", "网络连接失败，请稍后再试", "wispr:login")]
    [InlineData("", "网络连接失败，请稍后再试", "file:///x")]
    public void A_sign_in_ends_with_a_sentence_whatever_the_service_answers(string? answer, string sentence, string? movedTo = null)
    {
        using var service = new WebPeer();
        if (movedTo != null) service.Moved["/host/sign-in"] = movedTo;
        service.Files["/host/sign-in"] = answer == null ? null : Encoding.UTF8.GetBytes(answer);
        var server = Deployment.Server;
        (Deployment.Server, HostSettings.AutomaticAccount) = (service.Url.TrimEnd('/'), "ada");
        try
        {
            using var host = DesktopHost.Start();
            // The host's answer is sent to this object by name; the Connector on it raises
            // LOGIN_FAILED.
            new SceneObject("sdkconnector").Add<Connector>();
            var told = "";
            Messenger.AddListener<string>(SDKEventType.LOGIN_FAILED, reason => told = reason);
            host.SdkLogin(0);
            Store.Until(() => told.Length > 0);
            Assert.Equal(sentence, told);
        }
        finally
        {
            (Deployment.Server, HostSettings.AutomaticAccount) = (server, null);
        }
    }

    /// <summary>
    /// The game pays for order 77, but the service speaks of 78. Even "paid":"yes" for 78 must not
    /// give PayResultSuccess; it counts as submitted only.
    /// </summary>
    [Theory]
    [InlineData("""{"paid":"no"}""", "PayResultServerReturnError")]
    [InlineData("""{"paid":"yes","order":"78"}""", "PayResultOrderSerialSubmitted")]
    public void An_answer_for_another_order_pays_for_none(string closed, string outcome)
    {
        using var service = new WebPeer();
        service.Files["/host/pay"] = [.. """{"order":"78"}"""u8];
        service.Files["/host/close-order"] = Encoding.UTF8.GetBytes(closed);
        var server = Deployment.Server;
        (Deployment.Server, HostSettings.AutomaticAccount) = (service.Url.TrimEnd('/'), "ada");
        try
        {
            using var host = DesktopHost.Start();
            new SceneObject("UIRoot", new SceneObject("Root").Transform, rect: true);
            var answers = new SceneObject("sdkconnector").Add<PaymentAnswers>();
            host.SdkPay("p", "n", 600, "77", "", "");
            Store.Until(() => answers.Heard.Count > 0);
            // The whole list is compared, so a second answer heard by then fails as well.
            Assert.Equal([outcome], answers.Heard);
        }
        finally
        {
            (Deployment.Server, HostSettings.AutomaticAccount) = (server, null);
            Settings.Delete("host.order.");
        }
    }

    /// <summary>
    /// The amount is price times count: 6 * 3 gives 18. 2,000,000 * 2000 is 4,000,000,000, above
    /// the int limit of 2,147,483,647, and -6 * 3 is negative; both must raise one failure and
    /// never reach the host.
    /// </summary>
    [Theory]
    [InlineData(6, 3, "SdkPay p,n,18,o,d,")]
    [InlineData(2_000_000, 2000, "")]
    [InlineData(-6, 3, "")]
    public void Only_an_amount_that_fits_is_asked_for(int price, int count, string call)
    {
        var failures = 0;
        Messenger.AddListener(TradeEventType.PAY_SDK_FAILED, () => failures++);
        SDKFactory.getInterface.Expenditure("o", "p", "n", price, count, "d", []);
        Assert.Equal((call, call == "" ? 1 : 0), (Calls, failures));
    }

    /// <summary>
    /// Each case gives the host's method, its text, the event and the argument expected. Share
    /// results are turned into codes: "errcode_success" becomes "0" and an empty text "-2".
    /// </summary>
    [Theory]
    [InlineData("LoginResultSuccess", "7", SDKEventType.LOGIN_SUCCESS, "7")]
    [InlineData("LoginResultChangeOk", "8", SDKEventType.LOGIN_SUCCESS, "8")]
    [InlineData("PayResultSuccess", "order", TradeEventType.PAY_SDK_SUCCESS, "order")]
    [InlineData("shareCallback", "errcode_success", UIEventType.LITTLE_LETTER_SHARE_BACK, "0")]
    [InlineData("shareCallback", "", UIEventType.LITTLE_LETTER_SHARE_BACK, "-2")]
    [InlineData("GetImagePathFromAlbum", "/a.png", "upload.image.path.return", "/a.png")]
    public void An_answer_of_the_host_becomes_an_event(string method, string text, string raised, string argument)
    {
        var heard = new List<string>();
        Messenger.AddListener<string>(raised, heard.Add);
        new SceneObject("sdkconnector").Add<Connector>();
        Host.Post("sdkconnector", method, text);
        // What was posted is delivered in a frame, so one tick must be enough.
        Runner.Tick();
        Assert.Equal([argument], heard);
    }
}
