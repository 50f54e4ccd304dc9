-- People, with those first who wait for an answer.

local Friends = require "Jaxo/model/Friends"

local dialog = {}
FriendListCtrl = dialog

function dialog.GetPanelName() return "friends/FriendList", "friend_list" end

function dialog.Awake(lb)
  lb:AddClick(dialog.close, function() UIController.Close("friends/FriendList") end)
  lb:AddClick(dialog.chat, function() dialog.Talk() end)
end

function dialog.OnCreate()
  dialog.Hears(Friends.changed, dialog.Show)
  dialog.Show()
  Friends.Load()
end

--- Goes to the talk with a friend, or to that of the bay.
function dialog.Talk(friend)
  UIController.Close("friends/FriendList")
  UIController.Open("chat/Chat", friend)
end

function dialog.Show()
  local entries = {}
  for _, kind in ipairs { "asking", "friends", "strangers" } do
    for _, person in ipairs(Friends[kind]) do table.insert(entries, { person = person, kind = kind }) end
  end
  dialog.lines.createItemCb = function(index, line) line.self:Show(entries[index + 1].person, entries[index + 1].kind) end
  dialog.lines:UpdateItems(#entries)
  dialog.empty:SetActive(Friends.areTold and #entries == 0)
end
