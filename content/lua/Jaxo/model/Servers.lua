-- The servers that a player can choose from.

local Servers = {}

local Setting = "login.server"

-- All on one login server, beside the web services that the client started from.
local ip = (zub.game.model.GameConfig.srvListUrl or ""):match("//([^:/]+)")
local port = 7001

Servers.all = {
  { zid = 1, name = "一区 · 灯火湾", load = "流畅", ip = ip, port = port },
  { zid = 2, name = "二区 · 月牙礁", load = "流畅", ip = ip, port = port },
  { zid = 3, name = "三区 · 听潮岸", load = "拥挤", ip = ip, port = port },
}

--- Crowded servers show coral, the others green.
function Servers.ColourOf(server)
  return server.load == "拥挤" and Color.New(1, 0.42, 0.37, 1) or Color.New(0.31, 0.8, 0.77, 1)
end

function Servers.Choose(server) zub.ZubPlayerPrefs.SetInt(Setting, server.zid) end

--- What the player chose last, or the first.
function Servers.Chosen()
  local zid = zub.ZubPlayerPrefs.GetInt(Setting)
  for _, server in ipairs(Servers.all) do
    if server.zid == zid then return server end
  end
  return Servers.all[1]
end

return Servers
