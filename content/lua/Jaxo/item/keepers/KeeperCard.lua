-- A keeper in the list; pressing it opens their page.

KeeperCard = class()

function KeeperCard:Awake(lb)
  lb:AddSelfClick(self.gameObject, self.Open, self)
end

function KeeperCard:Show(keeper)
  self.keeper = keeper
  LuaUtil.SetImage(self.face, keeper.about.icon, false)
  self.name.text = keeper.about.name
  self.level.text = ("%d级"):format(keeper.level)
  self.stars.text = ("★"):rep(keeper.stars)
  self.power.text = ("战力 %d"):format(keeper:Power())
end

function KeeperCard:Open() UIController.Open("keepers/KeeperPage", self.keeper.id) end
