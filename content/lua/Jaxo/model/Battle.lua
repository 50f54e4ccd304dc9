-- The player's battles against the dark: whom they meet, and what follows.

local Crew = require "Jaxo/model/Crew"
local Fighter = require "fight/sim/Fighter"
local Home = require "Jaxo/scene/Home"
local LineUp = require "Jaxo/scene/LineUp"
local Show = require "fight/show/Show"

local Battle = {}

local FirstOwn, FirstEnemy = 257, 513 -- the client knows enemies by numbers from 512 on

-- Rows of HeroConfig, with what they have of the strength of such a hero.
local waves = { { 101, 102, 103, 101 }, { 104, 105, 106, 103 } }
local Strength = { 0.75, 0.95 }

--- Lets the player choose who goes.
function Battle.Prepare()
  LineUp.Enter(function()
    UIController.Open("voyage/LineUp")
    UIController.Close("main/Jaxo_MainUI")
  end)
end

--- Begins with the keepers who were chosen.
function Battle.Start()
  if Battle.show then return end
  local own, enemies, weapons = {}, {}, {}
  local level, crew = 0, Crew.Get()
  for place = 1, Crew.Places do
    local keeper = crew[place]
    if keeper then
      table.insert(own, Fighter.New(FirstOwn + place - 1, 1, keeper.about, keeper.level, 1, place))
      weapons[keeper.about.profession] = keeper:Weapon()
      level = level + keeper.level
    end
  end
  level = math.floor(level / #own)
  for number, wave in ipairs(waves) do
    enemies[number] = {}
    for place, id in ipairs(wave) do
      local unit = FirstEnemy + (number - 1) * Crew.Places + place - 1
      enemies[number][place] = Fighter.New(unit, 2, ConfigAsset.GetById("HeroConfig", id), level, Strength[number], place)
    end
  end
  Battle.show = Show.New(os.time(), own, enemies, weapons)
  Battle.show.over:Add(Battle.TellResult)
  Battle.show:Begin(function()
    UIController.Open("battle/Battle")
    UIController.Close("voyage/LineUp")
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
