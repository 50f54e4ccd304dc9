-- Shows one of the longer texts of Jaxo/model/Letters.

local dialog = {}
LetterCtrl = dialog

function dialog.GetPanelName() return "common/Letter", "letter" end

function dialog.Awake(lb)
  lb:AddClick(dialog.close, function() UIController.Close("common/Letter") end)
end

function dialog.OnCreate(letter)
  dialog.title.text = letter.title
  dialog.text.text = letter.text
end
