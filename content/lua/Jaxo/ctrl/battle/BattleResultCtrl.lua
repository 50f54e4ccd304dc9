-- How the battle ended, and where to go from here.

local Battle = require "Jaxo/model/Battle"
local T = require("service/Language").Text

local dialog = {}
BattleResultCtrl = dialog

function dialog.GetPanelName() return "battle/BattleResult", "battle_result" end

function dialog.Awake(lb)
  lb:AddClick(dialog.home, function() Battle.Leave() end)
  lb:AddClick(dialog.again, function() Battle.Leave(true) end)
end

function dialog.OnCreate()
  local isWon, own = Battle.show.isWon, Battle.show.fight.own
  dialog.title.text = T(isWon and "灯火通明" or "灯灭了")
  dialog.text.text = T(isWon and "黑暗退回了海里。" or "没关系，天亮前还能再来一次。")
  local cards = dialog.heroes:UpdateItems(#own)
  for i, unit in ipairs(own) do cards[i - 1].self:Show(unit) end
end
