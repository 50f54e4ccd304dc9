/*
 * Checks how an order number is encoded for use in an address, and which kinds of charge answer
 * lead to a payment call on the recorded host.
 */
using ProtoCmd;
using zub;
using zub.game;

namespace Client.Tests.net;

[Collection("engine")]
public sealed class PurchaseTests
{
    /// <summary>
    /// The single '=' that Base64 puts after "YWI" becomes two dots; '/' and '+' become '_' and
    /// '-'.
    /// </summary>
    [Theory]
    [InlineData("abc", "YWJj")]
    [InlineData("ab", "YWI..")]
    [InlineData("ab?", "YWI_")]
    [InlineData("ab>", "YWI-")]
    public void An_order_number_can_stand_in_an_address(string number, string expected) =>
        Assert.Equal(expected, TradeUserCmdProcessor.DecodeBillNo(number));

    [Theory]
    [InlineData(0, "oil")]
    [InlineData(1, "oil")]
    [InlineData(3, null)]
    public void Only_orders_for_money_reach_the_publisher(uint kind, string? product)
    {
        using var client = new SessionClient("Ada", "session");
        Messenger.Broadcast<BaseCmd>(ServerHandler.LOOPBACK_CMD, new stMobileChargeBeginReturnUserCmd { objid = 1001, num = 1, price = 600, tp = kind, billno = "7" });

        var calls = client.Activity.Calls.ToLookup(call => call.Method, call => call.Args.FirstOrDefault());
        Assert.Equal(["pay_begin", "tevan_initiated_checkout"], calls["SdkUpExternDataInfo"]);
        // SingleOrDefault gives null when no payment was asked for, and throws if there were two.
        Assert.Equal(product, calls["SdkPay"].SingleOrDefault());
    }
}
