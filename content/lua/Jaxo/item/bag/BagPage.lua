-- The page of the bag that all its tabs share. The client tells it which of them was chosen.

local Bag = require "Jaxo/model/Bag"

BagPage = class()

local kinds = { useful = 1, keepsakes = 2 } -- by the names of the tabs; the first one shows everything

--- `bag` is the dialog, which the tabs hand over.
function BagPage:OnTabOn(tab, bag)
  self.bag, self.kind = bag, kinds[tab]
  bag.page = self
  self.list.SelectHandler = function(_, thing) bag.Choose(thing) end
  self:Show()
end

--- The chosen thing stays chosen while there is some of it.
function BagPage:Show()
  local things, index = Bag.Things(self.kind), 0
  for i, thing in ipairs(things) do
    if self.bag.chosen and thing.id == self.bag.chosen.id then index = i - 1 end
  end
  self.list:SetData(things)
  self.empty:SetActive(#things == 0)
  if #things > 0 then self.list:SetSelectIndex(index) else self.bag.Choose() end
end
