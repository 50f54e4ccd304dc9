-- What test controllers call: they reach the game through the agent of debug clients.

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

--- Runs a test and reports how it ended: false or an error is a failure. Anything else that it returns is the report's text.
function RunTest(test)
  local ok, result = pcall(test)
  local line = ok and 0 or tonumber(tostring(result):match(":(%d+):")) or 0
  WeTest.Agent():OnTestResult(ok and result ~= false, line, tostring(result))
end
