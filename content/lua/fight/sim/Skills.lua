-- What fighters can do. How a skill looks stands in the tables, by the same id; here is what it does. Times are seconds from
-- the beginning of the cast, `power` multiplies the caster's attack. A skill that `scatters` strikes one of its targets at a time.

local Skills = {}

local Freeze = { name = "frozen", id = 2, mechanisms = { 117 }, seconds = 4, holds = true }
local Caught = { name = "caught", id = 1, mechanisms = { 115 }, seconds = 4, holds = true }
local Changed = { name = "changed", id = 5, mechanisms = { 19 }, seconds = 4, holds = true }
local Burning = { name = "burning", id = 3, mechanisms = {}, seconds = 4, burns = 0.03 }

local Strike = { id = 1001, length = 1.0, hits = { 0.34 }, power = 1.3, isClose = true }
local Lantern = { id = 1002, length = 1.1, hits = { 0.84 }, flight = 0.5, power = 1.2, bullet = 1 }
local Tide = { id = 1003, length = 1.3, hits = { 1.06 }, flight = 0.5, power = 1.25 }
local Line = { id = 1004, length = 1.4, hits = { 0.6, 1.0 }, flight = 0.3, power = 0.65 }
local Beacon = { id = 1005, length = 1.4, hits = { 0.6, 0.9, 1.2 }, flight = 0.25, power = 0.45 }
local Stars = { id = 1006, length = 1.5, hits = { 0.9 }, power = 0.7, aims = "all" }
local Oil = { id = 1007, length = 1.2, hits = { 0.6 }, power = 1.4, aims = "weakest", isKind = true, gives = "heal" }
local Umbrella = { id = 1008, length = 1.2, hits = { 0.6 }, power = 1.5, aims = "weakest", isKind = true, gives = "shield" }
local Ice = { id = 1009, length = 1.3, hits = { 0.7 }, flight = 0.4, power = 0.9, buff = Freeze, bullet = 2 }
local Wildfire = { id = 1010, length = 1.2, hits = { 0.7 }, flight = 0.4, power = 0.8, buff = Burning, bullet = 1 }
local Shape = { id = 1011, length = 1.2, hits = { 0.5 }, power = 0.5, buff = Changed }

-- While these are shown, everybody else stands still. `closeUp` is for how long the eye is with the caster alone.
local Lanterns = { id = 1012, length = 2.6, closeUp = 0.7, hits = { 1.0, 1.4, 1.8 }, power = 0.9, aims = "all", isSpecial = true }
local Hammer = { id = 1013, length = 1.7, closeUp = 0.64, hits = { 0.68 }, power = 2.2, aims = "all", isSpecial = true }
local Drum = { id = 1014, length = 2.2, hits = { 0.5, 1.0, 1.5 }, power = 0.6, aims = "all", isKind = true, gives = "heal", isSpecial = true }
local Dark = { id = 1015, length = 2.0, closeUp = 0.7, hits = { 0.9, 1.3 }, power = 0.8, aims = "all", isSpecial = true }
local Net = { id = 1016, length = 2.2, closeUp = 0.45, hits = { 0.9, 1.5 }, power = 0.9, aims = "all", buff = Caught, pulls = true, isSpecial = true }
local StarRain = { id = 1017, length = 2.3, closeUp = 0.4, hits = { 0.8, 1.05, 1.3, 1.55, 1.8 }, power = 0.5, aims = "all", isSpecial = true }
local Storm = { id = 1018, length = 2.3, closeUp = 0.45, hits = { 0.8, 1.2, 1.6 }, power = 3.0, aims = "all", scatters = true, isSpecial = true }

-- By the hero's profession; each uses theirs in turn. The dark begins at 11.
local usual = {
  { Line, Stars }, { Strike, Ice }, { Oil, Beacon }, { Strike, Umbrella }, { Lantern, Tide }, { Stars, Wildfire },
  [11] = { Strike }, [12] = { Lantern }, [13] = { Tide }, [14] = { Strike, Wildfire }, [15] = { Ice, Lantern }, [16] = { Stars, Shape },
}

local special = { Net, StarRain, Lanterns, Hammer, Storm, Drum }
for profession = 11, 16 do special[profession] = Dark end

--- A profession that is missing would end the fight of whoever has it, without a word why.
local function of(skills, unit)
  local profession = unit.about.profession
  return skills[profession] or error(("Skills.lua has no skill for profession %s of hero %s"):format(profession, unit.about.id), 0)
end

function Skills.UsualOf(unit)
  local known = of(usual, unit)
  unit.turns = (unit.turns or 0) + 1
  return known[(unit.turns - 1) % #known + 1]
end

function Skills.SpecialOf(unit) return of(special, unit) end

function Skills.LookOf(skill) return ConfigAsset.GetById("SkillConfig", skill.id * 100 + 1) end

return Skills
