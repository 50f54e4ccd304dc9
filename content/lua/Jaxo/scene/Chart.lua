-- The sea chart: isles in a sea of cells, fog, and the player's boat.

local Music = require "service/Music"
local Travel = require "service/Travel"

local Chart = {}

local SCENE = "sea_chart"
local Territory, Sight, Glimpse = 2, 4, 2 -- cells around an isle
local CellsPerSecond = 7
local Ahead, Behind = 11, 4 -- how far from the middle of the picture an isle is clear of title and panel
local SecondsOfDawn = 0.45
local Up = Vector3.New(0, 1, 0)

local map, eye, look, isles, boat, marks
local way -- the cells from the boat to where it shall sail
local frame -- moves the boat

--- Shows an isle with the boat and as much as there is room for of what lies before them. Home lies in the middle between
--- the isles to the left and to the right.
local function lookAt(number, isSoft)
  local goal = isles:Child(number).Position.z
  look:LookAt(isles:Child(0).Position.x, math.min(math.max(goal, boat.Position.z) - Ahead, goal + Behind), isSoft)
end

--- Calls `whenThere` when the chart can be seen, with the towers up to `lit` burning and the boat at an isle.
function Chart.Enter(lit, at, whenThere)
  Travel.To(SCENE, function()
    local function part(name) return zub.SceneHelper.GetTranInScene(SCENE, SCENE, name) end
    map, eye, isles, boat, marks = part("Map").Object:Get("HexMap"), part("Camera").Object, part("Isles"), part("Boat"), part("Way")
    for number = 1, isles.ChildCount - 1 do isles:Child(number).Object:SetActive(false) end
    for number = 0, lit do Chart.Light(number) end
    Chart.Discover(lit + 1)
    boat.Position = map:PlaceOf(Chart.Landing(at))
    look = eye:Get("SceneryCamera")
    lookAt(math.min(lit + 1, isles.ChildCount - 1), false)
    eye:SetActive(true)
    zub.CameraManager.Instance:Show(eye:Get("Camera"))
    Music.Play("night_sea")
    whenThere()
  end)
end

function Chart.Isle(number)
  if number >= isles.ChildCount then error("isle " .. number .. " has no cell on the chart (chart/SeaChart.cs)") end
  return isles:Child(number)
end

--- The cell where boats lie.
function Chart.Landing(number)
  local x, y = map:CellOf(isles:Child(number).Position)
  return x, y - 2
end

--- The tower burns: the isle is ours, and the fog around it lifts.
function Chart.Light(number)
  local isle = isles:Child(number)
  isle.Object:SetActive(true)
  isle:Find("Dark").Object:SetActive(false)
  isle:Find("Lit").Object:SetActive(true)
  local x, y = map:CellOf(isle.Position)
  map:Claim(x, y, Territory)
  map:LiftFog(x, y, Sight)
end

--- The same before the player's eyes: its glow spreads.
function Chart.Dawn(number)
  Chart.Light(number)
  local glow = isles:Child(number):Find("Lit/Glow")
  glow.LocalScale = Vector3.New(0, 0, 0)
  Engine.TransformTweens.Scale(glow, Vector3.New(1, 1, 1), SecondsOfDawn)
end

--- An isle whose tower is dark comes into sight, if the chart has one more.
function Chart.Discover(number)
  if number == isles.ChildCount then return end
  local isle = isles:Child(number)
  isle.Object:SetActive(true)
  isle:Find("Lit").Object:SetActive(false)
  local x, y = map:CellOf(isle.Position)
  map:LiftFog(x, y, Glimpse)
end

--- Marks the way to an isle.
function Chart.Plan(number)
  lookAt(number, true)
  local x, y = map:CellOf(boat.Position)
  way = map:Way(x, y, Chart.Landing(number))
  for i = 0, marks.ChildCount - 1 do
    local mark = marks:Child(i)
    local isUsed = i > 0 and i < way.Count
    mark.Object:SetActive(isUsed)
    if isUsed then mark.Position = way[i] end
  end
end

--- The boat sails the marked way.
function Chart.Sail(whenThere)
  Chart.Stop()
  local sailed = 0
  frame = function()
    sailed = math.min(sailed + Engine.Clock.Step * CellsPerSecond, math.max(way.Count - 1, 0))
    local cell = math.floor(sailed)
    if cell >= way.Count - 1 then
      Chart.Stop()
      return whenThere()
    end
    local from, to = way[cell], way[cell + 1]
    boat:LookAt(to, Up)
    boat.Position = from + (to - from) * (sailed - cell)
    marks:Child(cell).Object:SetActive(false)
    look:LookAt(boat.Position.x, boat.Position.z, true)
  end
  EachFrame.add(frame)
end

function Chart.IsSailing() return frame ~= nil end

function Chart.Stop()
  if frame then EachFrame.remove(frame) end
  frame = nil
end

return Chart
