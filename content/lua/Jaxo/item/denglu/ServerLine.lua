-- A server in the list.

local Servers = require "Jaxo/model/Servers"

ServerLine = class()

function ServerLine:Show(server)
  self.name.text = server.name
  self.load.text = server.load
  self.load.Color = Servers.ColourOf(server)
  self.state.Color = Servers.ColourOf(server)
end
