-- The talk of the bay.

local Chat = require "Jaxo/model/Chat"

local dialog = {}
ChatCtrl = dialog

function dialog.GetPanelName() return "chat/Chat", "chat" end

function dialog.Awake(lb)
  lb:AddClick(dialog.close, function() UIController.Close("chat/Chat") end)
  lb:AddClick(dialog.send, dialog.Send)
  dialog.field.Entered:Add(dialog.Send)
  local all = {}
  for i = 1, 18 do all[i] = ("#%02d"):format(i) end
  dialog.emoji.text = table.concat(all)
  dialog.emoji.OnSubImgClick = function(index) dialog.Write(all[index + 1]) end
end

function dialog.OnCreate()
  Chat.said:Add(dialog.Show)
  dialog.Show()
end

function dialog.OnClose() Chat.said:Remove(dialog.Show) end

function dialog.Write(words) dialog.field.text = dialog.field.text .. words end

function dialog.Send()
  if dialog.field.text:match("%S") then Chat.Say(dialog.field.text) end
  dialog.field.text = ""
end

function dialog.Show()
  local lines = dialog.lines:UpdateItems(#Chat.lines)
  for i, line in ipairs(Chat.lines) do
    lines[i - 1].self:Show(line, function(name) dialog.Write("@" .. name .. " ") end) -- lists of the client begin at 0
  end
  dialog.lines:CenterOnLast(0.2)
end
