-- The classes of vectors, colours and rectangles: plain tables of their fields, which native code takes and gives.

local records = {}

-- `defaults` are the values of fields that New is not given.
local function record(name, fields, defaults)
    local class = {}
    class.__index = class

    function class.New(...)
        local new = {}
        for i, field in ipairs(fields) do new[field] = select(i, ...) or defaults[i] end
        return setmetatable(new, class)
    end

    local function combine(a, b, operation)
        local new = {}
        for _, field in ipairs(fields) do
            new[field] = operation(type(a) == "number" and a or a[field], type(b) == "number" and b or b[field])
        end
        return setmetatable(new, class)
    end

    function class.__add(a, b) return combine(a, b, function(x, y) return x + y end) end
    function class.__sub(a, b) return combine(a, b, function(x, y) return x - y end) end
    function class.__mul(a, b) return combine(a, b, function(x, y) return x * y end) end
    function class.__unm(a) return combine(a, -1, function(x, y) return x * y end) end

    function class.__eq(a, b)
        for _, field in ipairs(fields) do
            if a[field] ~= b[field] then return false end
        end
        return true
    end

    function class.__tostring(value)
        local parts = {}
        for i, field in ipairs(fields) do parts[i] = tostring(value[field]) end
        return "(" .. table.concat(parts, ", ") .. ")"
    end

    class.__record = name
    records[name] = class
    _G[name] = class
end

record("Vector2", {"x", "y"}, {0, 0})
record("Vector3", {"x", "y", "z"}, {0, 0, 0})
record("Vector4", {"x", "y", "z", "w"}, {0, 0, 0, 0})
record("Quaternion", {"x", "y", "z", "w"}, {0, 0, 0, 1})
record("Color", {"r", "g", "b", "a"}, {0, 0, 0, 1})
record("Color32", {"r", "g", "b", "a"}, {0, 0, 0, 255})
record("Rect", {"x", "y", "width", "height"}, {0, 0, 0, 0})

-- The product of two rotations is one rotation: first the right one, then the left one.
local scale = Quaternion.__mul
function Quaternion.__mul(a, b)
    if type(a) == "number" or type(b) == "number" then return scale(a, b) end
    return Quaternion.New(
        a.w * b.x + a.x * b.w + a.y * b.z - a.z * b.y,
        a.w * b.y + a.y * b.w + a.z * b.x - a.x * b.z,
        a.w * b.z + a.z * b.w + a.x * b.y - a.y * b.x,
        a.w * b.w - a.x * b.x - a.y * b.y - a.z * b.z)
end

return records
