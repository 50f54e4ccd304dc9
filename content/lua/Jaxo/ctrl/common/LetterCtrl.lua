-- Shows one of the longer texts of Jaxo/model/Letters.

local Language = require "service/Language"

local dialog = {}
LetterCtrl = dialog

function dialog.GetPanelName() return "common/Letter", "letter" end

function dialog.Awake(lb)
  lb:AddClick(dialog.close, function() UIController.Close("common/Letter") end)
end

function dialog.OnCreate(letter)
  dialog.title.text = Language.Text(letter.title)
  dialog.text.text = Language.Pick(letter.text) .. "\n"
end
