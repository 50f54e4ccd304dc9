-- A new player's first choice: a face and a name.

local T = require("service/Language").Text

local dialog = {}
NewKeeperCtrl = dialog

local Faces = 6
local LongestName = 14 -- Latin letters; a Chinese character takes the room of two
local NameTaken, NameInvalid = 12, 21 -- answers of the server
local Patience = 15 -- seconds; without an answer the player may try again

local refusals = {
  [NameTaken] = "这个名字已经有人用了，换一个吧",
  [NameInvalid] = "海风不喜欢这个名字，换一个吧",
}

local chosen -- number of the face
local sent -- the timer that runs while the server thinks about the name

-- The keeper is there, and the island on its way.
CmdHandler.On(24, 1, "stUserInfoUserCmd", function()
  if sent then sent:stop() end
end)
CmdHandler.On(1, 6, "stGateReturnLoginFailedCmd", function(message) dialog.Refuse(refusals[message.byReturnCode]) end)

function dialog.GetPanelName() return "denglu/NewKeeper", "new_keeper" end

function dialog.Awake(lb)
  for face = 1, Faces do lb:AddClick(dialog["face" .. face], dialog.ChooseFace, face) end
  lb:AddClick(dialog.dice, dialog.ThrowDice)
  lb:AddClick(dialog.begin, dialog.Begin)
  lb:AddClick(dialog.back, dialog.Back)
  dialog.name.Changed:Add(function() dialog.refusal.text = "" end)
end

--- Calls `whenThere` when the player can begin.
function dialog.OnCreate(whenThere)
  whenThere()
  dialog.ChooseFace(math.random(Faces))
  dialog.ThrowDice()
end

function dialog.OnClose() dialog.StopWaiting() end

function dialog.ChooseFace(face)
  chosen = face
  dialog.ring.anchoredPosition = dialog["face" .. face].Rect.anchoredPosition
end

--- A name of two parts from the tables.
function dialog.ThrowDice()
  local first, second = ConfigAsset.GetAll("Name1Config"), ConfigAsset.GetAll("Name2Config")
  dialog.name.text = T(first[math.random(#first)].name) .. T(second[math.random(#second)].name)
end

function dialog.Begin()
  if sent then return end
  local name = dialog.name.text:gsub("%s", "")
  if name == "" then return dialog.Tell("还没有名字呢") end
  if dialog.Width(name) > LongestName then return dialog.Tell("名字太长了") end

  if not CmdHandler.Send(24, 2, "stCreateSelectUserCmd", { strUserName = name, charType = 1, sex = 1, face = chosen }) then return end
  sent = Timer.new(dialog.Refuse, Patience)
  dialog.beginLabel.text = T("正在点灯……")
end

function dialog.StopWaiting()
  if sent then sent:stop() end
  sent = nil
  dialog.beginLabel.text = T("点亮第一盏灯")
end

--- Back to the login, where another account or server can be chosen.
function dialog.Back()
  Messenger.Broadcast("net.closesocket")
  UIController.Close("denglu/NewKeeper")
end

--- The server's answer; it also says that there is no keeper yet, before the player has sent a name.
function dialog.Refuse(why)
  if not sent then return end
  dialog.StopWaiting()
  dialog.Tell(why or "没能点亮，请再试一次")
end

function dialog.Tell(why, ...) dialog.refusal.text = T(why, ...) end

--- The room that a text takes, in Latin letters. Each letter begins with a byte that continues no other.
function dialog.Width(text)
  local letters, latin = select(2, text:gsub("[^\128-\191]", "")), select(2, text:gsub("[%z\1-\127]", ""))
  return 2 * letters - latin
end
