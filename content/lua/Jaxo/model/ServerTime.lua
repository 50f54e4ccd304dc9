-- The server's clock, in seconds since 1970, and the moment at which the server was opened. The client's tools for developers
-- show both and ask for them by these names.

local ServerTime = {}

DataKey = { OPEN_SERVER_TIME = 1 }

local values -- by key
local ahead -- seconds by which the server's clock is ahead of this device's

DataRepo = {}

function DataRepo.Get(key) return values[key] end

ServerTimeData = {}

--- Nothing until a server has told its time.
function ServerTimeData.getServerTime() return ahead and os.time() + ahead end

function ServerTime.Init()
  values, ahead = {}, nil
  CmdHandler.On(2, 1, "stGameTimeTimerUserCmd", function(message) ahead = message.qwGameTime - os.time() end)
  CmdHandler.On(73, 35, "stServerInfoS2C", function(message) values[DataKey.OPEN_SERVER_TIME] = message.openServerTime end)
end

return ServerTime
