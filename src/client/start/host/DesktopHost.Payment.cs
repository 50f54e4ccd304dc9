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
            Tell(PurchaseOutcome.OneAtATime, orderId);
            return;
        }
        isBuying = true;
        var outcome = PurchaseOutcome.Broken;
        try
        {
            outcome = await Buy(productId, productName, amount, orderId);
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
        }
        isBuying = false;
        Tell(outcome, orderId);
        if (isSessionOver) LoseSession();
    }

    public async void GetProductInfo()
    {
        var answer = await HostService.Ask("/host/products", [], static texts => texts.GetValueOrDefault("products") is { Length: > 0 });
        if (answer.IsGiven) Answer("GetProductInfoSuccess", answer["products"]);
        else Answer("GetProductInfoFail", answer.Problem);
    }

    /// <summary>There are no adverts on a desktop.</summary>
    public void SdkAds(string adsId, string description, string extra) => Answer("AdsResultError", adsId);

    /// <summary>
    /// The order that an account is paying, until it is known how that ended. It is kept over the end of the program: the
    /// money may have been taken.
    /// </summary>
    private static string OpenOrder(string uin) => "host.order." + uin;

    private static void Tell(PurchaseOutcome outcome, string orderId)
    {
        if (outcome.Tip.Length > 0) MessageBox.ShowLableTips(outcome.Tip);
        if (outcome.Notice.Length > 0) MessageBox.ShowOK(outcome.Notice, null);
        Answer(outcome.Answer, orderId);
    }

    private async Task<PurchaseOutcome> Buy(string productId, string productName, int amount, string orderId)
    {
        var (uin, session) = (account.Uin, account.Session);
        switch (await WasPaid(uin))
        {
            case true: return PurchaseOutcome.PaidBefore;
            case null: return PurchaseOutcome.UnknownBefore;
        }
        if (!await Agrees(productName, amount)) return PurchaseOutcome.Cancelled;

        Settings.Set(OpenOrder(uin), orderId);
        Settings.Save();
        var answer = await AskWaiting("/host/pay", new()
        {
            ["uin"] = uin,
            ["session"] = session,
            ["product"] = productId,
            ["amount"] = amount.ToString(CultureInfo.InvariantCulture),
            ["order"] = orderId,
        }, texts => texts.GetValueOrDefault("order") == orderId);
        if (answer.Reply != ServiceReply.Lost) Settings.Delete(OpenOrder(uin));
        // The player may have signed in anew meanwhile.
        isSessionOver = answer.Reply == ServiceReply.SessionOver && session == account.Session;
        return answer.Reply switch
        {
            ServiceReply.Given => PurchaseOutcome.Paid,
            ServiceReply.Refused or ServiceReply.SessionOver => PurchaseOutcome.Refused,
            ServiceReply.NotSent => PurchaseOutcome.NotConnected with { Tip = answer.Problem },
            _ => await WasPaid(uin) switch
            {
                true => PurchaseOutcome.Paid,
                false => PurchaseOutcome.NotPaid,
                null => PurchaseOutcome.Unknown,
            },
        };
    }

    private static async Task<bool> Agrees(string productName, int amount)
    {
        if (HostSettings.AutomaticAccount != null) return true;
        var price = (amount / 100m).ToString("0.00", CultureInfo.InvariantCulture);
        return await MessageBox.AskPlayer(OwnTexts.Of("购买 {0}", OwnTexts.Of(productName)) + $"\n¥{price}");
    }

    /// <summary>
    /// Whether the open order of an account was paid after all; null while nobody knows. If it was not, it never will be:
    /// the service closes it. One that it refuses to close is none.
    /// </summary>
    private static async Task<bool?> WasPaid(string uin)
    {
        if (!Settings.Has(OpenOrder(uin))) return false;
        var order = Settings.Text(OpenOrder(uin));
        var answer = await AskWaiting("/host/close-order", new() { ["uin"] = uin, ["order"] = order }, texts => (texts.GetValueOrDefault("order") ?? order) == order);
        if (answer.Reply is ServiceReply.Lost or ServiceReply.NotSent) return null;
        Settings.Delete(OpenOrder(uin));
        return answer.Texts.GetValueOrDefault("paid") == "yes";
    }

    /// <summary>Asks while the player sees why nothing happens.</summary>
    private static async Task<ServiceAnswer> AskWaiting(string path, Dictionary<string, string> form, Predicate<IReadOnlyDictionary<string, string>> isAnswer)
    {
        var sign = MessageBox.ShowWaiting("正在付款，请稍候");
        try
        {
            return await HostService.Ask(path, form, isAnswer);
        }
        finally
        {
            Life.Destroy(sign);
        }
    }
}
