-- What native code needs of every interpreter. Gives a table of functions. `library` is what the script of that name gives.
local library = ...

-- Scripts can replace every global, also while these functions run. So none is used here later on.
local _G, collectgarbage, error, find, rawget, rawset, setmetatable, tostring, type =
    _G, collectgarbage, error, require, rawget, rawset, setmetatable, tostring, type
local gmatch, gsub, match, sub = string.gmatch, string.gsub, string.match, string.sub
local getinfo, traceback = debug.getinfo, debug.traceback
local loaded, preload = package.loaded, package.preload

local base = {}

function base.trace(problem)
    if type(problem) ~= "string" then problem = tostring(problem) end
    return traceback(problem, 2)
end

-- The table that finds the userdata of native objects by their place.
base.userdata = setmetatable({}, {__mode = "v"})

base.text = tostring

function base.collect()
    collectgarbage("collect")
end

function base.get(container, key)
    return container[key]
end

function base.set(container, key, value)
    container[key] = value
end

-- The value at a dotted path of globals, or nil when a table on the way is missing.
function base.find(path)
    local value = _G
    for name in gmatch(path, "[^.]+") do
        if type(value) ~= "table" and type(value) ~= "userdata" then return nil end
        value = value[name]
    end
    return value
end

-- Stores a value at a dotted path and makes the tables on the way.
function base.store(path, value)
    local holder = _G
    local parents, last = match(path, "^(.*)%.([^.]+)$")
    for name in gmatch(parents or "", "[^.]+") do
        if rawget(holder, name) == nil then rawset(holder, name, {}) end
        holder = holder[name]
    end
    rawset(holder, last or path, value)
end

-- The line of the game's script that led here, before a message; native functions and the layer's scripts stand between.
function base.place()
    local level, caller = 1
    repeat
        level = level + 1
        caller = getinfo(level, "Sl")
    until not caller or caller.currentline > 0 and not match(caller.source, "^@engine/")
    return caller and caller.short_src .. ":" .. caller.currentline .. ": " or ""
end

-- All calls that led here, one a line.
function base.calls()
    return sub(traceback("", 2), 2) .. "\n"
end

-- Raises an error with its place, as Lua's own functions do. A message from a script has one already.
local function raise(message, placed)
    error(placed and message or base.place() .. message, 0)
end

-- Native functions tell by their first result whether they failed; the error is raised here, where no native code
-- stands in its way.
local function check(failed, ...)
    if failed then raise(...) end
    return ...
end

local function wrap(native)
    return function(...) return check(native(...)) end
end

base.wrap = wrap

local function nothing() end

-- An event as scripts see it.
local function listen(object, add, remove)
    return {
        add = function(listener) add(object, listener) end,
        remove = function(listener) remove(object, listener) end,
    }
end

-- Looks members up natively and keeps what it finds: functions go into `functions`, the rest is read and written
-- through accessors. `find(key, writes)` answers with the kind of the member and its native functions, which take the
-- object first unless they are static.
local function lookup(find, functions, static)
    find = wrap(find)
    local readers, writers = {}, {}

    local function accessor(native)
        local call = wrap(native)
        return static and function(_, ...) return call(...) end or call
    end

    local function read(object, key)
        local reader = readers[key]
        if reader then return reader(object) end
        if type(key) == "number" then
            local item = functions.ItemAt or read(object, "ItemAt")
            if not item then return nil end
            return item(object, key)
        end

        local kind, native, other = find(key, false)
        if kind == "function" then
            rawset(functions, key, wrap(native))
            return functions[key]
        elseif kind == "value" then
            readers[key] = accessor(native)
        elseif kind == "event" then
            local add, remove = accessor(native), accessor(other)
            readers[key] = function(object) return listen(object, add, remove) end
        elseif kind == "missing" then
            raise(native)
        else
            readers[key] = nothing
        end
        return readers[key](object)
    end

    local function write(object, key, value)
        if type(key) == "number" then
            local set = functions.SetItem or read(object, "SetItem")
            return set(object, key, value)
        end
        local writer = writers[key]
        if not writer then
            local kind, native = find(key, true)
            if kind == "missing" then raise(native) end
            writer = accessor(native)
            writers[key] = writer
        end
        return writer(object, value)
    end

    return read, write
end

-- The metatable of the objects of one native class. `equal` compares values; other objects are equal to themselves only.
function base.objectClass(name, find, finalise, text, equal)
    local functions = {}
    local read, write = lookup(find, functions, false)
    return {
        __index = function(object, key)
            local method = functions[key]
            if method then return method end
            return read(object, key)
        end,
        __newindex = write,
        __gc = finalise,
        __tostring = wrap(text),
        __eq = equal and wrap(equal),
        __len = function(object) return object.Length end,
        __call = function(object, ...) return object.Invoke(object, ...) end,
        __metatable = name,
    }
end

-- The metatable of maps, whose items scripts read and write by key.
function base.mapClass(name, get, set, count, finalise, text)
    return {
        __index = wrap(get),
        __newindex = wrap(set),
        __len = wrap(count),
        __gc = finalise,
        __tostring = wrap(text),
        __metatable = name,
    }
end

-- The table of a native class: its static members, and New where scripts may make one.
function base.class(name, find, type)
    local class = {}
    local read, write = lookup(find, class, true)
    return setmetatable(class, {
        __index = read,
        __newindex = write,
        __type = type,
        __tostring = function() return name end,
    })
end

-- Scripts are found by what native code supplies, and by the reader, which raises when it has none. "a/b" and "a.b" are
-- one module.
function base.require(module)
    return find((gsub(module, "/", ".")))
end

require = base.require

-- `load` gives a script's function.
function base.readWith(load)
    library.loaders[2] = function(module) return load((gsub(module, "%.", "/"))) end
end

-- `check` raises an error in scripts that run too long.
function base.watch(check) library.watch(wrap(check)) end

function base.preload(module, opener)
    preload[gsub(module, "/", ".")] = opener
end

-- Shows a native module to the scripts; `module` is its table when it is the layer's own.
function base.open(name, module)
    module = module or library.modules[name] or error("native module not found: " .. name, 0)
    loaded[name] = module
    if name == "cjson_safe" then loaded["cjson.safe"] = module end
    base.store(name, module)
    return module
end

return base
