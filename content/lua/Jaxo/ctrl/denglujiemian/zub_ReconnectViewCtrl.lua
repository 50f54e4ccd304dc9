-- The sign that the connection is lost, above everything, until it is back. The client closes it by this name when it
-- gives up.

local dialog = {}
zub_ReconnectViewCtrl = dialog

function dialog.GetPanelName() return "denglujiemian/zub_ReconnectView", "fog" end
