-- Shows a letter, or a notice of the harbour: { title, text } and perhaps `gifts`, which can be taken once.

local Bag = require "Jaxo/model/Bag"
local Letters = require "Jaxo/model/Letters"
local T = require("service/Language").Text

local dialog = {}
LetterCtrl = dialog

-- Where the links in letters lead.
local places = { bag = "bag/Bag", shop = "shop/Shop", keepers = "keepers/KeeperList" }

local Margin, WithButton, WithGifts = 48, 160, 336 -- what stays free around the text

local letter

function dialog.GetPanelName() return "letters/Letter", "letter" end

function dialog.Awake(lb)
  lb:AddClick(dialog.close, dialog.GoOn)
  for link, place in pairs(places) do LuaUtil.SetClickForHref(dialog.text, link, function() dialog.Follow(place) end) end
end

function dialog.OnCreate(shown)
  letter = shown
  dialog.veil:SetActive(not UIController.IsOpen("letter_list"))
  dialog.title.text = T(letter.title)
  -- Each line of a letter has its own translation.
  dialog.text.text = letter.text:gsub("[^\n]+", function(line) return T(line) end) .. "\n"
  dialog.Hears(Letters.changed, dialog.ShowGifts)
  dialog.ShowGifts()
end

function dialog.ShowGifts()
  local gifts = letter.gifts and not letter.isTaken and letter.gifts or {}
  local known = Bag.Known(gifts)
  local cards = dialog.gifts:UpdateItems(#known)
  for i, gift in ipairs(known) do cards[i - 1].self:Show(gift) end -- lists of the client begin at 0
  dialog.page.offsetMin = Vector2.New(Margin, #gifts > 0 and WithGifts or WithButton)
  dialog.closeLabel.text = #gifts > 0 and T("收下") or T("知道了")
  dialog.hasGifts = #gifts > 0
end

--- Takes what came with the letter, or closes it.
function dialog.GoOn()
  if dialog.hasGifts then Letters.TakeGifts(letter) else UIController.Close("letters/Letter") end
end

function dialog.Follow(place)
  UIController.Close("letters/Letter")
  UIController.Close("letters/LetterList")
  UIController.Open(place)
end
