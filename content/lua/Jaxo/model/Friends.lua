-- The player's friends, who asks to be one, and who could be asked. A person has `id`, `name`, `level` and `face`.

local Chat = require "Jaxo/model/Chat"
local Signal = require "service/Signal"

-- `made` tells of a new friend.
local Friends = { changed = Signal.New(), made = Signal.New() }

local Accept, Decline = 0, 1

local asked -- by number: who has not answered yet
local coming -- the lists that have come so far; together they show everybody once

local function take(kind, infos)
  coming[kind] = {}
  for i, info in ipairs(infos) do coming[kind][i] = info.parentfield or info end
end

function Friends.Init()
  Friends.friends, Friends.asking, Friends.strangers, asked, coming = {}, {}, {}, {}, {}
  Friends.areTold = false -- whether the server has answered
  CmdHandler.On(25, 2, "stFriendListLoadResult", function(message) take("friends", message.info) end)
  CmdHandler.On(25, 4, "stFriendRequestListLoadResult", function(message) take("asking", message.info) end)
  CmdHandler.On(25, 71, "stFriendRecommendS", function(message)
    take("strangers", message.userinfo) -- the last of the three
    for kind, people in pairs(coming) do Friends[kind] = people end
    Friends.areTold = true
    Friends.changed:Send()
  end)
  CmdHandler.On(25, 12, "stFriendAddNofity", function(message)
    Friends.Load()
    Friends.made:Send(message.friendInfo.parentfield)
  end)
  -- Whatever else has changed: the lists tell.
  CmdHandler.On(25, 8, "stFriendRequestResult", Friends.Load)
  CmdHandler.On(25, 9, "stFriendRequestNotify", Friends.Load)
  CmdHandler.On(25, 11, "stFriendAddResult", Friends.Load)
  CmdHandler.On(25, 14, "stFriendDelResult", Friends.Load)
  CmdHandler.On(25, 15, "stFriendDelNotify", Friends.Load)
  Messenger.AddListener("end.of.init.user.data", Friends.Load)
  Chat.said:Add(function(line)
    if line.friend then Friends.changed:Send() end
  end)
end

--- `changed` follows, once for all three lists.
function Friends.Load()
  CmdHandler.Send(25, 1, "stFriendListLoad")
  CmdHandler.Send(25, 3, "stFriendRequestListLoad")
  CmdHandler.Send(25, 70, "stFriendRecommendR")
end

--- Whether somebody waits for the player's answer.
function Friends.AnyNews() return #Friends.asking > 0 or Chat.AnyNew() end

function Friends.Ask(person)
  asked[person.id] = CmdHandler.Send(25, 7, "stFriendRequest", { targetid = person.id })
end

function Friends.IsAsked(person) return asked[person.id] == true end

function Friends.Answer(person, isWelcome)
  CmdHandler.Send(25, 10, "stFriendAdd", { userID = person.id, addType = isWelcome and Accept or Decline })
end

function Friends.Leave(person) CmdHandler.Send(25, 13, "stFriendDel", { friendID = person.id }) end

return Friends
