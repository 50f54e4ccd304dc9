-- The player's own data, as the server has told it.

Player = {}

function Player.Init()
  CmdHandler.On(3, 1, "stMainUserDataUserCmd", function(message)
    Player.data = message.data
  end)
  CmdHandler.On(3, 255, "stEndOfInitDataDataUserCmd", function()
    Messenger.Broadcast("end.of.init.user.data")
  end)
end
