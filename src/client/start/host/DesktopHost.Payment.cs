using zub.util;

namespace zub.sdk.host;

/// <summary>Purchases, prices and adverts. Prices are hundredths of the currency's unit.</summary>
public sealed partial class DesktopHost
{
    public async void SdkPay(string productId, string productName, int amount, string orderId, string description, string extra)
    {
        var price = (amount / 100m).ToString("0.00", System.Globalization.CultureInfo.InvariantCulture);
        if (HostSettings.AutomaticAccount == null && !await MessageBox.ShowOkCancelAsync(OwnTexts.Of("购买 {0}", OwnTexts.Of(productName)) + $"\n¥{price}"))
        {
            MessageBox.ShowLableTips("已取消购买");
            Answer("PayResultUserCancel", orderId);
            return;
        }
        var (answer, _) = await HostService.Ask("/host/pay", new()
        {
            ["uin"] = account.Uin,
            ["session"] = account.Session,
            ["product"] = productId,
            ["amount"] = amount.ToString(System.Globalization.CultureInfo.InvariantCulture),
            ["order"] = orderId,
        });
        Answer(answer != null ? "PayResultSuccess" : "PayResultFailed", orderId);
    }

    public async void GetProductInfo()
    {
        var (answer, error) = await HostService.Ask("/host/products", [], "products");
        if (answer != null) Answer("GetProductInfoSuccess", answer["products"]);
        else Answer("GetProductInfoFail", error);
    }

    /// <summary>There are no adverts on a desktop.</summary>
    public void SdkAds(string adsId, string description, string extra) => Answer("AdsResultError", adsId);
}
