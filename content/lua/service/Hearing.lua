-- Lets dialogs hear what happens for as long as they are open.

local Hearing = {}

--- Gives a controller its `Hears(source, listener)`, which ends when the dialog closes, whatever else happens then. The source
--- is a signal, or an event of the client by its name.
function Hearing.Give(controller)
  local heard = {}

  function controller.Hears(source, listener)
    if not source or type(listener) ~= "function" then error("Hears needs a signal or an event, and a function", 2) end
    local isEvent = type(source) == "string"
    if isEvent then Messenger.AddListener(source, listener) else source:Add(listener) end
    table.insert(heard, function()
      if isEvent then Messenger.RemoveListener(source, listener) else source:Remove(listener) end
    end)
  end

  local close = controller.OnClose
  function controller.OnClose()
    for _, stop in ipairs(heard) do stop() end
    heard = {}
    if close then close() end
  end
end

return Hearing
