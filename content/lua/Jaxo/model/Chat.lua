-- What people say: to all in the bay, since the player came, or to one friend alone.

local Signal = require "service/Signal"

-- A line has `name`, `words`, and between friends `friend`, the other one's number. `said` tells the newest; `cleared`
-- whose talk is empty now, until its lines follow. `checked` tells a tester alone what the server has found.
local Chat = { said = Signal.New(), cleared = Signal.New(), checked = Signal.New() }

local World, Private, Debug = 1, 5, 7 -- channels
local Most, Kept = 300, 200 -- a talk that grows too long loses its oldest lines

local all -- lines of the bay
local alone -- lines by the friend's number
local unread -- whether a friend has said something new, by their number

function Chat.Init()
  all, alone, unread = {}, {}, {}
  CmdHandler.On(14, 1, "stChannelChatUserCmd", function(message)
    if message.dwType == Debug then return Chat.checked:Send(message.pstrChat) end
    local line = { name = message.pstrName, words = message.pstrChat }
    if message.dwType == Private then
      local isOwn = message.dwFromID == Player.data.id
      line.friend = isOwn and message.dwToID or message.dwFromID
      unread[line.friend] = not isOwn
    end
    Chat.Keep(line)
    Chat.said:Send(line)
  end)
  -- What was said with a friend comes anew after this.
  CmdHandler.On(14, 7, "stChatClearUserMessageCmd", function(message)
    alone[message.userId] = {}
    Chat.cleared:Send(message.userId)
  end)
end

function Chat.Keep(line)
  local lines = Chat.Lines(line.friend)
  table.insert(lines, line)
  if #lines <= Most then return end
  for i = 1, Kept do lines[i] = lines[#lines - Kept + i] end
  for i = #lines, Kept + 1, -1 do lines[i] = nil end
end

--- The talk with a friend, or that of the bay. The oldest line comes first.
function Chat.Lines(friend)
  if not friend then return all end
  alone[friend] = alone[friend] or {}
  return alone[friend]
end

--- Asks for what was said with a friend at earlier visits; `said` follows for each line.
function Chat.Load(friend) CmdHandler.Send(14, 12, "stGetPrivateChatDataUserCmd", { fromid = friend }) end

function Chat.HasNew(friend) return unread[friend] == true end

function Chat.AnyNew()
  for friend in pairs(unread) do
    if unread[friend] then return true end
  end
  return false
end

function Chat.Seen(friend) unread[friend] = nil end

--- To a friend, or to the bay. Gives true when the words are on their way.
function Chat.Say(words, friend)
  return CmdHandler.Send(14, 1, "stChannelChatUserCmd", { dwType = friend and Private or World, dwToID = friend, pstrChat = words })
end

return Chat
