-- So many of something.

local Bag = require "Jaxo/model/Bag"
local T = require("service/Language").Text

ThingCard = class()

function ThingCard:Show(thing)
  local about = Bag.About(thing)
  LuaUtil.SetImage(self.picture, about.icon, false)
  self.name.text = T(about.name)
  self.count.text = "×" .. thing.count
end

-- These two are called by lists of cells.

function ThingCard:Update(thing) self:Show(thing) end

function ThingCard:OnSelect(isChosen)
  self.lit:SetActive(isChosen)
  self.name.Color = isChosen and Color.New(0.29, 0.16, 0.05, 1) or Color.New(1, 0.96, 0.9, 1)
end
