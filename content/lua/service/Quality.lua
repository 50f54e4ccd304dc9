-- How finely the scenes are drawn, as the player has chosen it.

local Prefs = zub.ZubPlayerPrefs

local Quality = {}

-- `samples` a pixel smooth the edges; they cost time on machines without a fast graphics card. `richness` is that of scenes
-- and effects.
local levels = {
  { name = "精美", samples = 4, richness = 3 }, { name = "均衡", samples = 2, richness = 2 }, { name = "简洁", samples = 0, richness = 1 },
}
local Usual = Engine.Device.DrawsBySoftware and 3 or 1

local function level()
  local stored = Prefs.GetInt("quality", Usual)
  return levels[stored] and stored or Usual
end

function Quality.Name() return levels[level()].name end

function Quality.Apply()
  local chosen = levels[level()]
  Engine.SceneLook.Samples = chosen.samples
  zub.view.GameQualitySetting.level = chosen.richness
end

function Quality.Next()
  Prefs.SetInt("quality", level() % #levels + 1)
  Quality.Apply()
end

return Quality
