-- What the player owns besides oil, as the server has told it.

local Signal = require "service/Signal"

-- A thing is { id, count }. `gained` tells a list of those that have just come; `refused` that one could not be used.
local Bag = { changed = Signal.New(), gained = Signal.New(), refused = Signal.New() }

local owned = {} -- how many of each, by id

function Bag.Init()
  CmdHandler.On(4, 1, "stItemListUserCmd", function(message)
    owned, Bag.hasNew = {}, false
    Bag.Take(message.items)
  end)
  CmdHandler.On(4, 2, "stItemCountChangeUserCmd", function(message) Bag.Take(message.items) end)
  CmdHandler.On(4, 4, "stItemUseResultUserCmd", function(message)
    if message.result ~= 0 then Bag.refused:Send() end
  end)
  CmdHandler.On(4, 13, "stUserDropCommonCmd", function(message)
    local things = {}
    for i, drop in ipairs(message.drop) do things[i] = { id = drop.id, count = drop.count } end
    Bag.hasNew = true
    Bag.changed:Send()
    things = Bag.Known(things)
    if #things > 0 then Bag.gained:Send(things) end
  end)
end

function Bag.Take(items)
  for _, item in ipairs(items) do owned[item.id] = item.num > 0 and item.num or nil end
  Bag.changed:Send()
end

--- The player has looked into the bag.
function Bag.Seen()
  Bag.hasNew = false
  Bag.changed:Send()
end

--- A thing's row of the tables.
function Bag.About(thing) return ConfigAsset.GetById("ItemConfig", thing.id) end

--- Those of some things that the tables know; a server can be ahead of them.
function Bag.Known(things)
  local known = {}
  for _, thing in ipairs(things) do
    if Bag.About(thing) then table.insert(known, thing) end
  end
  return known
end

--- All things of a kind, or of every kind.
function Bag.Things(kind)
  local things, places = {}, {}
  for id, count in pairs(owned) do
    local thing = { id = id, count = count }
    local about = Bag.About(thing)
    -- Players may still own what the tables have no more.
    if about and (not kind or about.typeid == kind) then
      places[thing] = about.sortid
      table.insert(things, thing)
    end
  end
  table.sort(things, function(a, b) return places[a] < places[b] end)
  return things
end

--- Whether something is inside: oil, or more things.
function Bag.CanUse(thing)
  local about = Bag.About(thing)
  return about.param1 > 0 or about.param2 > 0
end

--- `gained` or `refused` follows.
function Bag.Use(thing)
  if CmdHandler.MayAsk(4, 4) then CmdHandler.Send(4, 3, "stItemUseUserCmd", { itemID = thing.id, itemCount = 1 }) end
end

return Bag
