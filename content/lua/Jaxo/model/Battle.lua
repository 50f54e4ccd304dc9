-- The player's battles against the dark: who goes, whom they meet, and what follows.

local Fighter = require "fight/sim/Fighter"
local Home = require "Jaxo/scene/Home"
local Keepers = require "Jaxo/model/Keepers"
local Show = require "fight/show/Show"

local Battle = {}

local Crew = 4
local FirstOwn, FirstEnemy = 257, 513 -- the client knows enemies by numbers from 512 on

-- Rows of HeroConfig, with what they have of the strength of such a hero.
local waves = { { 101, 102, 103, 101 }, { 104, 105, 106, 103 } }
local Strength = { 0.75, 0.95 }

--- The keepers who go: the strongest ones, each of another trade.
function Battle.Crew()
  local crew, trades = {}, {}
  for _, keeper in ipairs(Keepers.Sorted(function(one) return one:Power() end)) do
    local trade = keeper.about.profession
    if #crew < Crew and not trades[trade] then
      table.insert(crew, keeper)
      trades[trade] = true
    end
  end
  return crew
end

--- Leaves the island for the sea.
function Battle.Start()
  if Battle.show then return end
  local crew, own, enemies, weapons = Battle.Crew(), {}, {}, {}
  local level = 0
  for i, keeper in ipairs(crew) do
    own[i] = Fighter.New(FirstOwn + i - 1, 1, keeper.about, keeper.level)
    weapons[keeper.about.profession] = keeper:Weapon()
    level = level + keeper.level / #crew
  end
  for number, wave in ipairs(waves) do
    enemies[number] = {}
    for place, id in ipairs(wave) do
      local unit = FirstEnemy + (number - 1) * Crew + place - 1
      enemies[number][place] = Fighter.New(unit, 2, ConfigAsset.GetById("HeroConfig", id), math.floor(level), Strength[number])
    end
  end
  Battle.show = Show.New(os.time(), own, enemies, weapons)
  Battle.show.over:Add(Battle.TellResult)
  Battle.show:Begin(function()
    UIController.Open("battle/Battle")
    UIController.Close("main/Jaxo_MainUI")
  end)
end

function Battle.TellResult()
  Timer.new(function()
    if Battle.show then UIController.Open("battle/BattleResult") end
  end, 2)
end

--- Ends the battle and goes home, or begins another one.
function Battle.Leave(again)
  if not Battle.show then return end
  Battle.show:End()
  Battle.show = nil
  for _, dialog in ipairs { "BattlePause", "BattleResult", "Battle" } do UIController.Close("battle/" .. dialog) end
  if again then return Battle.Start() end
  Home.Enter(function() UIController.Open("main/Jaxo_MainUI") end)
end

return Battle
