-- The letters that the player has received, as the server keeps them.

local Signal = require "service/Signal"

-- `opened` tells the letter whose text has come.
local Letters = { changed = Signal.New(), opened = Signal.New() }

local New, Taken = 0, 2 -- what a letter's status can be
local WithGifts = 1 -- its type

-- By id. A letter has `id`, `title`, `sentAt`, `isNew`, `hasGifts`, `isTaken`, and once it is opened `text` and `gifts`.
local known = {}

function Letters.Init()
  known = {}
  CmdHandler.On(35, 5, "stUpdateMailUserCmd", function(message)
    for _, head in ipairs(message.data) do Letters.Take(head) end
    Letters.changed:Send()
  end)
  CmdHandler.On(35, 2, "stOpenMailResultUserCmd", function(message)
    local letter = known[message.mailID]
    if message.result ~= 0 or not letter then return end
    letter.text, letter.gifts = message.mail.mailText, {}
    for i, gift in ipairs(message.mail.mailAccessory) do letter.gifts[i] = { id = gift.mailAccessoryID, count = gift.mailAccessoryCount } end
    Letters.opened:Send(letter)
  end)
end

function Letters.Take(head)
  local letter = known[head.mailUId] or { id = head.mailUId }
  known[letter.id] = letter
  letter.title, letter.sentAt = head.mailTitle, head.mailGenerateTime
  letter.isNew, letter.isTaken = head.mailStatus == New, head.mailStatus == Taken
  letter.hasGifts = head.mailType == WithGifts
end

--- The latest first.
function Letters.All()
  local all = {}
  for _, letter in pairs(known) do table.insert(all, letter) end
  table.sort(all, function(a, b)
    if a.sentAt ~= b.sentAt then return a.sentAt > b.sentAt end
    return a.id < b.id
  end)
  return all
end

--- Whether there is something to read or to take.
function Letters.IsWaiting(letter) return letter.isNew or letter.hasGifts and not letter.isTaken end

function Letters.AnyWaiting()
  for _, letter in pairs(known) do
    if Letters.IsWaiting(letter) then return true end
  end
  return false
end

--- `opened` follows.
function Letters.Open(letter)
  if CmdHandler.MayAsk(35, 2) then CmdHandler.Send(35, 1, "stOpenMailUserCmd", { mailID = letter.id }) end
end

--- What came with it goes into the bag; `changed` follows.
function Letters.TakeGifts(letter)
  if CmdHandler.MayAsk(35, 4) then CmdHandler.Send(35, 3, "stGetAccessoryMailUserCmd", { mailID = letter.id }) end
end

return Letters
