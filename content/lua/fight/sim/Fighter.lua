-- A unit of a fight: what it can take and do, and what is on it.

local Fighter = class()

Fighter.FullAnger = 1000

--- `about` is the hero's row, `health` and `force` multiply the hero's health and attack at this level, `place` is one of the
--- side's four.
function Fighter:Init(id, side, about, level, health, place, force)
  self.id, self.side, self.about, self.level, self.place = id, side, about, level, place
  self.hpMax = math.floor((about.hp + about.hpup * (level - 1)) * health)
  self.attack = (about.atvalue + about.atvalueup * (level - 1)) * (force or 1)
  self.defence = about.dfvalue + about.dfvalueup * (level - 1)
  self.hp, self.shield, self.anger = self.hpMax, 0, 0
  self.buffs = {} -- by their names: when they end
end

function Fighter:IsAlive() return self.hp > 0 end

function Fighter:IsReady() return self:IsAlive() and self.anger >= Fighter.FullAnger end

--- Whether something keeps the unit from acting.
function Fighter:IsHeld()
  for _, buff in pairs(self.buffs) do
    if buff.holds then return true end
  end
  return false
end

function Fighter:GainAnger(amount) self.anger = math.min(self.anger + amount, Fighter.FullAnger) end

--- Takes damage, the shield first; gives what the unit has lost of its health.
function Fighter:Suffer(damage)
  local kept = math.min(self.shield, damage)
  self.shield = self.shield - kept
  local lost = math.min(self.hp, damage - kept)
  self.hp = self.hp - lost
  return lost
end

--- Gives what the unit has gained.
function Fighter:Heal(amount)
  local gained = math.min(self.hpMax - self.hp, amount)
  self.hp = self.hp + gained
  return gained
end

return Fighter
