-- The scripts' own view of the configuration database.

local sqlite3 = lsqlite3

ConfigAsset = {}

local database

function ConfigAsset.Open(path)
  if database then return end
  database = assert(sqlite3.open(path, sqlite3.OPEN_READONLY))
end

--- The first row of a table with this id, or nil.
function ConfigAsset.GetById(tableName, id)
  local first
  -- A loop that is left early keeps its rows open.
  for row in database:nrows(("select * from %s where id = %d limit 1"):format(tableName, id)) do first = row end
  return first
end

function ConfigAsset.GetAll(tableName)
  local all = {}
  for row in database:nrows("select * from " .. tableName) do table.insert(all, row) end
  return all
end

--- A number of the constants table.
function ConfigAsset.Constant(id) return tonumber(ConfigAsset.GetById("ConstantsConfig", id).val) end

function ConfigAsset.Destory()
  if database then database:close() end
  database = nil
end
