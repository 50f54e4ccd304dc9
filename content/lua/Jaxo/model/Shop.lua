-- Purchases with money.

Shop = {}

--- The publisher's window follows. What was paid for arrives with the player's new data.
function Shop.Buy(item, price, count)
  Messenger.Broadcast("trade.lua.pay", { objid = item, num = count or 1, price = price, tp = 0, tag1 = 0, tag2 = 0, tag3 = 0 })
end
