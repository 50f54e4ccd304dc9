-- Something that is sold for oil. Its price is coral when the player cannot pay it.

local Bag = require "Jaxo/model/Bag"
local Shop = require "Jaxo/model/Shop"
local T = require("service/Language").Text

ShopGoods = class()

function ShopGoods:Show(thing)
  local about = Bag.About(thing)
  self.thing, self.cost = thing, about.price
  self.lb:AddSelfClick(self.buy, self.Buy, self)
  LuaUtil.SetImage(self.picture, about.icon, false)
  self.name.text = T(about.name)
  self.price.text = tostring(self.cost)
  self.price.Color = Player.Oil() < self.cost and Color.New(1, 0.42, 0.37, 1) or Color.New(1, 0.96, 0.9, 1)
end

function ShopGoods:Buy()
  if Player.Oil() < self.cost then return Shop.refused:Send() end
  Shop.Buy(self.thing)
end
