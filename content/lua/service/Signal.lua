-- An event among scripts. The client's own events go through Messenger.

local Signal = class()

function Signal:Init() self.listeners = {} end

--- Calls `listener` at every Send, once however often it was added.
function Signal:Add(listener)
  if not listener then error("a listener is needed here, got nil", 2) end
  self:Remove(listener)
  table.insert(self.listeners, listener)
end

function Signal:Remove(listener)
  for i, known in ipairs(self.listeners) do
    if known == listener then return table.remove(self.listeners, i) end
  end
end

--- One that fails is logged and keeps nobody else from hearing.
function Signal:Send(...)
  for _, listener in ipairs({ unpack(self.listeners) }) do
    local isFine, problem = xpcall(listener, debug.traceback, ...)
    if not isFine then LuaUtil.LogError(tostring(problem)) end
  end
end

return Signal
