-- Shows a fight: it turns what the simulation tells into commands for the client's battle. Times of the fight are pushed to
-- the client in every frame, and everything that is shown follows them.

local Ending = require "fight/show/Ending"
local Fight = require "fight/sim/Fight"
local Fighter = require "fight/sim/Fighter"
local Lights = require "fight/show/Lights"
local Music = require "service/Music"
local Signal = require "service/Signal"
local Travel = require "service/Travel"

local FU, CT = zub.BattleScene.FightUtil, zub.skill.CombatTime

local Show = class()

local Map, MapScene, BattleKind = 1, "fight_lantern", 1

-- What the client calls things.
local Start, Prepare, Fly, Effect, Over = 0, 2, 3, 4, 7
local UsualSkill, MainSkill = 1, 5
local Damage, Healed, Absorbed = 4, 5, 10
local Health, Anger = 1, 3
local Dead, SkillMotion, Cheer = 1, 4, 6
local PauseTimeline = 3
local DamageText = 1000 + Damage -- a row of NewColorTableConfig
local Thrown, Leap = FU.AnimStrToHash("arc"), FU.AnimStrToHash("leap")

-- Each creature gives back the light that it has stolen.
local StolenLight = "gold_light_skin"
local LightLies, LightFlies = 0.5, 0.5 -- seconds
local SecondsOfDark = 0.9

-- Where units stand, from the middle of the map, in its units: how far to their side, and how far back.
-- Two staggered columns a side: nobody covers anybody.
local places = { { 1.05, 1.15 }, { 1.0, -2.9 }, { 2.45, 3.2 }, { 2.0, -0.8 } }

-- They come from just beyond the picture's edge, so that they are seen at once. Where wide windows show where they begin,
-- later waves step out of smoke.
local LongestWayIn, SecondsIn = 3.8, 1.4
local Beyond = 0.5
local Smoke, SecondsOfSmoke = "111", 0.25 -- until one steps out of it

local Shield = { id = 4, mechanisms = {} } -- a buff only to the client, which shows a dome

-- Whoever strikes with a weapon leaps to the foe while drawing back, and home after the blow. Beside each place is one from which
-- they strike, seen by the player and in nobody's way.
local strikingPlaces = { { 0.0, 2.1 }, { 0.05, -1.8 }, { 1.5, 4.3 }, { 0.55, -0.3 } }
local LeapHeight, SecondsOfLeap = 0.7, 0.24

-- Whoever rests looks at the foes, and this much at the player.
local ToPlayer = 0.85
local SecondsOfTurn = 0.18

-- How far the net draws foes towards the middle of their side.
local SideMiddle, Pulled, SecondsOfPull = 1.6, 0.5, 0.4

local SecondsOfDeath = 1.2 -- until nothing is left that throws a shadow

-- The last blow is slow; its seconds are those of the game.
local SpeedOfLastBlow, SecondsOfLastBlow = 0.3, 0.24

-- Half of what the eye sees, as tangents: upwards at least, and to each side where the window is slim.
local ViewUp, ViewAside = 0.214, 0.185

-- In windows that are about square the cards reach to below the fighters, whose feet stand above them with this much.
local ViewOverCards, SquareShare = 0.235, 0.26

--- `weapons` gives what a hero carries, by the hero's profession.
function Show:Init(seed, own, waves, weapons)
  self.fight = Fight.New(seed, own, waves, self)
  self.weapons = weapons
  self.timeline, self.bullets = 1000, 0
  self.over, self.changed = Signal.New(), Signal.New()
  self.speed, self.isHurried = 1, false
  self.pauses = {} -- who wants the fight to rest
  self.fallen, self.found = 0, 0 -- creatures, and lights that the player has got back from them
  self.lights = Lights.New()
  self.shields = {} -- units on which the client shows one
  self.sums = {} -- by skill and target: what hits have done of which no number has told yet
  self.pulled = {} -- units that a skill has drawn away from their places
  self.known = {} -- special skills that the player has seen in this battle
end

