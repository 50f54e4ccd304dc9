-- For developers: shows how fast the game runs, and starts it again.

local Switch = require "service/Switch"

local dialog = {}
Zub_GMCtrl = dialog

--- The figures outlive a restart of the game, so only they themselves know whether they show.
local function ShowsSpeed() return Engine.SceneObject.Find("/Root/UIRoot/Text").ActiveSelf end

function dialog.GetPanelName() return "GM/Zub_GM", "zub_gm" end

function dialog.Awake(lb)
  lb:AddClick(dialog.speed.gameObject, dialog.TurnSpeed)
  lb:AddClick(dialog.restart, function() Messenger.Broadcast("restart.game") end)
  lb:AddClick(dialog.close, function() UIController.Close("GM/Zub_GM") end)
end

function dialog.OnCreate() Switch.Show(dialog.speed, ShowsSpeed()) end

function dialog.TurnSpeed()
  Messenger.Broadcast(ShowsSpeed() and "close.fps.tips" or "open.fps.tips")
  Switch.Show(dialog.speed, ShowsSpeed(), true)
end
