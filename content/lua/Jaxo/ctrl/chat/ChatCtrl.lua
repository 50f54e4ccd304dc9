-- The talk of the bay, or with one friend alone when the dialog opens with a person.

local Chat = require "Jaxo/model/Chat"
local Friends = require "Jaxo/model/Friends"
local T = require("service/Language").Text
require "Jaxo/item/chat/ChatLine"

local dialog = {}
ChatCtrl = dialog

local Near = 80 -- who is no farther from the last line than this wants to see the next one

-- In the field an emoji is one character, these two bytes and 128 + its number; on its way it is "#" and its number.
local Emoji = "\238\128"

local friend -- the other one's number, or nil
local heights -- of all lines, which the list knows before they come into view

function dialog.GetPanelName() return "chat/Chat", "chat" end

function dialog.Awake(lb)
  lb:AddClick(dialog.close, function() UIController.Close("chat/Chat") end)
  lb:AddClick(dialog.friends, function()
    UIController.Close("chat/Chat")
    UIController.Open("friends/FriendList")
  end)
  lb:AddClick(dialog.send, dialog.Send)
  dialog.field.Entered:Add(dialog.Send)
  dialog.field.Changed:Add(function(words) LuaUtil.SetGray(dialog.send, not words:match("%S")) end)
  for number = 1, dialog.emoji.ChildCount do
    local button = dialog.emoji:Child(number - 1)
    LuaUtil.SetImage(button:Child(0).Object:Get("Image"), ("emoji%02dobj0"):format(number), false)
    lb:AddClick(button.Object, function() dialog.Write(Emoji .. string.char(128 + number)) end)
  end
end

function dialog.OnCreate(person)
  friend = person and person.id
  dialog.title.text = person and LuaUtil.AsTyped(person.name) or T("灯下闲谈")
  dialog.Hears(Chat.said, dialog.ShowNew)
  dialog.Hears(Chat.cleared, dialog.ShowEmpty)
  dialog.Hears(Friends.changed, dialog.ShowMark)
  dialog.ShowAll()
  dialog.ShowMark()
  dialog.Load()
  dialog.Hears("end.of.init.user.data", dialog.Load) -- the server is back
end

function dialog.Load()
  if friend then Chat.Load(friend) end
end

function dialog.Write(words)
  dialog.field.text = dialog.field.text .. words
  dialog.field:Begin()
end

--- Who talks goes on talking: the field keeps the keyboard.
function dialog.Send()
  local words = dialog.field.text:gsub(Emoji .. "(.)", function(byte) return ("#%02d"):format(byte:byte() - 128) end)
  if not words:match("%S") or Chat.Say(words, friend) then dialog.field.text = "" end
  dialog.field:Begin()
end

function dialog.ShowMark()
  if friend then Chat.Seen(friend) end
  dialog.newFriends:SetActive(Friends.AnyNews())
end

local function measure(lines)
  for i = #heights + 1, #lines do
    dialog.ruler.text = ChatLine.Marked(lines[i])
    heights[i] = dialog.ruler.preferredHeight
  end
end

function dialog.ShowAll()
  local lines = Chat.Lines(friend)
  heights = {}
  measure(lines)
  dialog.empty:SetActive(#lines == 0 and not friend) -- a friend's lines may still be on their way
  dialog.lines.SizeTable = heights
  dialog.lines.createItemCb = function(index, item)
    item.self:Show(Chat.Lines(friend)[index + 1], function(name) dialog.Write("@" .. name .. " ") end) -- lists of the client begin at 0
  end
  dialog.lines:UpdateItems(#lines)
  dialog.lines:CenterOnLast(0)
end

--- Lines follow at once, where there are any.
function dialog.ShowEmpty(whose)
  if whose == friend then dialog.empty:SetActive(true) end
end

--- Lines that are there stay as they are.
function dialog.ShowNew(line)
  if line.friend ~= friend then return end
  local lines = Chat.Lines(friend)
  if #lines <= #heights then return dialog.ShowAll() end
  local content = dialog.lines.Object.Rect
  local below = content.Rect.height - dialog.page.Rect.height - content.anchoredPosition.y
  measure(lines)
  dialog.empty:SetActive(false)
  dialog.lines:Refresh(#lines)
  if below < Near then dialog.lines:CenterOnLast(0.2) end
end
