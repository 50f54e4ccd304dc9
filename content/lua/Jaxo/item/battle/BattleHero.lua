-- A hero in the battle: health, gathered light, and whether the special skill is ready.

BattleHero = class()

local Fighter = require "fight/sim/Fighter"
local Skills = require "fight/sim/Skills"
local T = require("service/Language").Text

local Ready = 5 -- a row of SoundConfig

function BattleHero:Take(unit)
  self.unit = unit
  Engine.GraphicTweens.Fade(self.rim:Get("Image"), 0.35, 0.45):Loops(-1, true)
  LuaUtil.SetImage(self.face, unit.about.icon, false)
  local look = Skills.LookOf(Skills.SpecialOf(unit))
  self.skill.Object:SetActive(look ~= nil)
  if look then LuaUtil.SetImage(self.skill, look.icon, false) end
end

function BattleHero:Show(isOver)
  local unit = self.unit
  self.hp.anchorMax = Vector2.New(unit.hp / unit.hpMax, 1)
  self.anger.anchorMax = Vector2.New(unit.anger / Fighter.FullAnger, 1)
  local isReady = unit:IsReady() and not isOver
  if isReady and not self.wasReady then UIController.OnPlayAudio(Ready) end
  self.wasReady = isReady
  self.ready.Object:SetActive(isReady)
  self.ready.text = T(unit.isCalled and "来了！" or "点灯！")
  self.light.Object:SetActive(isReady)
  self.rim:SetActive(isReady)
  local light = unit:IsAlive() and 1 or 0.35
  self.face.Color = Color.New(light, light, light, 1)
end
