-- An event among scripts. The client's own events go through Messenger.

local Signal = class()

local function placeOf(listener, listeners)
  for i, known in ipairs(listeners) do
    if known == listener then return i end
  end
end

function Signal:Init() self.listeners = {} end

--- Calls `listener` at every Send, once however often it was added.
function Signal:Add(listener)
  if not listener then error("a listener is needed here, got nil", 2) end
  self:Remove(listener)
  table.insert(self.listeners, listener)
end

function Signal:Remove(listener)
  local place = placeOf(listener, self.listeners)
  if place then table.remove(self.listeners, place) end
end

--- One that fails is logged and keeps nobody else from hearing. One that another removes meanwhile hears no more.
function Signal:Send(...)
  for _, listener in ipairs({ unpack(self.listeners) }) do
    if placeOf(listener, self.listeners) then
      local isFine, problem = xpcall(listener, debug.traceback, ...)
      if not isFine then LuaUtil.LogError(tostring(problem)) end
    end
  end
end

return Signal
