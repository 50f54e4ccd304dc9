-- A keeper in the list; pressing it opens their page.

KeeperCard = class()

--- The list uses its cards again and again; each time they have forgotten their clicks.
function KeeperCard:Show(keeper)
  self.keeper = keeper
  self.lb:AddSelfClick(self.gameObject, self.Open, self)
  LuaUtil.SetImage(self.face, keeper.about.icon, false)
  self.name.text = keeper.about.name
  self.level.text = ("%d级"):format(keeper.level)
  self.stars.text = ("★"):rep(keeper.stars)
  self.power.text = ("战力 %d"):format(keeper:Power())
end

function KeeperCard:Open() UIController.Open("keepers/KeeperPage", self.keeper.id) end
