-- The letters that the player has received.

local Letters = require "Jaxo/model/Letters"

local dialog = {}
LetterListCtrl = dialog

function dialog.GetPanelName() return "letters/LetterList", "letter_list" end

function dialog.Awake(lb)
  lb:AddClick(dialog.close, function() UIController.Close("letters/LetterList") end)
end

function dialog.OnCreate()
  dialog.Hears(Letters.changed, dialog.Show)
  dialog.Hears(Letters.opened, dialog.Open)
  dialog.Show()
end

function dialog.Open(letter) UIController.Open("letters/Letter", letter) end

function dialog.Show()
  local letters = Letters.All()
  dialog.lines.createItemCb = function(index, line) line.self:Show(letters[index + 1]) end
  dialog.lines:UpdateItems(#letters)
  dialog.empty:SetActive(#letters == 0)
end
