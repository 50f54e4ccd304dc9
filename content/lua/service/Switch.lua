-- A switch's look: its knob slides, and its groove lights up. The part comes from Blocks.Switch.

local Switch = {}

local Way = 26 -- of the knob, from the middle
local Seconds = 0.15

--- Shows a switch on or off, at once or with its movement.
function Switch.Show(part, isOn, moves)
  local seconds = moves and Seconds or 0
  Engine.TransformTweens.Anchor(part.knob, Vector2.New(isOn and Way or -Way, 0), seconds)
  Engine.GraphicTweens.Fade(part.lit, isOn and 1 or 0, seconds)
end

return Switch
