-- The oil that gathers in the tower until the player takes it.

local Signal = require "service/Signal"

local Harvest = { changed = Signal.New(), taken = Signal.New() }

local Limit = 900003 -- constant: the most that gathers

local gathered, perSecond, toldAt = 0, 0, 0

function Harvest.Init()
  CmdHandler.On(10, 10, "stExploreInfoCmd", function(message)
    perSecond, toldAt = message.GoldAdd / 60, Engine.Clock.RealNow
    gathered = message.HangTime * perSecond
    Harvest.changed:Send()
  end)
  CmdHandler.On(10, 16, "stExploreAwardResultCmd", function(message)
    if message.result == 0 and message.drop[1] then Harvest.taken:Send(message.drop[1].count) end
  end)
end

function Harvest.Gathered()
  return math.floor(math.min(gathered + (Engine.Clock.RealNow - toldAt) * perSecond, ConfigAsset.Constant(Limit)))
end

function Harvest.Take()
  if CmdHandler.MayAsk(10, 16) then CmdHandler.Send(10, 15, "stExploreAwardCmd") end
end

return Harvest
