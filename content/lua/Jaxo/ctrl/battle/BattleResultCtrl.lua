-- How the battle ended, and where to go from here.

local Battle = require "Jaxo/model/Battle"
local T = require("service/Language").Text

local dialog = {}
BattleResultCtrl = dialog

local Gold, Moonlight = Color.New(1, 0.78, 0.34, 1), Color.New(0.66, 0.8, 1, 1)
local Clear, Night = Color.New(0, 0, 0, 0), Color.New(0.03, 0.07, 0.24, 0.8)
local Ink, WarmWhite = Color.New(0.29, 0.16, 0.05, 1), Color.New(1, 0.96, 0.9, 1)
local SecondsOfCount = 0.8

local counter -- counts the lights that were found

function dialog.GetPanelName() return "battle/BattleResult", "battle_result" end

function dialog.Awake(lb)
  lb:AddClick(dialog.home, function() Battle.Leave() end)
  lb:AddClick(dialog.again, function() Battle.Leave(true) end)
end

function dialog.OnCreate()
  local show = Battle.show
  local isWon, own = show.isWon, show.fight.own
  dialog.veil.Color = isWon and Clear or Night
  dialog.title.Color = isWon and Gold or Moonlight
  dialog.title.text = T(isWon and "灯火通明" or "灯灭了")
  dialog.text.text = T(isWon and "黑暗退回了海里。" or show.hasCast and "给守灯人添点油，灯会更亮。" or "头像亮起来时点它，守灯人会放出全部的光。")
  dialog.found.text = ""
  dialog.heroes.Object:SetActive(not isWon)
  if isWon then dialog.Count(show.fallen) else dialog.ShowHeroes(own) end
  dialog.Arrange()
  EachFrame.add(dialog.Arrange)
end

function dialog.OnClose()
  EachFrame.remove(dialog.Arrange)
  if counter then counter:stop() end
  counter = nil
end

function dialog.ShowHeroes(own)
  local cards = dialog.heroes:UpdateItems(#own)
  for i, unit in ipairs(own) do cards[i - 1].self:Show(unit) end
end

--- One light after the other.
function dialog.Count(lights)
  local counted = 0
  counter = Timer.new(function()
    counted = counted + 1
    dialog.found.text = T("找回的灯光 %d", counted)
  end, SecondsOfCount / lights, lights)
end

local function dress(button, look, ink)
  button:Get("Image").Sprite = look
  button.Transform:Find("Label").Object:Get("UiText").Color = ink
end

--- The next step lies above the other one. Where there is room they lie side by side, or they would cover feet.
function dialog.Arrange()
  local first, second = dialog.home, dialog.again
  if not Battle.show.isWon then first, second = second, first end
  dress(first, dialog.gold, Ink)
  dress(second, dialog.blue, WarmWhite)
  local isWide = Engine.Screen.Width > 0.65 * Engine.Screen.Height
  first.Rect.anchoredPosition = isWide and Vector2.New(200, 84) or Vector2.New(0, 232)
  second.Rect.anchoredPosition = isWide and Vector2.New(-200, 84) or Vector2.New(0, 120)
end
