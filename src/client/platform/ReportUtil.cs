using System.Net;
using System.Net.Sockets;
using System.Text.RegularExpressions;
using Engine;
using zub.game.model;
using zub.sdk;

namespace zub.util;

/// <summary>Builds tracking points and answers questions about device and network.</summary>
[LuaClass("zub.util.ReportUtil")]
public sealed partial class ReportUtil
{
    private const int AnswerTimeoutMs = 10000;

    [Lua]
    public ReportUtil()
    {
    }

    [Lua]
    public static string UDID => Device.UniqueId;

    [Lua]
    public static string version => AndroidUtil.GetVersionName();

    /// <summary>The kind of network.</summary>
    [Lua]
    public static string affiliate => Device.Reach switch
    {
        Reach.Carrier => "CarrierDataNetwork",
        Reach.Local => "wifi",
        _ => "unknow",
    };

    [GeneratedRegex(@"[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}")]
    private static partial Regex AddressPattern { get; }

    /// <summary>Queues the tracking point of this name.</summary>
    [Lua]
    public static void onReportBiStartCounter(string optionStr, string? state) => LoggerHelper.reportData(StringUtil.ConcatStr(
        GameConfig.reportDataUrl1, "method=dadian", "|",
        "&action=", optionStr,
        "&udid=", UDID,
        "&roleid=", SDKFactory.getInterface.loginUin,
        "&dm=", Device.Model,
        "&os=", Device.System,
        "&gdt=", Device.GraphicsApi,
        "&gdn=", Device.Graphics,
        "&gdid=",
        "&cpu=", AndroidUtil.GetCpuInfo(),
        "&opgl=", AndroidUtil.GetOpenGLinfo(),
        "&gens=", affiliate,
        "&snid=", ChannelConstant.snid,
        "&zone=", ChannelConstant.zone,
        "&ration=", Screen.Width, "*", Screen.Height,
        "&bipf=", ChannelConstant.pfChannel,
        "&pf=", ChannelConstant.pf,
        "&ptid=", GameConfig.ptid));

    /// <summary>The first IPv4 address of this device, or an empty text.</summary>
    [Lua]
    public static string localIPAddress() =>
        Dns.GetHostAddresses(Device.HostName, AddressFamily.InterNetwork).FirstOrDefault()?.ToString() ?? "";

    /// <summary>The address under which the internet sees this device; it waits for the answer of a configured page.</summary>
    [Lua]
    public static string GetExtranetIPAddress()
    {
        using var page = WebWorker.Open(Deployment.Text("addressEchoUrl"), 0, AnswerTimeoutMs, AnswerTimeoutMs);
        return AddressPattern.Match(page.ReadText()).Value;
    }
}
