-- What scripts have of Lua itself and of its native modules. What this file does not name is out of their reach: it would
-- lead to the player's programs and other files, or end the program.
--
-- `debugs` tells whether script authors work here, who also need all of `debug` and the sockets. `find(path, writes)` tells
-- whether scripts do not reach a file, and its full path or why; `room()` whether too little of the machine's stack is left.
local debugs, find, room = ...

local named = {
    _G = [[_G _VERSION assert bit collectgarbage coroutine debug dofile error gcinfo getfenv getmetatable io ipairs load
        loadfile loadstring math module next os package pairs pcall print rawequal rawget rawset require select setfenv
        setmetatable string table tonumber tostring type unpack xpcall]],
    bit = "arshift band bnot bor bswap bxor lshift rol ror rshift tobit tohex",
    coroutine = "create isyieldable resume running status wrap yield",
    debug = "getinfo traceback",
    io = "close flush input lines open output read stderr stdout type write",
    math = [[abs acos asin atan atan2 ceil cos cosh deg exp floor fmod frexp huge ldexp log log10 max min mod modf pi pow
        rad random randomseed sin sinh sqrt tan tanh]],
    os = "clock date difftime remove rename time",
    package = "loaded preload seeall",
    string = "byte char find format gmatch gsub len lower match rep reverse sub upper",
    table = "concat foreach foreachi getn insert maxn move remove sort",
}

local error, getinfo, load, loadfile, next, pcall, require, type = error, debug.getinfo, load, loadfile, next, pcall, require, type
local gsub, match, wrap, min = string.gsub, string.match, coroutine.wrap, math.min
local jit, sethook = jit, debug.sethook

-- Native modules lie in the machine's folders. In the one where the program was started, a script could leave one for the
-- next time.
package.path = ""
package.cpath = package.cpath:gsub("[^;]+", function(place) return place:sub(1, 1) == "/" and place or "" end)

local function open(name)
    local exists, module = pcall(require, name)
    return exists and module or nil
end

local modules = {
    bit = bit,
    cjson = open("cjson"),
    cjson_safe = open("cjson.safe"),
    lpeg = open("lpeg"),
    ["mime.core"] = debugs and open("mime.core") or nil,
    ["socket.core"] = open("socket.core"),
}

-- A number such as 1LL opens this module for every script, unless it is open. Lua still needs it when it closes.
debug.getregistry().ffi = require("ffi")

-- Native functions that run scripts, which call them again, would use up the machine's stack. Lua does not watch it.
local function checkRoom()
    local failed, problem = room()
    if failed then error(problem, 3) end
end

local function watched(run)
    return function(...)
        checkRoom()
        return run(...)
    end
end

coroutine.resume = watched(coroutine.resume)

function coroutine.wrap(steps) return watched(wrap(steps)) end

function string.gsub(text, pattern, by, most)
    if type(by) ~= "string" then checkRoom() end
    return gsub(text, pattern, by, most)
end

if modules.lpeg then
    local lpeg = modules.lpeg
    local deepest, setDepth = 10000, lpeg.setmaxstack
    debug.getmetatable(lpeg.P(1)).__metatable = "lpeg"
    lpeg.match = watched(lpeg.match)
    function lpeg.setmaxstack(depth) return setDepth(min(depth, deepest)) end

    -- A number stands for so many characters. The module does not watch whether it can count them.
    local longest = 1000000
    local function countable(make)
        local function check(count)
            if type(count) == "number" and not (count > -longest and count < longest) then error("too many characters for a pattern", 3) end
        end
        return function(one, other, ...)
            check(one)
            check(other)
            return make(one, other, ...)
        end
    end

    for name in ("P C Cf Cg Cmt Cs Ct B"):gmatch("%a+") do lpeg[name] = countable(lpeg[name]) end
    local operators = debug.getmetatable(lpeg.P(1))
    for name in ("__mul __add __sub __pow __div"):gmatch("%S+") do operators[name] = countable(operators[name]) end
    lpeg.ptree, lpeg.pcode = nil, nil
end

-- The module ends the program when a text outgrows what it can count.
local longestJson = 64 * 1024 * 1024

local function measure(value, sum)
    if type(value) == "string" then
        sum = sum + #value
    elseif type(value) == "table" then
        local last = 0
        for key, item in next, value do
            if type(key) == "number" and key > last then last = key end
            sum = measure(item, measure(key, sum + 1))
        end
        sum = sum + last
    end
    return sum <= longestJson and sum or error("too long for JSON", 0)
end

local function limited(json)
    if not json then return end
    local encode, decode, new = json.encode, json.decode, json.new
    function json.encode(value)
        measure(value, 0)
        return encode(value)
    end
    function json.decode(text)
        measure(text, 0)
        return decode(text)
    end
    function json.new() return limited(new()) end
    return json
end

limited(modules.cjson)
limited(modules.cjson_safe)

-- Scripts are text. Bytecode could do anything.
local function loadText(text, name, _, environment) return load(text, name, "t", environment) end

_G.load, loadstring = loadText, loadText

local function reach(path, writes)
    local failed, found = find(path, writes)
    return failed and error(found, 3) or found
end

function _G.loadfile(path, _, environment) return loadfile(reach(path), "t", environment) end

function dofile(path)
    local script, problem = loadfile(reach(path), "t")
    return (script or error(problem, 0))()
end

-- Functions that take a path, or a file that is open.
local function reaching(use, writes)
    return function(file, ...)
        if file ~= nil and type(file) ~= "userdata" then file = reach(file, writes) end
        return use(file, ...)
    end
end

io.input("/dev/null")
io.stdout:setvbuf("line") -- or what scripts print comes long after it where a file takes it
io.input, io.lines, io.output = reaching(io.input), reaching(io.lines), reaching(io.output, true)

local openFile, rename = io.open, os.rename
function io.open(path, mode)
    mode = mode or "r"
    if not match(mode, "^[rwa]%+?b?$") then error("invalid mode: " .. mode, 2) end
    return openFile(reach(path, mode ~= "r" and mode ~= "rb"), mode)
end

os.remove = reaching(os.remove, true)
function os.rename(from, to) return rename(reach(from, true), reach(to, true)) end

if debugs then
    named.debug = nil
else
    function debug.getinfo(where, ...)
        local info = getinfo(type(where) == "number" and where + 1 or where, ...)
        if info then info.func = nil end
        return info
    end
    modules["socket.core"] = modules["socket.core"] and {gettime = modules["socket.core"].gettime}
end

local system = package
system.loaders = {system.loaders[1]}
package = {loaded = system.loaded, preload = system.preload, seeall = system.seeall}
system.loaded.package = package

for name in pairs(system.preload) do system.preload[name] = nil end
for name in pairs(system.loaded) do
    if not named[name] and name ~= "debug" then system.loaded[name] = nil end
end
for library, names in pairs(named) do
    local members = {}
    for name in names:gmatch("%S+") do members[name] = true end
    for name in pairs(system.loaded[library]) do
        if not members[name] then system.loaded[library][name] = nil end
    end
end

-- Calls `check` now and then while scripts run. A compiled loop never would, so nothing is compiled from then on.
local function watch(check)
    jit.off()
    sethook(check, "", 100000)
end

return {modules = modules, loaders = system.loaders, watch = watch}
