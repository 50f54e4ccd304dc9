-- The main screen: who plays, what they own, and the ways to all other places.

local Bag = require "Jaxo/model/Bag"
local Battle = require "Jaxo/model/Battle"
local Chat = require "Jaxo/model/Chat"
local Friends = require "Jaxo/model/Friends"
local Guide = require "Jaxo/model/Guide"
local Harvest = require "Jaxo/model/Harvest"
local Home = require "Jaxo/scene/Home"
local Letters = require "Jaxo/model/Letters"
local T = require("service/Language").Text

local dialog = {}
Jaxo_MainUICtrl = dialog

-- What opens over the island.
local places = {
  keepers = "keepers/KeeperList", bag = "bag/Bag", shop = "shop/Shop", letters = "letters/LetterList", chat = "chat/Chat",
  settings = "settings/Settings",
}

local clock -- shows how the oil gathers
local hasSailed -- the chart is on its way, and nothing opens over it

function dialog.GetPanelName() return "main/Jaxo_MainUI", "jaxo_mainui" end

function dialog.Awake(lb)
  lb:AddClick(dialog.collect, dialog.Collect)
  lb:AddClick(dialog.sail, dialog.Sail)
  for button, name in pairs(places) do
    lb:AddClick(dialog[button], function()
      if not hasSailed then UIController.Open(name) end
    end)
  end
end

function dialog.OnCreate()
  hasSailed = false
  dialog.Hears(Player.changed, dialog.ShowPlayer)
  dialog.Hears(Harvest.changed, dialog.ShowGathered)
  dialog.Hears(Harvest.taken, dialog.ShowTaken)
  dialog.Hears(Bag.changed, dialog.ShowMarks)
  dialog.Hears(Letters.changed, dialog.ShowMarks)
  dialog.Hears(Friends.changed, dialog.ShowMarks)
  dialog.Hears(Chat.said, dialog.ShowSaid)
  if clock then clock:stop() end
  clock = Timer.new(dialog.ShowGathered, 1, -1)
  dialog.ShowPlayer()
  dialog.ShowGathered()
  dialog.ShowMarks()
  Guide.GoOn()
end

function dialog.OnClose() clock:stop() end

--- What waited may have been seen in the dialog that was open.
function dialog.OnFocus() dialog.ShowMarks() end

--- What rises from the tower is not seen over other dialogs.
function dialog.OnBlur() MessageBox2.Init() end

function dialog.Sail()
  hasSailed = true
  Battle.SetOut()
end

function dialog.Collect()
  if Harvest.Gathered() > 0 then Harvest.Take() else MessageBox.ShowLableTips(T("灯塔里还是空的，等一会儿吧")) end
end

function dialog.ShowPlayer()
  LuaUtil.SetImage(dialog.face, ("keeper_%02d"):format(Player.data.face), false)
  dialog.name.text = LuaUtil.AsTyped(Player.data.name)
  dialog.rank.text = T("守灯人 · %d级", Player.data.level)
  dialog.oil.text = tostring(Player.Oil())
end

function dialog.ShowGathered()
  dialog.gathered.text = T("灯塔里攒了 %d 滴灯油", Harvest.Gathered())
end

--- Where something waits for the player.
function dialog.ShowMarks()
  dialog.newThings:SetActive(Bag.hasNew == true)
  dialog.newLetters:SetActive(Letters.AnyWaiting())
  dialog.newTalk:SetActive(Friends.AnyNews())
end

--- Rises where the oil was, in place of what still rises there.
function dialog.ShowTaken(amount)
  MessageBox2.Init()
  MessageBox2.ShowSkillUIPop(T("灯油 +%d", amount), "", Home.Tower())
end

--- Who sees the talk itself needs no news of it.
function dialog.ShowSaid(line)
  if UIController.layer:DialogIsOpen("chat") then return end
  dialog.news:showstring(("%s: %s"):format(LuaUtil.AsTyped(line.name), LuaUtil.AsTyped(line.words)))
end
