-- What new players are shown, once. The server remembers how many steps are behind them.

local Battle = require "Jaxo/model/Battle"
local Harvest = require "Jaxo/model/Harvest"
local Keepers = require "Jaxo/model/Keepers"

local Guide = {}

-- A step ends when `done` is raised. It names what to press in each dialog on the way, and why, so that it can begin anywhere.
-- A part that `comes` may take its time. While the player is shown it, `hold` can hold up what goes on behind.
local steps = {
  {
    done = Harvest.taken,
    jaxo_mainui = { words = "塔里攒了灯油，收下来吧！", part = function() return Harvest.Gathered() > 0 and Jaxo_MainUICtrl.collect end },
  },
  {
    done = Keepers.changed,
    jaxo_mainui = { words = "灯油是给守灯人的。来，我带你去见他们。", part = function() return Jaxo_MainUICtrl.keepers end },
    keeper_list = { words = "这位的灯最亮，打个招呼吧！", part = function() return KeeperListCtrl.cards:GetItem(0) end },
    keeper_page = { words = "添点油，灯就更亮。试试看！", part = function() return KeeperPageCtrl.CanUpgrade() and KeeperPageCtrl.upgrade end },
  },
  {
    done = Battle.cast,
    battle = {
      words = "灯亮了！点一下，把光全放出来。", comes = true, part = function() return BattleCtrl.ReadyCard() end,
      hold = function(isHeld)
        if Battle.show then Battle.show:Pause(isHeld, "guide") end
      end,
    },
  },
}

local function number() return tonumber(Player.data.guideStep) or 0 end

--- The step that the player is at, or nil after the last.
function Guide.Step() return steps[number() + 1] end

--- Leads the player who has not seen everything.
function Guide.GoOn()
  if Guide.Step() then UIController.Open("duihua/GuideSteps") end
end

local function keep(behind)
  Player.data.guideStep = tostring(behind)
  CmdHandler.Send(3, 206, "stNewUserGuideStatisticsUserCmd", { id = behind })
end

function Guide.EndStep() keep(number() + 1) end

function Guide.EndAll() keep(#steps) end

return Guide
