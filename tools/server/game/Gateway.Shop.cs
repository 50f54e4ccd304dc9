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
    public string? Pay(string? account, string storeId, string amount, string number)
    {
        lock (OneAtATime)
        {
            if (players.FindOrder(account, number) is not var (player, order)) return "没有这个订单";
            if (order.IsPaid) return "订单已经支付过了";
            if (order.Product.StoreId != storeId || (order.Product.Price * order.Count).ToString() != amount) return "商品或金额不符";

            var paid = player with { Orders = [.. player.Orders.Where(other => other != order), order with { IsPaid = true }] };
            // A player who has left finds it at the next visit.
            var connection = ConnectionOf(player);
            Give(connection, paid, new Thing(order.Product.Item, (int)order.Count));
            connection?.Send(new stMobileMSDKChargeReturnUserCmd { objid = order.Product.Item, num = order.Count, price = order.Product.Price, billno = order.Number });
            return null;
        }
    }

    /// <summary>For a client that has heard no answer to a payment: whether the order is paid. If not, it is given up.</summary>
    public bool CloseOrder(string account, string number)
    {
        lock (OneAtATime)
        {
            if (players.FindOrder(account, number) is not var (player, order)) return false;
            if (!order.IsPaid) players.Replace(player with { Orders = [.. player.Orders.Where(other => other != order)] });
            return order.IsPaid;
        }
    }

    private void OpenOrder(GameConnection connection, Player player, stMobileChargeBeginUserCmd request)
    {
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

    /// <summary>There is one shop for oil: whatever has a price there is in it, as often as players like.</summary>
    private void ShowGoods(GameConnection connection, stShopLoad request)
    {
        var goods = tables.Things.Values.Where(thing => thing.price > 0).OrderBy(thing => thing.sortid);
        var answer = new stShopLoadResult { shopID = request.shopID };
        answer.goods.AddRange(goods.Select(thing => new t_ShopGoods { id = (uint)thing.id, goodsID = (uint)thing.id }));
        answer.size = (uint)answer.goods.Count;
        connection.Send(answer);
    }

    private void SellGoods(GameConnection connection, Player role, stShopBuy request)
    {
        var answer = new stShopBuyResult { shopID = request.shopID, id = request.id, goodsCount = request.goodsCount, result = Refused };
        if (request.goodsCount is > 0 and <= MostAtOnce && tables.Things.GetValueOrDefault(request.id) is { price: > 0 } thing && role.Oil >= thing.price * request.goodsCount)
        {
            Give(connection, role, new Thing(Oil, -thing.price * (int)request.goodsCount), new Thing(request.id, (int)request.goodsCount));
            answer.result = 0;
        }
        connection.Send(answer);
    }
}
