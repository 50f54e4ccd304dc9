-- class(base) makes a class: a table whose functions its instances have, and those of `base` as well.
-- Class.New(...) makes an instance and calls its function `Init`, if there is one, with the same arguments.
--
--     Hero = class()
--     function Hero:Init(name) self.name = name end
--     local hero = Hero.New("Ann")

function class(base)
    local new = {base = base}
    new.__index = new

    function new.New(...)
        local instance = setmetatable({}, new)
        if instance.Init then instance:Init(...) end
        return instance
    end

    return setmetatable(new, {__index = base})
end
