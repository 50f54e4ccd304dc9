-- The keepers who sail, by their places on the stage. The choice is kept for the next time.

local Keepers = require "Jaxo/model/Keepers"
local Prefs = zub.ZubPlayerPrefs

local Crew = { Places = 4 }

local function key() return "crew." .. Player.data.id end

--- The strongest ones, each of another trade.
local function strongest()
  local crew, trades = {}, {}
  for _, keeper in ipairs(Keepers.Sorted(function(one) return one:Power() end)) do
    local trade = keeper.about.profession
    if #crew < Crew.Places and not trades[trade] then
      table.insert(crew, keeper)
      trades[trade] = true
    end
  end
  return crew
end

--- A table of place and keeper; places may be free.
function Crew.Get()
  local crew, place = {}, 0
  for id in Prefs.GetString(key()):gmatch("%d+") do
    place = place + 1
    crew[place] = Keepers.Get(tonumber(id))
  end
  return next(crew) and crew or strongest()
end

function Crew.Keep(crew)
  local ids = {}
  for place = 1, Crew.Places do ids[place] = crew[place] and crew[place].id or 0 end
  Prefs.SetString(key(), table.concat(ids, " "))
end

function Crew.PlaceOf(crew, keeper)
  for place = 1, Crew.Places do
    if crew[place] == keeper then return place end
  end
end

function Crew.FreePlace(crew)
  for place = 1, Crew.Places do
    if not crew[place] then return place end
  end
end

function Crew.Power(crew)
  local power = 0
  for _, keeper in pairs(crew) do power = power + keeper:Power() end
  return power
end

return Crew
