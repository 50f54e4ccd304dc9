-- A server in the list.

local Servers = require "Jaxo/model/Servers"
local T = require("service/Language").Text

ServerLine = class()

function ServerLine:Show(server)
  self.name.text = T(server.name)
  self.load.text = T(server.load)
  self.load.Color = Servers.ColourOf(server)
  self.state.Color = Servers.ColourOf(server)
end
