-- Sound, picture, language and account, as the client stores them.

local Switch = require "service/Switch"
local Language = require "service/Language"
local Quality = require "service/Quality"

local T = Language.Text

local dialog = {}
SettingsCtrl = dialog

local Prefs = zub.ZubPlayerPrefs

-- Each with the client's stored setting and the event that makes it heard at once.
local sounds = {
  music = { setting = "BGMCTRL", event = "musick.open" },
  sound = { setting = "SOUNDCTRL", event = "system.volume" },
}

function dialog.GetPanelName() return "settings/Settings", "settings" end

function dialog.Awake(lb)
  for name in pairs(sounds) do lb:AddClick(dialog[name].gameObject, dialog.Turn, name) end
  lb:AddClick(dialog.quality.gameObject, dialog.NextQuality)
  lb:AddClick(dialog.language.gameObject, Language.Next)
  lb:AddClick(dialog.account.gameObject, dialog.SwitchAccount)
  lb:AddClick(dialog.close, function() UIController.Close("settings/Settings") end)
end

function dialog.OnCreate()
  for name, sound in pairs(sounds) do Switch.Show(dialog[name], Prefs.GetInt(sound.setting, 1) == 1) end
  dialog.ShowQuality()
  dialog.language.value.text = Language.Name()
  dialog.account.value.text = LuaUtil.AsTyped(Account.name)
end

--- Switches music or sounds on or off.
function dialog.Turn(name)
  local sound = sounds[name]
  local isOn = Prefs.GetInt(sound.setting, 1) ~= 1
  Prefs.SetInt(sound.setting, isOn and 1 or 0)
  Messenger.Broadcast(sound.event, isOn)
  Switch.Show(dialog[name], isOn, true)
end

function dialog.ShowQuality() dialog.quality.value.text = T(Quality.Name()) end

function dialog.NextQuality()
  Quality.Next()
  dialog.ShowQuality()
end

function dialog.SwitchAccount()
  MessageBox.ShowOKCancel(T("要离开灯屿，换一个账号吗？"), function() Messenger.Broadcast("switch.accout", true) end)
end
