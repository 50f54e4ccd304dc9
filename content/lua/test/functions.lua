-- What test controllers call: they reach the game through the agent of debug clients.

local Chat = require "Jaxo/model/Chat"
local Crew = require "Jaxo/model/Crew"

WeTest = {}

--- The agent, which finds, presses and drags.
function WeTest.Agent() return Engine.SceneObject.Find("/Root"):Get("WeTestManager") end

--- Where an object lies on the screen; nothing while it cannot be seen.
function WeTest.PlaceOf(path)
  local object = WeTest.Agent():FindByPath(path)
  if not object or not object.ActiveInTree then return "" end
  local place = WeTest.Agent():WorldToScreenPoint(object.Transform.Position)
  return ("%.0f %.0f"):format(place.x, place.y)
end

local function tell(words) WeTest.Agent():OnDebugInfo("chkeffect", words) end

--- The controller hears from now on what the server finds when it checks keepers.
function WeTest.AddListener() Chat.checked:Add(tell) end

--- The keeper whose page is open, or nothing.
function WeTest.getCurHero()
  if UIController.layer:getCurVisiblePaneName() == "keeper_page" then return KeeperPageCtrl.Shown().id end
end

--- The command that checks all who are lined up to sail.
function WeTest.getSelectHeros()
  local crew, ids = Crew.Get(), {}
  for place = 1, 6 do ids[place] = crew[place] and crew[place].id or 0 end
  return "//chkeffect type=1 pet=0 hero=" .. table.concat(ids, "|")
end

--- Runs a test and reports how it ended: false or an error is a failure. Anything else that it returns is the report's text.
function RunTest(test)
  local ok, result = pcall(test)
  local line = ok and 0 or tonumber(tostring(result):match(":(%d+):")) or 0
  WeTest.Agent():OnTestResult(ok and result ~= false, line, tostring(result))
end
