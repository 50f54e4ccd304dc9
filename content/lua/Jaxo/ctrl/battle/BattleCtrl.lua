-- Over a battle: the heroes, whose special skills wait for a tap, and pause and speed.

local Battle = require "Jaxo/model/Battle"
local T = require("service/Language").Text

local dialog = {}
BattleCtrl = dialog

local Usual, Quick = 1, 2
local Gold, SeaGreen = Color.New(1, 0.78, 0.34, 1), Color.New(0.31, 0.8, 0.77, 1)

local called -- the number of the wave that was called out last

function dialog.GetPanelName() return "battle/Battle", "battle" end

function dialog.Awake(lb)
  lb:AddClick(dialog.pause, function() UIController.Open("battle/BattlePause") end)
  lb:AddClick(dialog.speed, function()
    Battle.show:SetSpeed(Battle.show.speed == Usual and Quick or Usual)
    dialog.ShowSpeed()
  end)
end

function dialog.OnCreate()
  dialog.Hears(Battle.show.changed, dialog.Show)
  Battle.show.counter = dialog.light
  local own = Battle.show.fight.own
  dialog.cards = {}
  called = nil
  local cards = dialog.heroes:UpdateItems(#own)
  for i, unit in ipairs(own) do
    local card = cards[i - 1]
    card.self:Take(unit)
    card:AddClick(card.Object, function() Battle.Cast(unit) end)
    dialog.cards[i] = card.self
  end
  dialog.Show()
  dialog.ShowSpeed()
end

--- What is left of the health of some units, from 0 to 1.
local function healthOf(units)
  local left = 0
  for _, unit in ipairs(units) do left = left + unit.hp / unit.hpMax end
  return left / math.max(#units, 1)
end

--- How much of all light and dark is light. The waves to come count, too.
local function lightOf(fight)
  local light, dark = healthOf(fight.own), (healthOf(fight.enemies) + #fight.waves - fight.wave) / #fight.waves
  return light > 0 and light / (light + dark) or 0
end

--- Calls out the wave that comes.
function dialog.CallOut(wave)
  called = wave
  local banner = dialog.banner
  banner.text = T("第%d波", wave)
  banner.Color = Gold
  banner.Transform.LocalScale = Vector3.New(1.7, 1.7, 1)
  Engine.TransformTweens.Scale(banner.Transform, Vector3.New(1, 1, 1), 0.22)
  Engine.GraphicTweens.Fade(banner, 0, 0.35):Delay(0.9)
end

function dialog.Show()
  local fight = Battle.show.fight
  if fight.wave ~= called and not fight.isOver then dialog.CallOut(fight.wave) end
  dialog.wave.text = T("第%d波 / 共%d波", fight.wave, #fight.waves)
  dialog.balance.anchorMax = Vector2.New(lightOf(fight), 1)
  dialog.found.text = tostring(Battle.show.found)
  for _, card in ipairs(dialog.cards) do card:Show(fight.isOver) end
end

--- The part of a hero who can show the special skill at once, if there is one.
function dialog.ReadyCard()
  local fight = Battle.show.fight
  for i, unit in ipairs(fight.own) do
    if unit:IsReady() and fight:IsFree(unit) then return dialog.cards[i].place end
  end
end

function dialog.ShowSpeed()
  dialog.speedIcon.Color = Battle.show.speed == Quick and SeaGreen or Gold
end
