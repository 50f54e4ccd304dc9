-- The servers that a player can choose from.

local Servers = {}

local Setting = "login.server"

Servers.all = {
  { zid = 1, name = "一区 · 灯火湾", load = "流畅", ip = "127.0.0.1", port = 7001 },
  { zid = 2, name = "二区 · 月牙礁", load = "流畅", ip = "127.0.0.1", port = 7001 },
  { zid = 3, name = "三区 · 听潮岸", load = "拥挤", ip = "127.0.0.1", port = 7001 },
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
