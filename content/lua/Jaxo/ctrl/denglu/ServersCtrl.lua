-- The choice of a server. It is opened with a function to call when the player has chosen.

local Servers = require "Jaxo/model/Servers"

local dialog = {}
ServersCtrl = dialog

function dialog.GetPanelName() return "denglu/Servers", "servers" end

function dialog.Awake(lb) lb:AddClick(dialog.close, dialog.Close) end

function dialog.OnCreate(whenChosen)
  local lines = dialog.lines:UpdateItems(#Servers.all)
  for i, server in ipairs(Servers.all) do
    local line = lines[i - 1] -- lists of the client begin at 0
    line.self:Show(server)
    line:AddClick(line.Object, function()
      Servers.Choose(server)
      whenChosen()
      dialog.Close()
    end)
  end
end

function dialog.Close() UIController.Close("denglu/Servers") end
