-- Commands of the game server, as tables. A command is known by its group and number; its message type says what it holds.

CmdHandler = {}

local handlers = {}

local isLost -- while the client looks for its server again

function CmdHandler.Init()
  Messenger.AddListener("server.reconnecting", function() isLost = true end)
  Messenger.AddListener("socket.server.connect.success", function() isLost = false end)
end

--- Calls `handler(message)` for every such command. There is one handler for each.
function CmdHandler.On(group, number, message, handler)
  handlers[group * 256 + number] = { message = message, call = handler }
end

--- Whether a command would reach the server now.
function CmdHandler.IsHeard() return not isLost and LuaUtil.GetatewayIsOpening() end

--- Answers whoever wants something of a server that is away.
function CmdHandler.WhenLost() end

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
  local handler = handlers[group * 256 + number]
  if not handler then return end
  local ok, message = pcall(pb.decode, handler.message, body)
  if ok then
    handler.call(message)
  else
    LuaUtil.LogError(("command %d/%d is damaged: %s"):format(group, number, message))
  end
end
