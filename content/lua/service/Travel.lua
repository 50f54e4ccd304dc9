-- Leads from scene to scene.

local T = require("service/Language").Text

local Travel = {}

local ISLAND = "scene_main" -- which the client shows in place of a scene that it cannot load
local Patience = 1.5 -- seconds until a way counts as long
local SecondsOfParting = 0.28 -- in which a place fades from sight

local goal, follow -- the scene that the player wants to see, and what is called then
local shown -- the one that they see, once they have travelled
local asked = {} -- scenes that are on their way, by name
local waited = 0 -- seconds since the player set out, or was told that the way is long

local parting = Engine.SceneObject.Find("Parting/Picture"):Get("PartingPicture")

--- Changes what the player sees, in the next frame, and lets the picture from before fade over it.
function Travel.Change(change)
  parting:Keep()
  Steps.start(function()
    Steps.frame()
    parting:Fade(SecondsOfParting)
    change()
  end)
end

--- Tells again and again that the way is long, also in a battle that rests, where game time stands still.
local function tellOfWay()
  waited = waited + Engine.Clock.RealStep
  if waited < Patience then return end
  waited = 0
  MessageBox.ShowLableTips(T("正在路上……"))
end

--- The player sees this scene now. The one before goes when `whenThere` has left it as it must.
local function arrive(scene, whenThere)
  EachFrame.remove(tellOfWay)
  parting:Fade(SecondsOfParting)
  local before = shown
  shown = scene
  if whenThere then whenThere() end
  if before and before ~= scene then zub.SceneHelper.UnLoadScene(before, true) end
end

--- A scene that nobody waits for any more makes way for the one that the player saw.
local function stay()
  asked[shown] = true
  zub.SceneHelper.Enter(shown)
end

--- Calls `whenLost` when the way to a scene has failed, and the player sees the island instead.
function Travel.Init(whenLost)
  Messenger.AddListener(zub.SceneHelper.SCENE_LOADED, function(_, scene)
    if asked[scene] or scene ~= ISLAND then
      asked[scene] = nil
      return
    end
    goal, asked = ISLAND, {}
    arrive(ISLAND, whenLost)
  end)
end

--- Enters a scene and calls `whenThere`, unless the player has turned elsewhere while it came.
function Travel.To(scene, whenThere)
  goal, follow, asked[scene] = scene, whenThere, true
  waited = 0
  EachFrame.remove(tellOfWay)
  EachFrame.add(tellOfWay)
  parting:Keep()
  Steps.start(function()
    Steps.frame()
    zub.SceneHelper.Enter(scene, shown ~= nil, function()
      if scene ~= goal then return shown and stay() end
      arrive(scene, follow)
    end)
  end)
end

return Travel
