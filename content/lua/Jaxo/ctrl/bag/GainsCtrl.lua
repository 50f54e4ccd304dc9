-- Shows things that the player has just gained. A tap anywhere goes on, to what has come meanwhile or back to the game.

local dialog = {}
GainsCtrl = dialog

local waiting = {} -- lists of things; the first one is shown

function dialog.GetPanelName() return "bag/Gains", "gains" end

function dialog.Awake(lb) lb:AddClick(dialog.veil, dialog.GoOn, "NoClickEffect") end

function dialog.OnCreate(things)
  table.insert(waiting, things)
  dialog.Show()
end

function dialog.OnClose() waiting = {} end

function dialog.Show()
  local things = waiting[1]
  local cards = dialog.things:UpdateItems(#things)
  for i, thing in ipairs(things) do cards[i - 1].self:Show(thing) end -- lists of the client begin at 0
end

function dialog.GoOn()
  if #waiting == 1 then return UIController.Close("bag/Gains") end
  table.remove(waiting, 1)
  dialog.Show()
end
