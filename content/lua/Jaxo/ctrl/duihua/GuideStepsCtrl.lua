-- Leads a new player through the steps of Jaxo/model/Guide. Only the part to press can be pressed, until the player has done
-- it or looks around alone. Where the guide has nothing to show, it stands in nobody's way.

local Guide = require "Jaxo/model/Guide"
local T = require("service/Language").Text

local dialog = {}
GuideStepsCtrl = dialog

local FirstSight = 1 -- seconds in which the player just looks at the island
local Patience = 3 -- seconds; a part that does not come ends its step
local Margin, Gap = 10, 64 -- around the part, and from there to the words

local clock
local step
local missed -- seconds in which the part was not there
local held -- the sign that holds up what goes on behind it

--- Some signs hold up what goes on behind them.
local function hold(sign)
  if sign == held then return end
  if held then held.hold(false) end
  held = sign and sign.hold and sign
  if held then held.hold(true) end
end

function dialog.GetPanelName() return "duihua/GuideSteps", "GuideSteps" end

function dialog.Awake(lb)
  lb:AddClick(dialog.skip, dialog.Leave)
  Engine.GraphicTweens.Fade(dialog.rim:Get("Image"), 0.4, 0.7):Loops(-1, true):RealTime()
  clock = Timer.new(function() EachFrame.add(dialog.Look) end, FirstSight)
end

function dialog.OnCreate()
  dialog.LetGo()
  dialog.Begin()
end

function dialog.OnClose()
  clock:stop()
  EachFrame.remove(dialog.Look)
  hold(nil)
  if step then step.done:Remove(dialog.GoOn) end
  step = nil
end

--- The player looks around alone from now on.
function dialog.Leave()
  Guide.EndAll()
  dialog.LetGo()
  dialog.Begin()
end

-- The client's tools for testers end the guide by this name.
GuideListenerPanel = { CloseGuide = dialog.Leave }

--- Shows the step that the player is at.
function dialog.Begin()
  if step then step.done:Remove(dialog.GoOn) end
  step, missed = Guide.Step(), 0
  if not step then
    dialog.LetGo()
    return UIController.Close("duihua/GuideSteps")
  end
  step.done:Add(dialog.GoOn)
end

--- The next sign takes the place of the one before at once, or the picture would flash.
function dialog.GoOn()
  Guide.EndStep()
  dialog.Begin()
  if step then dialog.Look() end
end

--- Finds the part where the player is now: dialogs and lists take a moment to come.
function dialog.Look()
  local sign = step[UIController.layer:getCurVisiblePaneName()]
  if not sign then return dialog.LetGo() end
  local part = sign.part()
  if part then
    hold(sign)
    return dialog.Point(part.Transform, T(sign.words))
  end
  dialog.LetGo()
  if sign.comes then return end
  missed = missed + Engine.Clock.RealStep
  if missed > Patience then dialog.GoOn() end
end

function dialog.Point(part, words)
  missed = 0
  dialog.Show(true)
  dialog.mask:SetTarget(part)
  dialog.words.text = words
  local box = part.Rect
  local middle = part:PointToWorld(Vector3.New(box.x + box.width / 2, box.y + box.height / 2, 0))
  local place = dialog.mask.Transform:PointToLocal(middle)
  dialog.rim.Rect.sizeDelta = Vector2.New(box.width + 2 * Margin, box.height + 2 * Margin)
  dialog.rim.Rect.anchoredPosition = Vector2.New(place.x, place.y)
  -- The words stand where there is more room.
  local way = (box.height + dialog.bubble.Rect.sizeDelta.y) / 2 + Gap
  dialog.bubble.Rect.anchoredPosition = Vector2.New(0, place.y + (place.y > 0 and -way or way))
end

function dialog.LetGo()
  hold(nil)
  dialog.mask:ClearTarget()
  dialog.Show(false)
end

function dialog.Show(isPointing)
  for _, part in ipairs { dialog.mask.Object, dialog.rim, dialog.bubble } do part:SetActive(isPointing) end
end