--- Enters the map and begins when all units of the first wave are there.
function Show:Begin(whenThere)
  self.loaded = function()
    Messenger.RemoveListener("battle.role.load.end", self.loaded)
    self.isRunning = true
    for _, units in ipairs { self.fight.own, self.fight.enemies } do self:WalkIn(units) end
  end
  Messenger.AddListener("battle.role.load.end", self.loaded)
  self.frame = function() self:Frame() end
  Travel.To(MapScene, function()
    local eye = zub.SceneHelper.GetTranInScene(MapScene, "CameraRoot", "Camera").Object:Get("Camera")
    eye.Object:SetActive(true)
    zub.CameraManager.Instance:Show(eye)
    zub.CameraManager.FightCamera = eye
    self.rising = zub.SceneHelper.GetTranInScene(MapScene, "Rising").Object
    self.eye, self.eyePlace, self.eyeTurn = eye, eye.Transform.LocalPosition, eye.Transform.LocalEuler
    self.seenFrom, self.seenAhead = eye.Transform.Position, eye.Transform.Forward
    Music.Play("night_fight")
    FU.StartScene(BattleKind, 1, Map, 0, 0, "")
    CT.Start()
    CT.OnBattling(true)
    FU.OnBattleStageChange(1, 0)
    self.fight:Begin()
    EachFrame.add(self.frame)
    -- The client itself asks the player something, for instance whether to leave the game.
    self.asked = function(isOpen) self:Pause(isOpen, "question") end
    Messenger.AddListener("ui.question", self.asked)
    self.asked(MessageBox.IsAsking)
    whenThere()
  end)
end

local function viewUp()
  local slimness = Engine.Screen.Height / Engine.Screen.Width
  return math.max(ViewUp, math.min(ViewOverCards, SquareShare * slimness), ViewAside * slimness)
end

--- The eye never moves to fit the window: special skills return to the place from which they came.
local function fit(eye) eye.FieldOfView = 2 * math.deg(math.atan(viewUp())) end

function Show:Frame()
  fit(self.eye)
  if self.isPaused then return end
  local fight = self.fight
  if self.isRunning then fight:Step(Engine.Clock.Step) end
  if self.pulled.since then self:Pull() end
  FU.SyncTime(fight.time, fight.time, fight.shownTime)
end

--- Rests as long as anybody wants it to; `who` is a name.
function Show:Pause(isPaused, who)
  self.pauses[who or "player"] = isPaused or nil
  local rests = next(self.pauses) ~= nil
  if rests == self.isPaused then return end
  self.isPaused = rests
  FU.OnBattlePause(rests)
  self:Pace()
end

function Show:SetSpeed(speed)
  self.speed = speed
  self:Pace()
end

--- Game time itself stands still in a pause, so that also those who walk and the eye rest.
function Show:Pace()
  local speed = self.isHurried and self.speed + 1 or self.speed
  FU.SetScale(self.isPaused and 0 or self.isDecided and SpeedOfLastBlow or speed)
end

--- One sees the blow that decides the battle.
function Show:Linger()
  self.isDecided = true
  self:Pace()
  Timer.new(function()
    self.isDecided = false
    if self.isRunning then self:Pace() end
  end, SecondsOfLastBlow)
end

--- Leaves nothing of the battle.
function Show:End()
  self.isRunning = false
  EachFrame.remove(self.frame)
  Messenger.RemoveListener("battle.role.load.end", self.loaded)
  if not self.eye then return end -- the way to the map has failed
  Messenger.RemoveListener("ui.question", self.asked)
  if self.cheer then self.cheer:stop() end
  FU.SetScale(1)
  CT.OnBattling(false)
  FU.QuitScene(true)
  self.rising:SetActive(false)
  Engine.Tweens.Kill(self.eye.Transform)
  self.eye.Transform.LocalPosition, self.eye.Transform.LocalEuler = self.eyePlace, self.eyeTurn
end

-- What the fight tells.

local function outwards(unit) return unit.side == 1 and -1 or 1 end

local function placeOf(unit, list)
  local place = (list or places)[unit.place]
  return place[1] * outwards(unit), place[2]
end

--- Turns a unit on the spot, towards x and z.
local function turn(unit, x, z)
  local body = FU.GetRoleTrans(unit.id)
  if body then Engine.TransformTweens.LocalRotate(body, Vector3.New(0, math.deg(math.atan2(x, z)), 0), SecondsOfTurn) end
end

local function rest(unit) turn(unit, -outwards(unit), -ToPlayer) end

local function restAtOnce(unit) FU.LookAtDir(unit.id, Vector3.New(-outwards(unit), 0, -ToPlayer)) end

