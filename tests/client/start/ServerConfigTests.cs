/*
 * Checks how a start asks several addresses for its configuration and which addresses are accepted
 * for scripts. The first test sets the static Deployment.Server, loads the scene and steps frames
 * until the player is asked or the configuration has arrived, while WebPeer answers and records
 * the requests. Dispose puts the static state back, since it outlives the test.
 */
using System.Text.RegularExpressions;
using Client.Tests.res;
using Client.Tests.start.update;
using Engine;
using zub;
using zub.game.model;
using zub.sdk;
using zub.util;

namespace Client.Tests.start;

/// <summary>How a start finds a server that answers.</summary>
[Collection("engine")]
public sealed class ServerConfigTests : IDisposable
{
    private readonly string server = Deployment.Server;
    private readonly WebPeer peer = new();
    private readonly Headless frames = new();

    public void Dispose()
    {
        // Sent before Cleanup, while there are still listeners to hear it.
        Messenger.Broadcast("server.dispose");
        Messenger.Cleanup();
        TimerManager.Reset();
        TimerManager2.Reset();
        frames.Dispose();
        peer.Dispose();
        Deployment.Server = server;
        GameConfig.Clean();
    }

    [Fact]
    public void All_addresses_are_asked_three_times_before_the_player_is()
    {
        GameConfig.urlNew = null;
        Deployment.Server = $"{SilentServer.Address}|{peer.Url}missing|{peer.Url}empty";
        peer.Files["/missing/getcfg.php"] = null;
        Scenes.Load("scene1");
        Runner.Tick();
        Messenger.Broadcast(SDKEventType.INIT_READY);
        Store.Until(() => UpdateRig.Question != null);

        // Three rounds over the two addresses of this peer give six requests; the silent server is
        // not part of the peer and leaves no trace here.
        Assert.Equal(["missing", "empty", "missing", "empty", "missing", "empty"], peer.Bodies.Select(request => request.Split('/')[1]));
        Assert.All(peer.Bodies, IsSigned);

        peer.Files["/missing/getcfg.php"] = """{"resUrl":"http://127.0.0.1:1/res","cdn_number":4,"isReview":true}"""u8.ToArray();
        UpdateRig.Question!.OnContinueBtn();
        Store.Until(() => GameConfig.baseUrl == peer.Url + "missing" && GameConfig.urlNew != null);
        // The answer has no list of servers, which reads as "", and its number 4 arrives as the
        // text "4".
        Assert.Equal(("http://127.0.0.1:1/res", "", "4", true), (GameConfig.urlNew, GameConfig.srvListUrl, GameConfig.cdnNum, GameConfig.isReview));
    }

    /// <summary>
    /// The fourth address only begins like the local one, so the whole host has to be compared.
    /// </summary>
    [Theory]
    [InlineData("https://isles.example/start", true)]
    [InlineData("http://127.0.0.1:7000", true)]
    [InlineData("http://isles.example", false)]
    [InlineData("http://127.0.0.1.isles.example", false)]
    [InlineData("file:///start", false)]
    public void Scripts_and_their_addresses_come_over_a_protected_line_or_from_this_machine(string address, bool isTrusted) =>
        Assert.Equal(isTrusted, Deployment.IsTrusted(address));

    private static void IsSigned(string request)
    {
        var (query, sign) = Regex.Match(request, @"\?(ptid=.*&reviewid=.*&time=\d+)&sign=(\w+) ") is { Success: true } found
            ? (found.Groups[1].Value, found.Groups[2].Value)
            : throw new FormatException(request);
        // The sign covers the query exactly as sent, so the order of its parameters counts.
        Assert.Equal(CommonUtil.Md5Sum($"{query}&key={Deployment.Text("configKey")}"), sign);
    }
}
