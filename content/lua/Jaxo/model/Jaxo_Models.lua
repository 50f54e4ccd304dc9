-- The game's data, one model a kind.

require "Jaxo/model/Account"
require "Jaxo/model/Player"
require "Jaxo/model/Shop"

Jaxo_Models = {}

function Jaxo_Models.Init()
  Account.Init()
  Player.Init()
end

function Jaxo_Models.Clear() end

Jaxo_Services = {}

function Jaxo_Services.Clear() end
