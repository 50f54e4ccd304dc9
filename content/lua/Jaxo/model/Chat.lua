-- What players have said since this one came.

local Signal = require "service/Signal"

-- `said` tells the newest line.
local Chat = { said = Signal.New(), lines = {} }

local World = 1 -- the channel that all hear
local Most = 50

function Chat.Init()
  Chat.lines = {}
  CmdHandler.On(14, 1, "stChannelChatUserCmd", function(message)
    local line = { name = message.pstrName, words = message.pstrChat }
    table.insert(Chat.lines, line)
    if #Chat.lines > Most then table.remove(Chat.lines, 1) end
    Chat.said:Send(line)
  end)
end

function Chat.Say(words) CmdHandler.Send(14, 1, "stChannelChatUserCmd", { dwType = World, pstrChat = words }) end

return Chat
