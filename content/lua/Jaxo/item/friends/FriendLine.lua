-- Somebody among the people: a friend to talk to, or one to be.

local Chat = require "Jaxo/model/Chat"
local Friends = require "Jaxo/model/Friends"
local T = require("service/Language").Text

FriendLine = class()

--- The list uses its lines again and again; each time they have forgotten their clicks.
function FriendLine:Show(person, kind)
  self.person, self.kind = person, kind
  local isWaiting = Friends.IsAsked(person) and kind == "strangers"
  LuaUtil.SetImage(self.face, ("keeper_%02d"):format(person.face), false)
  self.name.text = LuaUtil.AsTyped(person.name)
  self.about.text = kind == "asking" and T("想和你做朋友") or isWaiting and T("等待回音……") or T("守灯人 · %d级", person.level)
  self.talk:SetActive(kind == "friends")
  self.news:SetActive(Chat.HasNew(person.id))
  self.accept:SetActive(kind == "asking")
  self.ask:SetActive(kind == "strangers" and not isWaiting)
  self.leave:SetActive(kind ~= "strangers")
  for _, name in ipairs { "Talk", "Accept", "Ask", "Leave" } do self.lb:AddSelfClick(self[name:lower()], self[name], self) end
end

function FriendLine:Talk() FriendListCtrl.Talk(self.person) end

function FriendLine:Accept() Friends.Answer(self.person, true) end

function FriendLine:Ask()
  Friends.Ask(self.person)
  self:Show(self.person, self.kind)
end

function FriendLine:Leave()
  if self.kind == "asking" then return Friends.Answer(self.person, false) end
  local person = self.person
  MessageBox.ShowOKCancel(T("不再和 %s 做朋友了吗？", LuaUtil.AsTyped(person.name)), function() Friends.Leave(person) end)
end
