-- The sign that the connection is lost, above everything, until it is back. The client closes it by this name when it
-- gives up.

local dialog = {}
zub_ReconnectViewCtrl = dialog

function dialog.GetPanelName() return "denglujiemian/zub_ReconnectView", "fog" end

--- The client has given up when the server is still away: whoever had not entered yet begins again at the login.
function dialog.OnClose()
  if not CmdHandler.IsHeard() then Messenger.Broadcast("lua.ui.hide.dialog", "denglu/NewKeeper") end
end
