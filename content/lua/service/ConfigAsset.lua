-- The scripts' own view of the configuration database.

local sqlite3 = lsqlite3

ConfigAsset = {}

local database
local kinds = {} -- the metatables of rows, by table

--- A misspelt column would look like an empty cell.
local function kindOf(tableName)
  if not kinds[tableName] then
    local all = database:prepare("select * from " .. tableName)
    if not all then error("there is no table " .. tableName, 3) end
    local columns = {}
    for _, name in ipairs(all:get_names()) do columns[name] = true end
    all:finalize()
    kinds[tableName] = {
      __index = function(_, name)
        if not columns[name] then error(("%s has no column %s"):format(tableName, tostring(name)), 2) end
      end,
    }
  end
  return kinds[tableName]
end

function ConfigAsset.Open(path)
  if database then return end
  database = assert(sqlite3.open(path, sqlite3.OPEN_READONLY))
end

--- The first row of a table with this id, or nil.
function ConfigAsset.GetById(tableName, id)
  local first, kind = nil, kindOf(tableName)
  if not tonumber(id) then error(("%s is asked for the row %s"):format(tableName, tostring(id)), 2) end
  -- A loop that is left early keeps its rows open.
  for row in database:nrows(("select * from %s where id = %d limit 1"):format(tableName, id)) do first = setmetatable(row, kind) end
  return first
end

function ConfigAsset.GetAll(tableName)
  local all, kind = {}, kindOf(tableName)
  for row in database:nrows("select * from " .. tableName) do table.insert(all, setmetatable(row, kind)) end
  return all
end

--- A number of the constants table.
function ConfigAsset.Constant(id)
  local constant = ConfigAsset.GetById("ConstantsConfig", id) or error(("there is no constant %s"):format(id), 2)
  return tonumber(constant.val)
end

function ConfigAsset.Destory()
  if database then database:close() end
  database, kinds = nil, {}
end
