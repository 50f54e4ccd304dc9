-- Hands the commands of the game servers to those who wait for them.

CmdHandler = {}

local handlers = {}

function CmdHandler.Init() end

--- Calls `handler(body)` for every command of a group and number.
function CmdHandler.On(group, number, handler)
  handlers[group * 256 + number] = handler
end

--- Commands that native code shall not hand on: a list of numbers, or nothing.
function CmdHandler.GetExcludeCmd() end

function CmdHandler.OnRecvCmd(group, number, body)
  local handler = handlers[group * 256 + number]
  if handler then handler(body) end
end
