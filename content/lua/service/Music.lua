-- The music of the place where the player is. Who enters a place asks for its music; the same one simply goes on.

local Music = {}

local volumes = { night_sea = 90, night_fight = 40 }

function Music.Play(name) Messenger.Broadcast("audio.play.lua.bg", { fileName = name, mode = true, volume = volumes[name] }) end

function Music.Stop() Messenger.Broadcast("audio.stop.bg", {}) end

return Music
