-- Something that is sold for money, as its row of the tables tells.

local Bag = require "Jaxo/model/Bag"
local Shop = require "Jaxo/model/Shop"
local T = require("service/Language").Text

ShopCharge = class()

local Pause = 2 -- seconds; a second tap within them is no second order

local orderedAt = 0

function ShopCharge:Show(charge)
  local about = Bag.About { id = charge.objId }
  self.charge = charge
  self.lb:AddSelfClick(self.buy, self.Buy, self)
  LuaUtil.SetImage(self.picture, about.icon, false)
  self.name.text = T(about.name)
  self.story.text = T(about.desc)
  self.price.text = ("¥%g"):format(charge.price / 100)
end

function ShopCharge:Buy()
  if os.time() - orderedAt < Pause then return end
  orderedAt = os.time()
  Shop.Pay(self.charge.objId, self.charge.price)
end
