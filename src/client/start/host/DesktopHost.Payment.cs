using System.Globalization;
using Engine;
using zub.util;

namespace zub.sdk.host;

/// <summary>Purchases, prices and adverts. Prices are hundredths of the currency's unit.</summary>
public sealed partial class DesktopHost
{
    /// <summary>Set while the player is asked or the service takes the money.</summary>
    private bool isBuying;

    /// <summary>One purchase at a time: who presses twice pays once.</summary>
    public async void SdkPay(string productId, string productName, int amount, string orderId, string description, string extra)
    {
        if (isBuying)
        {
            MessageBox.ShowLableTips("正在付款，请稍候");
            Answer("PayResultUserCancel", orderId);
            return;
        }
        isBuying = true;
        var result = "PayResultOtherError";
        try
        {
            result = await Buy(productId, productName, amount, orderId);
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
        }
        isBuying = false;
        Answer(result, orderId);
        if (isSessionOver) LoseSession();
    }

    public async void GetProductInfo()
    {
        var (answer, error, _) = await HostService.Ask("/host/products", [], "products");
        if (answer != null) Answer("GetProductInfoSuccess", answer["products"]);
        else Answer("GetProductInfoFail", error);
    }

    /// <summary>There are no adverts on a desktop.</summary>
    public void SdkAds(string adsId, string description, string extra) => Answer("AdsResultError", adsId);

    /// <summary>
    /// The order that an account is paying, until it is known how that ended. It is kept over the end of the program: the
    /// money may have been taken.
    /// </summary>
    private static string OpenOrder(string uin) => "host.order." + uin;

    /// <summary>Gives the name of the answer. The game says nothing to some of them, so the player reads here what happened.</summary>
    private async Task<string> Buy(string productId, string productName, int amount, string orderId)
    {
        var (uin, session) = (account.Uin, account.Session);
        switch (await WasPaid(uin))
        {
            case true:
                MessageBox.ShowOK("上一笔付款已经成功，东西在行囊里", null);
                return "PayResultUserCancel";
            case null:
                MessageBox.ShowOK("上一笔付款还没有结果，请稍后再买", null);
                return "PayResultNetworkFail";
        }

        var price = (amount / 100m).ToString("0.00", CultureInfo.InvariantCulture);
        if (HostSettings.AutomaticAccount == null && !await MessageBox.ShowOkCancelAsync(OwnTexts.Of("购买 {0}", OwnTexts.Of(productName)) + $"\n¥{price}"))
        {
            MessageBox.ShowLableTips("已取消购买");
            return "PayResultUserCancel";
        }

        Settings.Set(OpenOrder(uin), orderId);
        Settings.Save();
        var (_, error, reply) = await HostService.Ask("/host/pay", new()
        {
            ["uin"] = uin,
            ["session"] = session,
            ["product"] = productId,
            ["amount"] = amount.ToString(CultureInfo.InvariantCulture),
            ["order"] = orderId,
        }, "order");
        if (reply != ServiceReply.Lost) Settings.Delete(OpenOrder(uin));
        switch (reply)
        {
            case ServiceReply.Given:
                return "PayResultSuccess";
            case ServiceReply.SessionOver:
                // The player may have signed in anew meanwhile.
                isSessionOver = session == account.Session;
                return "PayResultFailed";
            case ServiceReply.Refused:
                return "PayResultFailed";
            case ServiceReply.NotSent:
                MessageBox.ShowLableTips(error);
                return "PayResultNetworkFail";
        }

        switch (await WasPaid(uin))
        {
            case true:
                return "PayResultSuccess";
            case false:
                MessageBox.ShowLableTips("付款没有成功，请稍后再试");
                return "PayResultServerReturnError";
            default:
                MessageBox.ShowOK("付款还没有结果。如果已经付款，东西会自己放进行囊，请不要重复购买", null);
                return "PayResultOrderSerialSubmitted";
        }
    }

    /// <summary>
    /// Whether the open order of an account was paid after all; null while nobody knows. If it was not, it never will be:
    /// the service closes it.
    /// </summary>
    private static async Task<bool?> WasPaid(string uin)
    {
        if (!Settings.Has(OpenOrder(uin))) return false;
        var (answer, _, _) = await HostService.Ask("/host/close-order", new() { ["uin"] = uin, ["order"] = Settings.Text(OpenOrder(uin)) }, "paid");
        if (answer == null) return null;
        Settings.Delete(OpenOrder(uin));
        return answer["paid"] == "yes";
    }
}
