-- Calls in later frames. The component that runs them is this script's argument.
local looper = ...

-- A misspelt name is told where it stands, not when its turn comes.
local function needed(fn)
    if fn == nil then error("a function is needed here, got nil", 3) end
end

-- EachFrame.add(fn) calls fn() in every frame until EachFrame.remove(fn).
EachFrame = {
    add = function(fn)
        needed(fn)
        looper:AddCall(fn)
    end,
    remove = function(fn) looper:RemoveCall(fn) end,
}

-- Timer.new(fn, seconds, loops) calls fn() every so many seconds of game time: once, `loops` times, or with -1 until
-- its function `stop` is called.
Timer = {}
Timer.__index = Timer

function Timer.new(fn, seconds, loops)
    needed(fn)
    local timer = setmetatable({}, Timer)
    local left = loops or 1
    function timer.ring()
        left = left - 1
        if left == 0 then timer:stop() end
        fn()
    end
    looper:Ring(timer.ring, seconds)
    return timer
end

function Timer:stop()
    if not self then error("stop is called with ':' on a timer", 2) end
    looper:StopRinging(self.ring)
end
