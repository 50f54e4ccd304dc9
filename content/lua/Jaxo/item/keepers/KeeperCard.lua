-- A keeper in the list; pressing it opens their page.

local T = require("service/Language").Text

KeeperCard = class()

--- The list uses its cards again and again; each time they have forgotten their clicks.
function KeeperCard:Show(keeper)
  self.keeper = keeper
  self.lb:AddSelfClick(self.gameObject, self.Open, self)
  LuaUtil.SetImage(self.face, keeper.about.icon, false)
  self.name.text = T(keeper.about.name)
  self.level.text = T("%d级", keeper.level)
  self.stars.text = ("★"):rep(keeper.stars)
  self.power.text = T("战力 %d", keeper:Power())
end

function KeeperCard:Open() UIController.Open("keepers/KeeperPage", self.keeper.id) end
