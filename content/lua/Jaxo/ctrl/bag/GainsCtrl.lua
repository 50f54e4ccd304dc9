-- Shows things that the player has just gained. A tap anywhere goes on.

local dialog = {}
GainsCtrl = dialog

function dialog.GetPanelName() return "bag/Gains", "gains" end

function dialog.Awake(lb) lb:AddClick(dialog.veil, function() UIController.Close("bag/Gains") end, "NoClickEffect") end

function dialog.OnCreate(things)
  local cards = dialog.things:UpdateItems(#things)
  for i, thing in ipairs(things) do cards[i - 1].self:Show(thing) end -- lists of the client begin at 0
end