--- Where a unit begins its way to a place, from the middle of the map to its side. `from` and `ahead` are the eye's.
local function beginning(x, z, from, ahead)
  local distance = (z - from.z) * ahead.z - from.y * ahead.y
  local edge = distance * viewUp() * Engine.Screen.Width / Engine.Screen.Height
  return math.min(math.abs(x) + LongestWayIn, edge + Beyond)
end

function Show:Record(unit, weapon)
  local x, z = placeOf(unit)
  return {
    unitID = unit.id, unitSide = unit.side, hero = { id = unit.about.id, level = unit.level, weaponName = weapon or "" },
    posx = beginning(x, z, self.seenFrom, self.seenAhead) * outwards(unit) * 1000, posy = z * 1000, hp = unit.hp, hpMax = unit.hpMax, cacheHPMax = 0, mp = 0, mpMax = 0,
    anger = unit.anger, angerMax = Fighter.FullAnger, modelScale = 1, isBoss = unit.isBoss and 1 or 0, hasSuperSkill = 0,
    npcId = 0, gridPos = unit.place, state = 0, eType = 0,
  }
end

function Show:WaveBegins(number, sides)
  local list = {}
  for _, units in ipairs(sides) do
    for _, unit in ipairs(units) do
      table.insert(list, self:Record(unit, self.weapons[unit.about.profession]))
    end
  end
  Messenger.Broadcast("battle.wave.change", { curWaveNum = number, totalWaveNum = #self.fight.waves })
  if number == 1 then
    FU.OnUnitList(list, "")
  else
    for _, unit in ipairs(list) do
      FU.OnUnitAdd(unit)
      FU.GetRole(unit.unitID):StartBorn(Smoke, SecondsOfSmoke, 1)
    end
    self:WalkIn(self.fight.enemies)
  end
  self.changed:Send()
end

function Show:WalkIn(units)
  for _, unit in ipairs(units) do
    local x, z = placeOf(unit)
    restAtOnce(unit)
    FU.MoveRole(unit.id, 0, x, z, SecondsIn, false, 0)
  end
end

function Show:Stage(unit, skill, targets, action)
  local targetIds = {}
  for i, target in ipairs(targets) do targetIds[i] = target.id end
  FU.OnSkillAction({
    action = action, unitid = unit.id, target = targetIds[1] or unit.id, flyid = unit.id, skillid = skill.id, level = 1,
    skilltype = skill.isSpecial and MainSkill or UsualSkill, timelineId = skill.isSpecial and self.timeline or 0, stage = 0,
    realTargets = targetIds, flyTime = (skill.flight or 0) * 1000, destPosX = 0, destPosY = 0, animatorSpeed = 1, noShowEffect = 0,
    keepDir = 0, showCutin = 0, showtimeline = 0, isMainPause = skill.isSpecial and 1 or 0, normalSkillTargetID = 0, breakSkillUnitId = 0,
    mapCenter = { 0, 0 },
  })
end

function Show:Aims(unit, skill, targets)
  self.lights:Show(unit, skill, targets)
  local x, z = placeOf(unit)
  local toX, toZ = placeOf(targets[1])
  if targets[1] ~= unit then turn(unit, toX - x, toZ - z) end
end

function Show:Desists(unit)
  self.lights:End()
  if unit:IsAlive() then rest(unit) end
end

function Show:Casts(unit, skill, targets)
  if skill.isSpecial then
    self.lights:Rest()
    FU.DisposeAllText() -- numbers of the turn that rests would float in the close-up
    self.isHurried, self.known[skill.id] = self.known[skill.id], true
    self:Pace()
    -- Everybody else stands still while the skill runs on a clock of its own.
    self.timeline = self.timeline + 1
    CT.AddTimeline(self.timeline, PauseTimeline)
    CT.OnMainSkill(true)
    self:ClearView(unit)
    FU.OnMainSkill(true, unit.id)
  end
  self:Stage(unit, skill, targets, Start)
  self:Stage(unit, skill, targets, Prepare)
  if skill.isClose then
    local x, z = placeOf(targets[1], strikingPlaces)
    local toX, toZ = placeOf(targets[1])
    turn(unit, toX - x, toZ - z)
    FU.MoveRole(unit.id, Leap, x, z, SecondsOfLeap, false, LeapHeight)
  end
  if skill.isSpecial then
    self:Stage(unit, skill, targets, Effect)
    restAtOnce(unit) -- the close-up shows the face
    self:HideFoes(skill, targets)
  end
end

--- In the close-up of a special skill a claw or a wing of its foes would stand at the edge. The client shows all targets as the
--- skill begins, so they are hidden right after that.
function Show:HideFoes(skill, targets)
  if not skill.closeUp then return end
  local function show(isSeen)
    if not self.isRunning then return end
    for _, target in ipairs(targets) do FU.ShowRoleObjVisible(target.id, isSeen) end
  end
  Timer.new(function() show(false) end, 0)
  Timer.new(function() show(true) end, skill.closeUp)
end

function Show:Flies(unit, skill, targets)
  if not skill.bullet then return self:Stage(unit, skill, targets, Fly) end
  for _, target in ipairs(targets) do
    self.bullets = self.bullets + 1
    FU.OnStartBullet(
      Thrown, unit.id, unit.id, target.id, skill.id * 100 + 1, skill.bullet, self.bullets, skill.flight, Vector3.New(), 0)
  end
end

local results = { damage = Damage, heal = Healed, shield = Absorbed }

--- The skill's row of SkillConfig.
local function rowOf(skill) return skill.id * 100 + 1 end

function Show:Hits(unit, target, skill, hit)
  if skill.hits then
    local timeline = skill.isSpecial and self.timeline or 0
    FU.OnUnitBeAttack(unit.id, target.id, rowOf(skill), hit.number, timeline, skill.isSpecial or false, true, hit.kind == "damage")
  end
  if skill.pulls and hit.number == 1 then
    table.insert(self.pulled, target)
    self.pulled.since = self.fight.shownTime
  end
  local sums = self.sums[skill] or {}
  local sum = sums[target] or { kind = hit.kind, amount = 0 }
  sum.amount, sum.isCritical = sum.amount + hit.amount, sum.isCritical or hit.isCritical
  self.sums[skill], sums[target] = sums, sum
  if not skill.hits or skill.scatters or hit.number == #skill.hits or not target:IsAlive() then self:Tell(unit, target, skill, hit.number) end
end

--- Draws units towards the middle of their side, from the moment `since` on. What the client moves by itself rests meanwhile.
function Show:Pull()
  local share = math.min((self.fight.shownTime - self.pulled.since) / SecondsOfPull, 1) * Pulled
  for _, unit in ipairs(self.pulled) do
    local x, z = placeOf(unit)
    FU.SetRolePos(unit.id, x + (SideMiddle * outwards(unit) - x) * share, z * (1 - share), true)
  end
end

--- They go back to their places.
function Show:LetGo()
  for _, unit in ipairs(self.pulled) do
    local x, z = placeOf(unit)
    if unit:IsAlive() then FU.MoveRole(unit.id, 0, x, z, SecondsOfPull, false, 0) end
  end
  self.pulled = {}
end

--- One number for each target tells what all hits together have done.
function Show:Tell(unit, target, skill, number)
  local sum = self.sums[skill][target]
  self.sums[skill][target] = nil
  if sum.amount == 0 then return end
  -- Buffs that hurt have no row.
  if not skill.hits then return FU.ShowPopText(target.id, tostring(sum.amount), DamageText) end
  local timeline = skill.isSpecial and self.timeline or 0
  FU.OnSkillResult(unit.id, target.id, rowOf(skill), results[sum.kind], sum.amount, sum.isCritical and 1 or 0, timeline, number)
end

function Show:Changes(unit)
  FU.OnUnitHpMpChange(unit.id, Health, unit.hp, 0, math.floor(unit.shield / unit.hpMax * 1000))
  FU.OnUnitHpMpChange(unit.id, Anger, unit.anger, 0, 0)
  if unit.hp == unit.hpMax and unit.shield == 0 then FU.HideRoleHbar(unit.id) end
  self:ShowShield(unit)
  self.changed:Send(unit)
end

--- A dome stands over a unit for as long as the shield holds, but not while a special skill is shown.
function Show:ShowShield(unit)
  local isSeen = unit.shield > 0 and not self.fight.special
  if isSeen == (self.shields[unit] or false) then return end
  self.shields[unit] = isSeen
  if isSeen then self:Gains(unit, Shield) else self:Loses(unit, Shield) end
end

--- No bar and no dome lies over the close-up of a special skill. Those who are hit show their bars again at once, the others
--- after it.
function Show:ClearView(caster)
  for side = 1, 2 do
    for _, unit in ipairs(self.fight:Living(side)) do
      FU.HideRoleHbar(unit.id)
      self:ShowShield(unit)
    end
  end
  FU.NoShowRoleHbar(caster.id)
  self.caster = caster
end

function Show:ReturnView()
  FU.NoShowRoleHbar(self.caster.id, false)
  for side = 1, 2 do
    for _, unit in ipairs(self.fight:Living(side)) do self:Changes(unit) end
  end
end

function Show:Ends(unit, skill, targets)
  -- Whoever has fallen in the middle of a skill leaves hits untold.
  for target in pairs(self.sums[skill] or {}) do self:Tell(unit, target, skill, #skill.hits) end
  if not skill.isSpecial then self.lights:End() end
  if unit:IsAlive() then
    self:Stage(unit, skill, targets, Over)
    -- Until this is set back the unit would neither rest nor flinch.
    FU.StopRoleAnim(unit.id, SkillMotion)
    rest(unit)
    if skill.isClose then
      local x, z = placeOf(unit)
      FU.MoveRole(unit.id, Leap, x, z, SecondsOfLeap, false, LeapHeight)
    end
  end
end

function Show:SpecialEnds()
  FU.OnMainSkill(false, 0)
  CT.TimelineToMain(self.timeline)
  CT.OnMainSkill(false)
  CT.RemoveTimeline(self.timeline)
  self.isHurried = false
  self:Pace()
  self:LetGo()
  self:ReturnView()
  self.lights:Return()
end

local function buffChange(unit, buff, kind)
  FU.OnUnitBuffChange({
    unitID = unit.id, buffID = buff.id, skillID = 0, layers = kind == 1 and 1 or 0, tp = kind, noRemoveEffect = false, buffMecID = buff.mechanisms,
  })
end

function Show:Gains(unit, buff) buffChange(unit, buff, 1) end

function Show:Loses(unit, buff)
  if buff.name == "changed" and not unit:IsAlive() then return end -- one sees who was struck fall
  buffChange(unit, buff, 3)
  if buff.name == "changed" then FU.PlayEffect(Smoke, unit.id, unit.id, 0, 0, 0, 0, 1) end
end

--- The fallen give their light back; in the dark of a special skill it would not shine yet.
function Show:GiveLight(unit)
  local function give()
    if not self.isRunning then return end
    if self.counter then FU.OnCreateGoldAndExp(unit.id, self.counter, StolenLight) end
    self:GatherLights()
  end
  if self.fight.special then Timer.new(give, SecondsOfDark) else give() end
end

--- The lights fly to their counter soon, before anybody stands in them. They wait for the end of a special skill.
function Show:GatherLights()
  Timer.new(function()
    if not self.isRunning then return end
    if self.fight.special then return self:GatherLights() end
    local found = self.fallen
    FU.StartGoldAndExpFly()
    Timer.new(function()
      if not self.isRunning then return end
      self.found = found
      self.changed:Send()
    end, LightFlies)
  end, LightLies)
end

function Show:Dies(unit)
  FU.OnUnitStateChange(unit.id, Dead, true)
  FU.GetRole(unit.id):OnPause(false) -- who falls while a special skill holds them would lie there until it ends
  FU.HideRoleHbar(unit.id)
  self.lights:Leave(unit)
  FU.OnRoleShadowTweenScale(unit.id, 0, SecondsOfDeath)
  if unit.side == 2 then
    self.fallen = self.fallen + 1
    self:GiveLight(unit)
  end
  if #self.fight:Living(unit.side) == 0 and (unit.side == 1 or self.fight.wave == #self.fight.waves) then self:Linger() end
  self.changed:Send(unit)
end

function Show:WaveEnds() self.lights:End() end

function Show:Over(isWon)
  self.lights:End()
  self:SetSpeed(1)
  FU.OnBattleStageChange(1, 1)
  FU.ClearAllEffect()
  if isWon then
    self.cheer = Ending.Celebrate(self.fight:Living(1), self.eye)
    self.rising:SetActive(true)
  else
    for _, unit in ipairs(self.fight:Living(2)) do
      FU.HideRoleHbar(unit.id)
      FU.SetRoleAnim(unit.id, Cheer)
    end
  end
  Music.Stop()
  Messenger.Broadcast("audio.play.lua.sound", { fileName = isWon and "won" or "lost", delay = 0, type = 0, volume = 50 })
  self.isWon = isWon
  self.changed:Send()
  self.over:Send(isWon)
end

return Show
