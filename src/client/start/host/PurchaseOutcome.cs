namespace zub.sdk.host;

/// <summary>
/// How a purchase ended: the answer to the game, and what the player reads here, since the game says nothing to some
/// answers. A notice stays until it is closed.
/// </summary>
internal sealed record PurchaseOutcome(string Answer, string Tip = "", string Notice = "")
{
    public static readonly PurchaseOutcome
        Paid = new("PayResultSuccess"),
        Refused = new("PayResultFailed"),
        NotPaid = new("PayResultServerReturnError", Tip: "付款没有成功，请稍后再试"),
        NotConnected = new("PayResultNetworkFail", Tip: "网络连接失败，请稍后再试"),
        Unknown = new("PayResultOrderSerialSubmitted", Notice: "付款还没有结果。如果已经付款，东西会自己放进行囊，请不要重复购买"),
        Cancelled = new("PayResultUserCancel", Tip: "已取消购买"),
        PaidBefore = new("PayResultUserCancel", Notice: "上一笔付款已经成功，东西在行囊里"),
        UnknownBefore = new("PayResultNetworkFail", Notice: "上一笔付款还没有结果，请稍后再买"),
        OneAtATime = new("PayResultUserCancel", Tip: "正在付款，请稍候"),
        Broken = new("PayResultOtherError");
}
