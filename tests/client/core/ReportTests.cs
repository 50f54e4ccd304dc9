/*
 * Checks what LoggerHelper and ReportUtil send over HTTP, with a WebPeer as the receiving server
 * and a Headless engine for the frames. An exception thrown in a component must reach both the log
 * file and the server, once each. Tracking points are queued and go out one at a time as
 * PostReportData is called. Addresses and ids are static, so the tests put the addresses back at
 * the end.
 */
using Engine;
using zub.game.model;
using zub.util;

namespace Client.Tests.core;

[Collection("engine")]
public sealed class ReportTests
{
    [Fact]
    public void An_error_of_a_component_is_logged_once_and_posted_once_and_the_frames_go_on()
    {
        using var server = new WebPeer();
        using var frames = new Headless();
        var before = LoggerHelper.reportUrl;
        LoggerHelper.reportUrl = server.Url + "int_error_inside.php";
        (LoggerHelper.userid, LoggerHelper.ptid, LoggerHelper.appver, LoggerHelper.ContextInfo) = ("7", "", "", "");
        LoggerHelper.StartPostError();
        var failing = new SceneObject().Add<FailsOnce>();
        Runner.Ticks(5);
        // Errors of earlier tests may wait to be posted, too.
        Patience.Until(() => server.Bodies.Any(IsOwn));
        LoggerHelper.Dispose();
        LoggerHelper.reportUrl = before;

        // The throwing frame counts too, so 5 means that the component went on being called after
        // its exception.
        Assert.Equal(5, failing.Frames);
        var body = Assert.Single(server.Bodies, IsOwn);
        // The body is form-encoded: a space becomes +, the lamp character its three UTF-8 bytes e7
        // 81 af, and the ampersand %26, so it cannot be taken for the start of a new field.
        Assert.StartsWith("/int_error_inside.php ptid=&msg=%0a+%5bSYS_EXCEPT%5d%3a+InvalidOperationException%3a+%e7%81%af+%26", body);
        Assert.Matches("&tp=0&appVer=&device=[^&]*;o:[^&]*;g:[^&]*;m:[0-9]+&userid=7$", body);
        // Lines wait in a queue, so they are written out before the file is read.
        LoggerHelper.LogWriter.WriteWaiting();
        Assert.Single(File.ReadAllLines(LoggerHelper.LogWriter.FilePath), line => line.Contains(" [SYS_EXCEPT]: InvalidOperationException: 灯 &"));

        static bool IsOwn(string body) => body.Contains("%e7%81%af");
    }

    [Fact]
    public void Tracking_points_leave_one_after_the_other()
    {
        // The slow answer makes requests overlap if they are not held back, which MostAtOnce would
        // show.
        using var server = new WebPeer(answerMs: 100);
        using var frames = new Headless();
        LoggerHelper.StartPostReportData();
        GameConfig.reportDataUrl1 = server.Url + "?";
        ReportUtil.onReportBiStartCounter("first", "");
        // Neither this text nor the next is posted, and they must not block the points queued
        // behind them.
        LoggerHelper.reportData("no address");
        LoggerHelper.reportData("|nothing");
        ReportUtil.onReportBiStartCounter("second", "");
        ReportUtil.onReportBiStartCounter("third", "");
        Patience.Until(() =>
        {
            LoggerHelper.PostReportData();
            Runner.Tick();
            return server.Bodies.Length == 3;
        });
        GameConfig.reportDataUrl1 = null;

        Assert.Equal(1, server.MostAtOnce);
        Assert.Equal(["first", "second", "third"], server.Bodies.Select(body => body.Split("&action=")[1].Split('&')[0]));
        // The first piece holds the path and the method, so it is skipped. The names are compared
        // in order.
        var keys = server.Bodies[0].Split('&').Skip(1).Select(field => field.Split('=')[0]);
        Assert.Equal("action udid roleid dm os gdt gdn gdid cpu opgl gens snid zone ration bipf pf ptid", string.Join(' ', keys));
        Assert.Contains("&ration=750*1334&", server.Bodies[0]);
        Assert.StartsWith("/?method=dadian ", server.Bodies[0]);
    }

    private sealed class FailsOnce : Component
    {
        public int Frames { get; private set; }

        protected override void EachFrame()
        {
            // The count goes up before the throw, so the exception comes in the first frame only.
            if (Frames++ == 0) throw new InvalidOperationException("灯 &");
        }
    }
}
