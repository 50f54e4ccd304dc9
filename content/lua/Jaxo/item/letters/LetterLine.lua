-- A letter in the list; pressing it opens the letter.

local Letters = require "Jaxo/model/Letters"
local T = require("service/Language").Text

LetterLine = class()

function LetterLine:Show(letter)
  self.letter = letter
  self.lb:AddSelfClick(self.gameObject, self.Open, self)
  self.title.text = T(letter.title)
  self.date.text = os.date("%Y-%m-%d", letter.sentAt)
  self.mark:SetActive(Letters.IsWaiting(letter))
  self.gifts:SetActive(letter.hasGifts and not letter.isTaken)
  -- What was read steps back.
  self.sign.Color = Color.New(1, 0.78, 0.34, letter.isNew and 1 or 0.45)
  self.title.Color = Color.New(1, 0.96, 0.9, letter.isNew and 1 or 0.7)
end

function LetterLine:Open() Letters.Open(self.letter) end
