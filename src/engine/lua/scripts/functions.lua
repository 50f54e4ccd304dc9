-- Functions that all scripts share.

local weak = {__mode = "k"}
local bound = setmetatable({}, weak)

-- The function with a receiver: bind(fn, self)(...) calls fn(self, ...). An equal pair gives the same function as long
-- as anybody holds it, so what was added with one call of bind can be removed with another.
function bind(fn, self)
    local receivers = bound[fn]
    if not receivers then
        receivers = setmetatable({}, {__mode = "kv"})
        bound[fn] = receivers
    end
    local known = receivers[self]
    if not known then
        known = function(...) return fn(self, ...) end
        receivers[self] = known
    end
    return known
end
