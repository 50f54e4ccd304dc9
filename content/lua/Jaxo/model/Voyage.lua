-- The isles on the chart. The player lights their towers one after the other; the server keeps how many.

-- `lit` is the number of the last isle whose tower burns, 0 at first.
local Voyage = { lit = 0 }

-- In the order in which they lie on the chart. `waves` are those whom the player meets, as rows of HeroConfig. They are
-- always of the first level: `health` and `force` multiply what they can take and how hard they strike.
Voyage.isles = {
  {
    name = "贝壳礁", about = "退潮时能捡到会唱歌的贝壳。塔灯灭了以后，它们只肯小声哼。",
    waves = { { 102, 101, 101, 103 }, { 104, 105, 106, 103 } }, health = 0.45, force = 1.2,
  },
  {
    name = "回声湾", about = "在这里喊一声，三天后才听得到回答。昨天海湾自己喊了一句：快来。",
    waves = { { 103, 102, 102, 105 }, { 106, 104, 101, 105 } }, health = 0.47, force = 1.25,
  },
  {
    name = "鲸背岛", about = "有人说它是一头睡着的鲸。点灯的时候轻一点，别把它吵醒。",
    waves = { { 104, 103, 106, 101 }, { 102, 106, 104, 105 } }, health = 0.47, force = 1.15,
  },
  {
    name = "长夜角", about = "夜在这里最长。老船长说，把灯举高一点，它就短一点。",
    waves = { { 105, 104, 106, 103 }, { 105, 106, 106, 104 } }, health = 0.57, force = 1.9,
  },
  {
    name = "海图尽头", about = "海图到这里就画完了。再往外有什么，只有这座塔的灯看得见。",
    waves = { { 106, 102, 105, 104 }, { 104, 106, 106, 105 } }, health = 0.6, force = 2.05,
  },
}

local told = 0 -- how many the server knows of: fewer after battles that were won while it was away

-- The server lights one isle after the other, and answers for each.
local function tell()
  if told < Voyage.lit then CmdHandler.Send(58, 16, "stGotoNextMissionCmdCSC", { missionid = told + 1 }) end
end

local function take(chapter)
  told = chapter.missionid
  Voyage.lit = math.max(Voyage.lit, told)
  tell()
end

function Voyage.Init()
  CmdHandler.On(58, 8, "stUpdateMissionCmdS2C", function(message) take(message.chapter) end)
  CmdHandler.On(58, 9, "stSendMissionDataCmdS2C", function(message)
    if message.chapters[1] then take(message.chapters[1]) end
  end)
end

--- The player has won the battle for an isle.
function Voyage.Win(number)
  Voyage.lit = math.max(Voyage.lit, number)
  tell()
end

return Voyage
