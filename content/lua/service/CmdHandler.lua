-- Commands of the game server, as tables. A command is known by its group and number; its message type says what it holds.

local Signal = require "service/Signal"

CmdHandler = {}

local heard = {} -- by its number, what each command's message is, and the signal for those who hear it

local Patience = 45 -- seconds for an answer; a line that is dead has been noticed before, and nothing sent on it counts
local Notable = 1 -- seconds after which a tap in vain gets a word

local isLost -- while the client looks for its server again
local asked = {} -- when the player has asked for what has not come yet, by the command that answers

function CmdHandler.Init()
  Messenger.AddListener("server.reconnecting", function() isLost, asked = true, {} end)
  Messenger.AddListener("socket.server.connect.success", function() isLost = false end)
end

--- Calls `handler(message)` for every such command until the game begins anew, as it does for whoever else hears it.
function CmdHandler.On(group, number, message, handler)
  local command = group * 256 + number
  heard[command] = heard[command] or { message = message, came = Signal.New() }
  heard[command].came:Add(handler)
end

--- Whether a command would reach the server now.
function CmdHandler.IsHeard() return not isLost and LuaUtil.GetatewayIsOpening() end

--- Answers whoever wants something of a server that is away.
function CmdHandler.WhenLost() end

--- Answers whoever asks again for what is on its way.
function CmdHandler.WhenSlow() end

--- Whether the player may ask now for what this command answers. It counts as asked from here on and until the answer has
--- come: on a slow line nobody pays for each tap.
function CmdHandler.MayAsk(group, number)
  if not CmdHandler.IsHeard() then return CmdHandler.WhenLost() end
  local answer, now = group * 256 + number, Engine.Clock.RealNow
  local waited = now - (asked[answer] or -Patience)
  if waited < Patience then return waited > Notable and CmdHandler.WhenSlow() end
  asked[answer] = now
  return true
end

--- The player may ask again: the answer has come, or another command in its place.
function CmdHandler.Answered(group, number) asked[group * 256 + number] = nil end

--- Sends a command; members without a value are 0 or empty. Gives true when it is on its way.
function CmdHandler.Send(group, number, message, values)
  if not CmdHandler.IsHeard() then return CmdHandler.WhenLost() end
  local cmd = ByteCmd.New()
  cmd.cmdVal, cmd.paramVal = group, number
  cmd:WriteBuffer(pb.encode(message, values or {}))
  LuaUtil.SendCmd(cmd)
  return true
end

--- Commands that scripts do without: their group * 256 + number, separated by commas, or nothing.
function CmdHandler.GetExcludeCmd() end

function CmdHandler.OnRecvCmd(group, number, body)
  CmdHandler.Answered(group, number)
  local command = heard[group * 256 + number]
  if not command then return end
  local ok, message = pcall(pb.decode, command.message, body)
  if ok then
    command.came:Send(message)
  else
    LuaUtil.LogError(("command %d/%d is damaged: %s"):format(group, number, message))
  end
end
