using System.Globalization;
using System.Text;
using Engine;
using ProtoCmd;
using zub.ui.view;
using zub.util;

namespace zub.game;

/// <summary>
/// For developers: pays an order at a test server without the publisher's SDK. The test account and its keys are
/// settings of the installation, and only debug clients use them.
/// </summary>
public sealed partial class TradeUserCmdProcessor
{
    private const int AnswerTimeoutMs = 10_000;

    /// <summary>The address of the last test payment.</summary>
    public string sendStr { get; private set; } = "";

    /// <summary>An order number in letters that an address may hold.</summary>
    public static string DecodeBillNo(string billno) =>
        Convert.ToBase64String(Encoding.UTF8.GetBytes(billno)).Replace("+", "-").Replace("/", "_").Replace("=", "..");

    public void PayNotUseSDK(stMobileChargeBeginReturnUserCmd cmd)
    {
        var (user, channel, order, productKey) =
            (Deployment.Text("testPayUser"), Deployment.Text("testPayChannel"), Deployment.Text("testPayOrder"), Deployment.Text("testPayProductKey"));
        if (!InitConfig.IsDebug || productKey.Length == 0) return;

        var pairs = new StringBuilder();
        Add("amount", ((ulong)cmd.num * cmd.price).ToString(CultureInfo.InvariantCulture));
        Add("appstore_product_id", ChargeOf(cmd.objid)?.appleID ?? "");
        Add("callback_info", DecodeBillNo(cmd.billno));
        Add("channel", "brennicappstore");
        Add("channelUid", user);
        Add("channel_app_id", channel);
        Add("channel_id", channel);
        Add("currency", "USD");
        Add("currency_unit", "FEN");
        Add("developer_uid", "0");
        Add("order_id", order);
        Add("parent_channel", "brennic");
        Add("pay_date", DateTime.Now.ToString(CultureInfo.CurrentCulture));
        Add("product_id", "1");
        var sign = CommonUtil.Md5Sum($"{pairs}test=true&uid={user}&product_key={productKey}");
        sendStr = $"http://{Settings.Text("ip", "127.0.0.1")}:9001/cgi-bin/msdk_pay?{pairs}sign={sign}&test=true&uid={user}";
        using var answer = WebWorker.Open(sendStr, 0, AnswerTimeoutMs, AnswerTimeoutMs);
        Log.Info("test payment answered");

        void Add(string key, string value) => pairs.Append(key).Append('=').Append(value).Append('&');
    }
}
