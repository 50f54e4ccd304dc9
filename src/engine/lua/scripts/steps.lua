-- Work that goes on over several frames: a function that waits in its middle. It ends with the component behind `host`.
-- A function that native code called cannot wait; it can start steps that do.
--
--     Steps.start(function()
--         Steps.wait(0.5)
--         print("half a second later")
--     end)
local host = ...

Steps = {}

function Steps.start(fn)
    if fn == nil then error("a function is needed here, got nil", 2) end
    local thread = coroutine.create(fn)
    host:Run(function()
        local fine, wait = coroutine.resume(thread)
        if not fine then error(debug.traceback(thread, tostring(wait)), 0) end
        if coroutine.status(thread) == "dead" then return false end
        return wait
    end)
end

local function wait(...)
    if not coroutine.isyieldable() then error("only work that Steps.start began can wait", 3) end
    coroutine.yield(...)
end

-- Until the next frame.
function Steps.frame() wait() end

-- So many seconds of game time.
function Steps.wait(seconds) wait(seconds) end

-- Until a request, such as the loading of a scene, or a task is done. Gives the task's result.
function Steps.done(request)
    wait(request)
    return host:ResultOf(request)
end
