-- Leads from scene to scene.

local Travel = {}

local goal -- the scene that the player wants to see

--- Enters a scene and calls `whenThere`, unless the player has turned elsewhere while it came.
function Travel.To(scene, whenThere)
  goal = scene
  zub.SceneHelper.Enter(scene, function()
    if goal == scene and whenThere then whenThere() end
  end)
end

return Travel
