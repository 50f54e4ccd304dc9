-- What the player owns, under tabs, and a look at one thing. Jaxo/item/bag/BagPage leads the pages.

local Bag = require "Jaxo/model/Bag"
local T = require("service/Language").Text

local dialog = {}
BagCtrl = dialog

function dialog.GetPanelName() return "bag/Bag", "bag" end

function dialog.Awake(lb)
  lb:AddClick(dialog.back, function() UIController.Close("bag/Bag") end)
  lb:AddClick(dialog.use, function() Bag.Use(dialog.chosen) end)
  dialog.tabs.context = dialog -- pages get it when their tab is chosen
end

function dialog.OnCreate()
  dialog.Hears(Bag.changed, dialog.ShowThings)
  dialog.Hears(Bag.refused, dialog.TellRefused)
  dialog.Choose()
end

function dialog.OnClose()
  Bag.Seen()
  dialog.page = nil -- the next opening has pages of its own
end

function dialog.ShowThings()
  if dialog.page then dialog.page:Show() end
end

--- Shows a thing, or none.
function dialog.Choose(thing)
  dialog.chosen = thing
  dialog.panel:SetActive(thing ~= nil)
  if not thing then return end
  local about = Bag.About(thing)
  LuaUtil.SetImage(dialog.picture, about.icon, false)
  dialog.name.text = T(about.name)
  dialog.story.text = T(about.desc)
  dialog.owned.text = T("拥有 %d", thing.count)
  dialog.use:SetActive(Bag.CanUse(thing))
end

function dialog.TellRefused() MessageBox.ShowLableTips(T("现在用不了")) end
