-- What is seen when a fight is won: the living walk into a row before the sea and cheer, the eye sinks until it sees the sky,
-- and lanterns rise over the water.

local FU = zub.BattleScene.FightUtil
local Tweens = Engine.TransformTweens

local Ending = {}

-- What they hold reaches to the left, and must not cover the next face there: the row is slanted, and its middle is to the right.
local Apart, Slant, RowPlace, RowDepth, SecondsToRow = 1.2, 0.55, 0.3, -1, 0.7
local EyePlace, EyeTurn, SecondsOfEye = Vector3.New(0, 4.4, -16.9), Vector3.New(7, 0, 0), 2
local SoftBothWays = 7 -- an ease
local SkillMotion = 4 -- what the client calls it
local ToPlayer = Vector3.New(0, 0, -1)

--- Gives the timer of what is still to come.
function Ending.Celebrate(living, eye)
  -- From the left in front to the right at the back, as they stand: nobody walks through anybody.
  local order = {}
  for _, unit in ipairs(living) do
    local at = FU.GetRoleTrans(unit.id).Position
    order[unit] = at.x + at.z / 2
  end
  table.sort(living, function(a, b) return order[a] < order[b] end)
  for i, unit in ipairs(living) do
    FU.StopRoleAnim(unit.id, SkillMotion) -- of a turn that was cut short
    local fromMiddle = i - (#living + 1) / 2
    FU.WalkRoleToPos(unit.id, RowPlace + fromMiddle * Apart, RowDepth + fromMiddle * Slant, SecondsToRow)
  end
  Tweens.LocalMove(eye.Transform, EyePlace, SecondsOfEye):Ease(SoftBothWays)
  Tweens.LocalRotate(eye.Transform, EyeTurn, SecondsOfEye):Ease(SoftBothWays)
  return Timer.new(function()
    FU.ShowWin()
    for _, unit in ipairs(living) do FU.LookAtDir(unit.id, ToPlayer) end
  end, SecondsToRow)
end

return Ending
