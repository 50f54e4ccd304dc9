-- The stage on which keepers line up before a battle. The player drags them from place to place.

local Signal = require "service/Signal"
local T = require("service/Language").Text
local Travel = require "service/Travel"

-- `moved` tells who was dragged to which place; `tapped` who was tapped.
local LineUp = { moved = Signal.New(), tapped = Signal.New() }

local SCENE = "fight_lantern" -- the battle begins where they stand
local Models, Ground = 13, 14 -- layers
local Reach = 100
local ToPlayer, Chest, Lifted = Vector3.New(0, 180, 0), Vector3.New(0, 0.9, 0), Vector3.New(0, 0.3, 0)
local Hero, NearSize = 1, 2.4
local Grasp = 1.3 -- how near to a place somebody must be let go
local StepSeconds = 0.2

local places = zub.PreFightManager.GetInstance()
local stage, eye
local standing = {} -- by the keepers' ids: `place`, and `role` as soon as the model is there
local isClose -- to one of them
local gestures = {}

--- Slim windows show as much from side to side as others, also when their size changes.
local function fit()
  if not isClose then eye.OrthoSize = math.max(4.75, 2.64 * Engine.Screen.Height / Engine.Screen.Width) end
end

--- Calls `whenThere` when the stage can be seen.
function LineUp.Enter(whenThere)
  Travel.To(SCENE, function()
    stage = zub.SceneHelper.GetTranInScene(SCENE, "LineUp")
    stage.Object:SetActive(true)
    zub.SceneHelper.GetTranInScene(SCENE, "CameraRoot", "Camera").Object:SetActive(false)
    eye = stage:Find("Camera").Object:Get("Camera")
    fit()
    EachFrame.add(fit)
    eye.Object:SetActive(true)
    zub.CameraManager.Instance:Show(eye)
    local marks = stage:Find("Places")
    for place = 1, marks.ChildCount do
      local at = marks:Child(place - 1).Position
      places:UpdateRolePos(place, at, at)
    end
    for gesture, listener in pairs(gestures) do zub.InputHelper.AddInputEvent(zub.InputType[gesture], listener) end
    Messenger.AddListener("prepare.fighthero.show", LineUp.Tap)
    whenThere()
  end)
end

--- Leaves the stage as it was. When another scene has taken its place, it is gone, and the models with it.
function LineUp.Leave()
  EachFrame.remove(fit)
  for gesture, listener in pairs(gestures) do zub.InputHelper.RemoveEvent(zub.InputType[gesture], listener) end
  Messenger.RemoveListener("prepare.fighthero.show", LineUp.Tap)
  LineUp.Show({})
  places:clear()
  isClose = false
  if not LuaUtil.CheckIsNull(stage) then stage.Object:SetActive(false) end
end

-- Who stands there.

--- Gives a keeper's model its place, and the point at which a close camera looks.
local function settle(one)
  local at = places:GetPosByIndex(one.place)
  one.role.posIndex, one.role.Position = one.place, at + Chest
  return at
end

local function call(keeper, place, names)
  local one = { place = place }
  standing[keeper.id] = one
  zub.game.service.ModelRes.ModelManager.GetInst():LoadRoleAndWeapon(keeper.about.model, Models, keeper:Weapon(), function(model)
    if not model then return end
    if standing[keeper.id] ~= one then return LuaUtil.DisposeItem(model) end -- no longer wanted
    model.Transform.Euler = ToPlayer
    local name = LuaUtil.LoadPrefab("line_up_name")
    name.Transform:SetParent(names, false)
    name:SetActive(false) -- until the model places it
    name:Get("UiText").text = T(keeper.about.name)
    local role = model:Add("zub.FakeRoleCtrl")
    role.RoleId, role.RoleType, role.nearSize, role.mFollowPrepare = keeper.id, Hero, NearSize, name:Get("UIFollowPrepare")
    places:AddRoleCtrl(keeper.id, role)
    one.role = role
    role.trans.Position = settle(one)
  end, nil, {})
end

local function dismiss(id)
  local role = standing[id].role
  standing[id] = nil
  places:RemoveRoleCtrl(id)
  if LuaUtil.CheckIsNull(role) then return end
  role.mFollowPrepare.Object:SetActive(false)
  LuaUtil.DisposeItem(role.Object)
end

--- Lets these keepers stand there, a table of place and keeper; their names lie in `names`, a part of the interface.
function LineUp.Show(crew, names)
  local wanted = {}
  for _, keeper in pairs(crew) do wanted[keeper.id] = true end
  for id in pairs(standing) do
    if not wanted[id] then dismiss(id) end
  end
  for place, keeper in pairs(crew) do
    local one = standing[keeper.id]
    if one then
      one.place = place
      if one.role then Engine.TransformTweens.Move(one.role.trans, settle(one), StepSeconds) end
    else
      call(keeper, place, names)
    end
  end
end

--- Brings the camera close to a keeper.
function LineUp.LookAt(id)
  isClose = true
  local role = places:GetRoleCtrlByUid(id)
  role:FocusOnTheTarget()
  role.mFollowPrepare.Object:SetActive(false)
end

function LineUp.LookAtAll()
  isClose = false
  eye.Object:Get("TouchPos"):QuitFocus()
end

-- What the finger does.

local touched, hasMoved -- who was under the finger when it came down
local hold -- from the ground below the finger to their feet

--- What lies under a point of the screen.
local function under(point, layer)
  return LuaUtil.GetHitPoint(eye:ScreenToWorld(Vector3.New(point.x, point.y, 0)), eye.Transform.Forward, Reach, 2 ^ layer)
end

local function distance(a, b) return math.sqrt((a.x - b.x) ^ 2 + (a.z - b.z) ^ 2) end

function gestures.OnMouseDown(point)
  touched, hasMoved = nil, false
  local hit = under(point, Models)
  for id, one in pairs(standing) do
    if one.role and distance(hit, one.role.trans.Position) < 0.6 then
      touched, hold = id, one.role.trans.Position - under(point, Ground)
    end
  end
end

function gestures.OnDrag(_, point)
  local one = standing[touched]
  if not one or isClose then return end
  hasMoved = true
  one.role.trans.Position = under(point, Ground) + hold + Lifted
end

--- Whoever is let go beside all places goes back to their own.
function gestures.OnDragEnd()
  local one = standing[touched]
  if not one or not hasMoved then return end
  local id, at, found = touched, one.role.trans.Position, one.place
  touched = nil
  for place = 1, 4 do
    if distance(at, places:GetPosByIndex(place)) < Grasp then found = place end
  end
  LineUp.moved:Send(id, found)
end

--- The client tells of a tap even when the finger has moved.
function LineUp.Tap(id)
  if not hasMoved then LineUp.tapped:Send(id) end
end

return LineUp
