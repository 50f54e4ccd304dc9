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

local clock -- shows how the oil gathers

function dialog.GetPanelName() return "main/Jaxo_MainUI", "jaxo_mainui" end

function dialog.Awake(lb)
  lb:AddClick(dialog.collect, dialog.Collect)
  lb:AddClick(dialog.sail, function() Battle.SetOut(function() UIController.Close("main/Jaxo_MainUI") end) end)
  lb:AddClick(dialog.keepers, function() UIController.Open("keepers/KeeperList") end)
  lb:AddClick(dialog.bag, function() UIController.Open("bag/Bag") end)
  lb:AddClick(dialog.shop, function() UIController.Open("shop/Shop") end)
  lb:AddClick(dialog.letters, function() UIController.Open("letters/LetterList") end)
  lb:AddClick(dialog.chat, function() UIController.Open("chat/Chat") end)
  lb:AddClick(dialog.settings, function() UIController.Open("settings/Settings") end)
end

function dialog.OnCreate()
  Player.changed:Add(dialog.ShowPlayer)
  Harvest.changed:Add(dialog.ShowGathered)
  Harvest.taken:Add(dialog.ShowTaken)
  Bag.changed:Add(dialog.ShowMarks)
  Letters.changed:Add(dialog.ShowMarks)
  Friends.changed:Add(dialog.ShowMarks)
  Chat.said:Add(dialog.ShowSaid)
  if clock then clock:stop() end
  clock = Timer.new(dialog.ShowGathered, 1, -1)
  dialog.ShowPlayer()
  dialog.ShowGathered()
  dialog.ShowMarks()
  Guide.GoOn()
end

function dialog.OnClose()
  clock:stop()
  Player.changed:Remove(dialog.ShowPlayer)
  Harvest.changed:Remove(dialog.ShowGathered)
  Harvest.taken:Remove(dialog.ShowTaken)
  Bag.changed:Remove(dialog.ShowMarks)
  Letters.changed:Remove(dialog.ShowMarks)
  Friends.changed:Remove(dialog.ShowMarks)
  Chat.said:Remove(dialog.ShowSaid)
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

--- Rises where the oil was.
function dialog.ShowTaken(amount) MessageBox2.ShowSkillUIPop(T("灯油 +%d", amount), "", Home.Tower()) end

--- Who sees the talk itself needs no news of it.
function dialog.ShowSaid(line)
  if UIController.layer:DialogIsOpen("chat") then return end
  dialog.news:showstring(("%s: %s"):format(LuaUtil.AsTyped(line.name), LuaUtil.AsTyped(line.words)))
end
