/*
 * Runs a started game against its web service and compares the reports that arrive with those that
 * were made. The test first checks the reports of the start, then makes the service slow and
 * refusing while purchases pile up, restarts the game and lets the service recover. Buy raises a
 * purchase through Lua, Record gives the text it must arrive as, and the local functions read the
 * service's records afresh on each call.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Client.Tests.start;
using Server.web;

namespace Client.Tests.platform;

/// <summary>What the publisher's service receives of the game's reports.</summary>
[Collection("engine")]
public sealed class ReportTests
{
    private const int Purchases = 200;

    [Fact]
    public void Reports_arrive_as_they_were_made_and_in_their_order_also_after_the_service_was_away()
    {
        using var game = new StartedGame();
        Patience.Until(() => Starts().Length > 0);
        Assert.Equal(["hotupdate_af -1 null", "hotupdate_result_af -1 not_need_hotupdate", "update_over 9 ok", "game_init_result 35 pass"],
            Received("SdkUpExternDataInfo").Select(texts => string.Join(' ', texts[..3])));
        Assert.Equal("game_init_result 35 pass null null 0 0 0 null null null", Starts()[0]);

        // The first report finds a service that says nothing, the others one that refuses.
        game.Web.Faults.Add("/host/report", WebFaults.Kind.Delay, 1, TimeSpan.FromSeconds(3));
        game.Web.Faults.Add("/host/report", WebFaults.Kind.Refuse);
        // Sent counts requests, so those of the start have to go first.
        game.Web.Requests.Clear();
        for (var i = 1; i <= Purchases; i++) Buy(i);
        Assert.InRange(Sent(), 0, Purchases - 1); // whoever waits for the service sends one for each
        Patience.Until(() => Sent() > 0);
        game.Restart();
        // The closing quote keeps 20 or 200 from matching. Purchase 2 has not arrived before the
        // restart, so it must be kept across it.
        Assert.DoesNotContain(Received("SdkSendBIData"), texts => texts[1].Contains("\"amount\":\"2\""));

        game.Web.Faults.Clear();
        Buy(Purchases + 1);
        Patience.Until(() => Received("SdkSendBIData").Length > Purchases);
        // Equal only if all 201 arrive once each and in order, the one made after the restart
        // last.
        Assert.Equal(Enumerable.Range(1, Purchases + 1).Select(Record), Received("SdkSendBIData").Select(texts => texts[1]));
        // One start from the beginning and one from the restart.
        Assert.Equal(2, Starts().Length);

        int Sent() => game.Web.Requests.Count(path => path == "/host/report");

        string[] Starts() => [.. Received("SdkUpExternDataInfo").Where(texts => texts[0] == "game_init_result").Select(texts => string.Join(' ', texts))];

        string[][] Received(string method) =>
        [
            .. game.Web.Reports.Where(report => report.Path == "/host/report").Select(report => JsonNode.Parse(report.Body)!)
                .Where(report => (string)report["method"]! == method).Select(report => report["arguments"].Deserialize<string[]>()!),
        ];
    }

    /// <summary>
    /// With two dollar signs only {{amount}} is filled in, and single braces belong to Lua. Quotes,
    /// line break, backslash, tab and a role id of 4294967295, the largest 32-bit number, test the
    /// way through Lua into JSON.
    /// </summary>
    private static void Buy(int amount) => LuaManager.Instance!.luaState!.DoString($$"""
        Messenger.Broadcast("bi.report.economy.data", { currency = '一桶"灯油"\n\\/<&\'\t', amount = {{amount}}, value = 1.5, kingdom = "灯屿",
          phylum = "p", genus = "g", Data = "2026-12-23", Time = "13:00", roleLevel = 7, roleid = 4294967295 })
        """);

    /// <summary>
    /// Compared as text, so the order of the fields counts too. The backslashes are JSON escapes
    /// and stand in the report as written here.
    /// </summary>
    private static string Record(int amount) =>
        """{"currency":"yb","family":"一桶\"灯油\"\n\\/<&'\t","amount":"AMOUNT","value":"1.5","kingdom":"灯屿","phylum":"p","classfield":"","genus":"g","date":"2026-12-23","time":"13:00","extra":"download_from:,user_level:7","udid":"DEVICE","roleid":"4294967295"}"""
            .Replace("AMOUNT", amount.ToString()).Replace("DEVICE", zub.sdk.SDKFactory.getInterface.biImei);
}
