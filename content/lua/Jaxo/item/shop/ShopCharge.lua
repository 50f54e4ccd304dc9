-- Something that is sold for money, as its row of the tables tells.

local Bag = require "Jaxo/model/Bag"
local Shop = require "Jaxo/model/Shop"
local T = require("service/Language").Text

ShopCharge = class()

function ShopCharge:Show(charge)
  local about = Bag.About { id = charge.objId }
  self.charge = charge
  self.lb:AddSelfClick(self.buy, self.Buy, self)
  LuaUtil.SetImage(self.picture, about.icon, false)
  self.name.text = T(about.name)
  self.story.text = T(about.desc)
  self.price.text = ("¥%g"):format(charge.price / 100)
end

function ShopCharge:Buy() Shop.Pay(self.charge.objId, self.charge.price) end
