-- Leads from scene to scene.

local T = require("service/Language").Text

local Travel = {}

local ISLAND = "scene_main" -- which the client shows in place of a scene that it cannot load
local Patience = 1.5 -- seconds until a way counts as long

local goal -- the scene that the player wants to see
local asked = {} -- scenes that are on their way, by name
local sign -- tells again and again that the way is long

local function arrive()
  if sign then sign:stop() end
  sign = nil
end

--- Calls `whenLost` when the way to a scene has failed, and the player sees the island instead.
function Travel.Init(whenLost)
  Messenger.AddListener("onsceneactived", function(scene)
    if scene ~= ISLAND or asked[ISLAND] then return end
    goal, asked = ISLAND, {}
    arrive()
    whenLost()
  end)
end

--- Enters a scene and calls `whenThere`, unless the player has turned elsewhere while it came.
function Travel.To(scene, whenThere)
  goal, asked[scene] = scene, true
  arrive()
  sign = Timer.new(function() MessageBox.ShowLableTips(T("正在路上……")) end, Patience, -1)
  zub.SceneHelper.Enter(scene, function()
    asked[scene] = nil
    if goal ~= scene then return end
    arrive()
    if whenThere then whenThere() end
  end)
end

return Travel
