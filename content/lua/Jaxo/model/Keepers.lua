-- The player's keepers: what the server tells of them, with their rows of the tables.

local Signal = require "service/Signal"

-- `changed` tells the keeper that is different now; `refused` that an upgrade was not possible; `told` that the server has
-- told of all, at the beginning and after each lost connection.
local Keepers = { changed = Signal.New(), refused = Signal.New(), told = Signal.New() }

local PriceOfLevel = 900001 -- constant: oil for a level, times the level

local Weapons = { "rod", "sickle", "lantern", "hammer", "kite", "drumstick|drumstick" } -- by profession

local known = {} -- by id

-- An instance has `id`, `level`, `stars` and the row `about`.
local Keeper = class()

function Keeper:Init(id) self.id, self.about = id, ConfigAsset.GetById("HeroConfig", id) end

function Keeper:Take(hero) self.level, self.stars = hero.level, hero.starLevel end

--- What they carry, as models are asked for.
function Keeper:Weapon() return Weapons[self.about.profession] end

function Keeper:Health() return self.about.hp + self.about.hpup * (self.level - 1) end

function Keeper:Attack() return self.about.atvalue + self.about.atvalueup * (self.level - 1) end

function Keeper:Defence() return self.about.dfvalue + self.about.dfvalueup * (self.level - 1) end

function Keeper:Power() return math.floor(self:Health() / 10) + self:Attack() + self:Defence() end

function Keeper:IsGrown() return self.level >= self.about.maxlevel end

--- The oil that the next level costs.
function Keeper:Price() return self.level * ConfigAsset.Constant(PriceOfLevel) end

--- Nothing for a keeper whom the tables don't know; a server can be ahead of them.
local function take(hero)
  local keeper = known[hero.id] or Keeper.New(hero.id)
  if not keeper.about then return end
  known[hero.id] = keeper
  keeper:Take(hero)
  return keeper
end

function Keepers.Init()
  CmdHandler.On(5, 2, "stHeroListUserCmd", function(message)
    local all = {} -- open dialogs go on with the same ones
    for _, hero in ipairs(message.data) do all[hero.id] = take(hero) end
    known = all
    Keepers.told:Send()
  end)
  CmdHandler.On(5, 3, "stHeroChangeUserCmd", function(message)
    local keeper = take(message.data)
    if keeper then Keepers.changed:Send(keeper) end
  end)
  CmdHandler.On(5, 8, "stHeroAddExpByUseItemResultUserCmd", function(message)
    if message.result ~= 0 then Keepers.refused:Send() end
  end)
end

--- So that nobody is seen with an empty hand first.
function Keepers.LoadWeapons()
  local packages = table.concat(Weapons, "|"):gsub("[^|]+", "weapon/%0"):gsub("|", ",")
  zub.game.service.ModelRes.ModelManager.GetInst():PreloadRes(packages)
end

function Keepers.Get(id) return known[id] end

--- All keepers; those with the most of something first, for instance Keepers.Sorted(function(k) return k.level end).
--- Among equals the strongest leads.
function Keepers.Sorted(value)
  local sorted = {}
  for _, keeper in pairs(known) do table.insert(sorted, keeper) end
  table.sort(sorted, function(a, b)
    local first, second = value(a), value(b)
    if first ~= second then return first > second end
    if a:Power() ~= b:Power() then return a:Power() > b:Power() end
    return a.id < b.id
  end)
  return sorted
end

--- `changed` or `refused` follows.
function Keepers.Upgrade(keeper)
  if CmdHandler.MayAsk(5, 8) then CmdHandler.Send(5, 7, "stHeroAddExpByUseItemUserCmd", { heroUID = keeper.id, levelUp = 1 }) end
end

return Keepers
