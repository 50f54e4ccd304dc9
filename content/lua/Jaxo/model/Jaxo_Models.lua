-- The game's data, one model a kind.

require "Jaxo/model/Account"
require "Jaxo/model/Player"
require "Jaxo/model/Shop"

local models = { Account, Player, require "Jaxo/model/Keepers", require "Jaxo/model/Harvest", require "Jaxo/model/Chat" }

Jaxo_Models = {}

function Jaxo_Models.Init()
  for _, model in ipairs(models) do model.Init() end
end

function Jaxo_Models.Clear() end

Jaxo_Services = {}

function Jaxo_Services.Clear() end
