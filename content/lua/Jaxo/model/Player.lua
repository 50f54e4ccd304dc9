-- The player's own data, as the server has told it.

local Signal = require "service/Signal"

Player = { changed = Signal.New() }

local Oil = 2 -- the kind of money that keepers live on

function Player.Init()
  CmdHandler.On(3, 1, "stMainUserDataUserCmd", function(message)
    Player.data = message.data
    Player.changed:Send()
  end)
  CmdHandler.On(3, 255, "stEndOfInitDataDataUserCmd", function()
    Messenger.Broadcast("end.of.init.user.data")
  end)
  CmdHandler.On(4, 50, "stMoneyChangePropertyUserCmd", function(message)
    Player.data.moneys[message.moneyType] = message.finalCount
    Player.changed:Send()
  end)
end

function Player.Oil() return Player.data.moneys[Oil] or 0 end
