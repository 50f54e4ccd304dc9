-- The lights on the ground that tell who acts, and on whom. They rest while a special skill is shown.

local FU = zub.BattleScene.FightUtil

local Lights = class()

-- Rows of EffectConfig.
local Acts, Aimed, Helped = "121", "122", "123"

function Lights:Init() self.shown = {} end -- by unit

local function under(unit, light) return FU.PlayEffect(light, unit.id, unit.id, 0, 0, 0, 0, 1) end

--- Lights up whoever acts and those whom the skill is for.
function Lights:Show(unit, skill, targets)
  self:Hide()
  self.turn = { unit, skill, targets }
  self.shown[unit] = under(unit, Acts)
  for _, target in ipairs(targets) do
    if target ~= unit and target:IsAlive() then self.shown[target] = under(target, skill.isKind and Helped or Aimed) end
  end
end

function Lights:Hide()
  for _, light in pairs(self.shown) do FU.RemoveEffect(light) end
  self.shown = {}
end

--- None lies under the fallen.
function Lights:Leave(unit)
  if self.shown[unit] then FU.RemoveEffect(self.shown[unit]) end
  self.shown[unit] = nil
end

--- Nothing of the turn shines in the close-up of a special skill, also no beam that whoever acts has thrown.
function Lights:Rest()
  self:Hide()
  if self.turn and self.turn[1]:IsAlive() then FU.CleanSkillEffect(self.turn[1].id) end
end

--- The turn goes on after a special skill, unless it has struck whoever acts.
function Lights:Return()
  if self.turn and self.turn[1]:IsAlive() then self:Show(unpack(self.turn)) end
end

--- The turn is over.
function Lights:End()
  self:Hide()
  self.turn = nil
end

return Lights
