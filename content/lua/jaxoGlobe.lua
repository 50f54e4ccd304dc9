-- Names that every script may use.

Messenger = Teskor.LuaMessenger
LuaUtil = Teskor.LuaUtil

--- Prints only while logs are shown, which debug clients do.
__showlog = true
function log(...)
  if __showlog then print(...) end
end

math.randomseed(os.time())
