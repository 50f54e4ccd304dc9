-- All keepers, in an order of the player's choice.

local Keepers = require "Jaxo/model/Keepers"
local T = require("service/Language").Text

local dialog = {}
KeeperListCtrl = dialog

-- By the names of their buttons.
local orders = {
  byPower = function(keeper) return keeper:Power() end,
  byLevel = function(keeper) return keeper.level end,
  byStar = function(keeper) return keeper.stars end,
}
local order = "byPower"

function dialog.GetPanelName() return "keepers/KeeperList", "keeper_list" end

function dialog.Awake(lb)
  lb:AddClick(dialog.back, function() UIController.Close("keepers/KeeperList") end)
  for name in pairs(orders) do
    lb:AddClick(dialog[name].gameObject, function()
      order = name
      dialog.cards:ReturnStarPos()
      dialog.Show()
    end)
  end
end

function dialog.OnCreate()
  Keepers.LoadWeapons()
  dialog.Hears(Keepers.changed, dialog.Show)
  dialog.Hears(Keepers.told, dialog.Show)
  dialog.Show()
end

function dialog.Show()
  for name in pairs(orders) do dialog[name].lit:SetActive(name == order) end
  local keepers = Keepers.Sorted(orders[order])
  dialog.count.text = T("共%d位", #keepers)
  -- Only cards in view exist; each is filled when it comes. The client counts from 0.
  dialog.cards.createItemCb = function(index, card) card.self:Show(keepers[index + 1]) end
  dialog.cards:UpdateItems(#keepers)
end
