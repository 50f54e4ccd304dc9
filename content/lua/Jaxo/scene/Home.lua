-- The island behind the main screen, where the player's keepers walk.

local Music = require "service/Music"
local Quality = require "service/Quality"
local Travel = require "service/Travel"

local Home = {}

local SCENE = "scene_main"

--- Calls `whenThere` when the island can be seen.
function Home.Enter(whenThere)
  Travel.To(SCENE, function()
    Home.Show()
    whenThere()
  end)
end

function Home.Show()
  Quality.Apply()
  zub.GameSetting.SetGameMainLight(0)
  Home.ShowIslanders(true)
  local eye = zub.SceneHelper.GetTranInScene(SCENE, SCENE, "Camera")
  eye.Object:SetActive(true)
  zub.CameraManager.Instance:Show(eye.Object:Get("Camera"))
  Music.Play("night_sea")
end

--- They walk wherever they like, also right behind those who speak in a story.
function Home.ShowIslanders(areShown) zub.SceneHelper.GetTranInScene(SCENE, "Keepers").Object:SetActive(areShown) end

--- The place before the tower's middle, for what it wants to tell.
function Home.Tower() return zub.SceneHelper.GetTranInScene(SCENE, SCENE, "Tower").Object end

return Home
