-- The general store: goods for oil, others for money, and what is new.

local Bag = require "Jaxo/model/Bag"
local Signal = require "service/Signal"

-- `refused` tells that something was not sold for oil. `paid` tells how a payment ended: nothing when the goods are in the
-- bag, or the reason why not.
local Shop = { changed = Signal.New(), refused = Signal.New(), paid = Signal.New(), goods = {}, news = {} }

local Store = 1 -- the number of the only shop for oil

function Shop.Init()
  CmdHandler.On(9, 2, "stShopLoadResult", function(message)
    local goods = {}
    for i, offer in ipairs(message.goods) do goods[i] = { id = offer.goodsID, count = 1 } end
    Shop.goods = Bag.Known(goods)
    Shop.changed:Send()
  end)
  CmdHandler.On(9, 6, "stShopBuyResult", function(message)
    if message.result ~= 0 then Shop.refused:Send() end
  end)
  CmdHandler.On(49, 3, "stMobileMSDKChargeReturnUserCmd", function(message)
    CmdHandler.Answered(49, 2) -- a refusal comes in place of an order
    Shop.paid:Send(message.retcode ~= 0 and message.retmsg or nil)
  end)
  -- The publisher's word comes also while the game server is away.
  Messenger.AddListener("trade.pay.sdk.success", function() Shop.paid:Send() end)
  Messenger.AddListener("trade.pay.sdk.failed", function() Shop.paid:Send("付款没有成功，请稍后再试") end)
  Messenger.AddListener("display.texture", function(pictures)
    for i = 1, pictures.Count do Shop.news[i] = pictures[i - 1].descImages end -- lists of the client begin at 0
    Shop.changed:Send()
  end)
end

--- `changed` follows for the goods, and once for the pictures of what is new.
function Shop.Load()
  CmdHandler.Send(9, 1, "stShopLoad", { shopID = Store })
  if #Shop.news == 0 then Messenger.Broadcast("texture.loader.lua", { zone = Player.data.zone }) end
end

--- For oil. The bag tells what comes, or `refused` follows.
function Shop.Buy(thing)
  if CmdHandler.MayAsk(9, 6) then CmdHandler.Send(9, 5, "stShopBuy", { shopID = Store, id = thing.id, goodsCount = 1 }) end
end

--- For money. The publisher's window follows, which tells for itself when the player changes their mind.
function Shop.Pay(item, price, count)
  if not CmdHandler.MayAsk(49, 2) then return end
  Messenger.Broadcast("trade.lua.pay", { objid = item, num = count or 1, price = price, tp = 0, tag1 = 0, tag2 = 0, tag3 = 0 })
end

return Shop
