using System.Security.Cryptography;
using ProtoCmd;
using Server.players;
using Server.shop;

namespace Server.game;

/// <summary>Opens orders for players, and delivers what the payment service says is paid.</summary>
internal sealed partial class Gateway
{
    private const uint MostAtOnce = 99;
    private const uint Refused = 1;

    /// <summary>Delivers an order, or gives the reason why not.</summary>
    public string? Pay(string account, string storeId, string amount, string number)
    {
        lock (OneAtATime)
        {
            if (players.FindOrder(account, number) is not var (player, order)) return "没有这个订单";
            if (order.IsPaid) return "订单已经支付过了";
            if (order.Product.StoreId != storeId || (order.Product.Price * order.Count).ToString() != amount) return "商品或金额不符";

            var paid = player with
            {
                Diamonds = player.Diamonds + order.Product.Diamonds * order.Count,
                Orders = [.. player.Orders.Where(other => other != order), order with { IsPaid = true }],
            };
            players.Replace(paid);
            TellDelivery(paid, order);
            return null;
        }
    }

    private void OpenOrder(GameConnection connection, stMobileChargeBeginUserCmd request)
    {
        if (players.Find(connection.Role) is not { } player) return;
        if (Array.Find(tables.Products, product => product.Item == request.objid) is not { } product || request.num is 0 or > MostAtOnce)
        {
            connection.Send(new stMobileMSDKChargeReturnUserCmd { objid = request.objid, num = request.num, retcode = Refused, retmsg = "没有这件商品" });
            return;
        }
        var order = new Order(RandomNumberGenerator.GetHexString(20), product, request.num);
        players.Replace(player with { Orders = [.. player.Orders, order] });
        connection.Send(new stMobileChargeBeginReturnUserCmd
        {
            objid = product.Item, num = order.Count, price = product.Price, objname = product.Name, billno = order.Number,
            tp = request.tp, tag1 = request.tag1, tag2 = request.tag2, tag3 = request.tag3,
        });
    }

    /// <summary>A player who has left finds it at the next visit.</summary>
    private void TellDelivery(Player player, Order order)
    {
        if (present.GetValueOrDefault((player.Account, player.Zone)) is not { } connection || connection.Role != player.Id) return;
        connection.Send(DataOf(player, silent: true));
        connection.Send(new stMobileMSDKChargeReturnUserCmd { objid = order.Product.Item, num = order.Count, price = order.Product.Price, billno = order.Number });
    }
}
