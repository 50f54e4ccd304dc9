-- The way into the game: first an account of the publisher, then a game server.

Account = {}

local server -- where the player wants to go, until the game begins or refuses

function Account.Init()
  -- The publisher still knows the player after a restart of the game.
  if LuaUtil.SdkIsLogined() then Account.name = LuaUtil.SdkLoginUin() end
  Messenger.AddListener("sdk.login.success", Account.Take)
  Messenger.AddListener("do.lua.login", Account.Login)
  Messenger.AddListener("sdk.login.failed", Account.Stop)
  Messenger.AddListener("login.return.failed", Account.Stop)
  Messenger.AddListener("socket.server.connect.success", Account.Stop)
end

--- Enters a server, given as { zid = zone, ip = address, port = number }.
function Account.Enter(target)
  server = target
  Account.Check()
end

--- The publisher knows now who plays.
function Account.Take(name)
  Account.name = name
  Account.Check()
end

--- The client answers with "do.lua.login", or lets the player sign in with the publisher first.
function Account.Check()
  if server then Messenger.Broadcast("do.lua.login.check.event") end
end

function Account.Login()
  if server then
    Messenger.Broadcast("ui.start.login", { str = "", zid = server.zid, ip = server.ip, port = server.port })
  end
end

function Account.Stop()
  server = nil
end
