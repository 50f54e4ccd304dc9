-- The player's battles against the dark: whom they meet, and what follows.

local Chart = require "Jaxo/scene/Chart"
local Crew = require "Jaxo/model/Crew"
local Fighter = require "fight/sim/Fighter"
local LineUp = require "Jaxo/scene/LineUp"
local Show = require "fight/show/Show"
local Signal = require "service/Signal"
local Travel = require "service/Travel"
local Voyage = require "Jaxo/model/Voyage"

-- `cast` tells that the player has called for a special skill.
local Battle = { cast = Signal.New() }

local FirstOwn, FirstEnemy = 257, 513 -- the client knows enemies by numbers from 512 on

local isle -- the number of the one that is fought for
local last = 0 -- where the boat lies
local won -- an isle that is new on the chart
local isLeaving -- the battle stays in sight until the next place is there

--- Opens the chart, and calls `whenThere` when it can be seen. `new` is an isle whose light the player has not seen yet.
function Battle.SetOut(new, whenThere)
  local lit = new and new - 1 or Voyage.lit
  Chart.Enter(lit, math.min(last, lit + 1), function()
    if whenThere then whenThere() end
    UIController.Open("voyage/Chart", new)
  end)
end

--- Lets the player choose who goes ashore at an isle.
function Battle.Prepare(number)
  isle, last = number, number
  LineUp.Enter(function() UIController.Open("voyage/LineUp", Voyage.isles[number]) end)
end

--- Begins with the keepers who were chosen.
function Battle.Start()
  if Battle.show then return end
  local own, enemies, weapons = {}, {}, {}
  local crew = Crew.Get()
  for place = 1, Crew.Places do
    local keeper = crew[place]
    if keeper then
      table.insert(own, Fighter.New(FirstOwn + place - 1, 1, keeper.about, keeper.level, 1, place))
      weapons[keeper.about.profession] = keeper:Weapon()
    end
  end
  local about = Voyage.isles[isle]
  for number, wave in ipairs(about.waves) do
    enemies[number] = {}
    for place, id in ipairs(wave) do
      local unit, hero = FirstEnemy + (number - 1) * Crew.Places + place - 1, ConfigAsset.GetById("HeroConfig", id)
      if hero then
        table.insert(enemies[number], Fighter.New(unit, 2, hero, 1, about.health, place, about.force))
      else
        LuaUtil.LogError(("%s: nobody comes for %s in wave %d, since HeroConfig has no such row"):format(about.name, id, number))
      end
    end
  end
  Battle.show = Show.New(os.time(), own, enemies, weapons)
  Battle.show.over:Add(Battle.TellResult)
  Battle.show:Begin(function() UIController.Open("battle/Battle") end)
end

--- The player calls for a special skill.
function Battle.Cast(unit)
  if not Battle.show.fight:CastSpecial(unit) then return end
  Battle.show.hasCast = true
  Battle.cast:Send()
end

function Battle.TellResult(isWon)
  if isWon then
    if isle == Voyage.lit + 1 then won = isle end
    Voyage.Win(isle)
  end
  local show = Battle.show -- the next one may have begun by then
  Timer.new(function()
    if Battle.show ~= show then return end
    UIController.Close("battle/Battle")
    Timer.new(function()
      if Battle.show == show then UIController.Open("battle/BattleResult") end
    end, 0.2)
  end, 1.8)
end

local function finish()
  isLeaving = false
  Battle.show:End()
  Battle.show = nil
  for _, dialog in ipairs { "BattlePause", "BattleResult", "Battle" } do UIController.Close("battle/" .. dialog) end
end

UIController.lost:Add(function()
  if Battle.show then finish() else LineUp.Leave() end
end)

--- Ends the battle and goes back to the chart, or begins another one.
function Battle.Leave(again)
  if not Battle.show or isLeaving then return end
  isLeaving = true
  if again then
    return Travel.Change(function()
      finish()
      Battle.Start()
    end)
  end
  local new = won
  won = nil
  Battle.SetOut(new, finish)
end

return Battle
