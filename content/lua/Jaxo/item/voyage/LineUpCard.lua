-- A keeper who can sail; those who do are lit.

local T = require("service/Language").Text

LineUpCard = class()

--- The list uses its cards again and again.
function LineUpCard:Show(keeper, isChosen, press)
  self.lb:AddClick(self.gameObject, press)
  LuaUtil.SetImage(self.face, keeper.about.icon, false)
  self.level.text = T("%d级", keeper.level)
  self.lit:SetActive(isChosen)
end
