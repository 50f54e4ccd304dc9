-- The battle rests while this is open.

local Battle = require "Jaxo/model/Battle"

local dialog = {}
BattlePauseCtrl = dialog

function dialog.GetPanelName() return "battle/BattlePause", "battle_pause" end

function dialog.Awake(lb)
  lb:AddClick(dialog.on, function() UIController.Close("battle/BattlePause") end)
  lb:AddClick(dialog.leave, function() Battle.Leave() end)
end

function dialog.OnCreate() Battle.show:Pause(true) end

function dialog.OnClose()
  if Battle.show then Battle.show:Pause(false) end
end
