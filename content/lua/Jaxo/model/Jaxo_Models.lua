-- The game's data, one model a kind.

require "Jaxo/model/Account"
require "Jaxo/model/Player"

local models = { Account, Player }
for _, name in ipairs { "Keepers", "Harvest", "Bag", "Letters", "Shop", "Chat", "Friends", "Voyage", "ServerTime" } do table.insert(models, require("Jaxo/model/" .. name)) end

Jaxo_Models = {}

function Jaxo_Models.Init()
  for _, model in ipairs(models) do model.Init() end
end

function Jaxo_Models.Clear() end

Jaxo_Services = {}

function Jaxo_Services.Clear() end
